import { LoadingOrError } from '../LoadingOrError';

export const lookupFailure = (failed: boolean, onRetry: () => void) =>
  failed ? <LoadingOrError loading={false} error errorMessage="Не удалось загрузить список" onRetry={onRetry} /> : null;
