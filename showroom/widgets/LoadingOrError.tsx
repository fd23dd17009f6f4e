/*
 * Shows the placeholder while loading and after a failure; only the failed one is given a retry
 * handler.
 */
import { LoadingOrError } from '../../src/widgets';
import { nothing, type States } from '../exhibit';

const message = 'Не удалось загрузить заявки';

export const states: States = {
  loading: <LoadingOrError loading error={false} errorMessage={message} />,
  failed: <LoadingOrError loading={false} error errorMessage={message} onRetry={nothing} />,
};
