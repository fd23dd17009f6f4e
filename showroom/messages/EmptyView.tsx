/*
 * Shows the empty view with one line of text.
 */
import { EmptyView } from '../../src/ui';
import type { States } from '../exhibit';

export const states: States = { usual: <EmptyView text="Здесь появятся ваши заявки" /> };
