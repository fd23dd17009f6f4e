/*
 * Picks the badge for a client's order: its state decides while requests are enabled, and
 * otherwise one closed badge replaces it.
 */
import { Palette } from '../../app/theme';
import { OrderState } from '../../enums';
import { Badge } from '../../ui';

const BADGES = {
  [OrderState.New]: { text: 'ЗАЯВКА НА ПРОВЕРКЕ', color: Palette.Danger() },
  [OrderState.InProgress]: { text: 'ЗАЯВКА ОПУБЛИКОВАНА', color: Palette.Success() },
  [OrderState.Finished]: { text: 'ЗАЯВКА ЗАВЕРШЕНА', color: Palette.PrimaryLight() },
};

const CLOSED = { text: 'ЗАЯВКА ЗАКРЫТА ДЛЯ ОТКЛИКОВ', color: Palette.Warning() };

type ClientOrderStateProps = { state: OrderState; isRequestsEnabled: boolean };

export const ClientOrderState = ({ state, isRequestsEnabled }: ClientOrderStateProps) => {
  // The flag outranks the state: a finished order with requests disabled shows CLOSED.
  const badge = isRequestsEnabled ? BADGES[state] : CLOSED;
  // A state without an entry gives undefined, and then nothing is drawn.
  return badge ? <Badge {...badge} /> : null;
};
