import { NoSuchRecord } from '../../widgets/NoSuchRecord';
import { RecordFailure } from '../../widgets/RecordFailure';

/** An address can name an order by anything. */
export const isOrderNumber = (orderId: string | number) => Number.isInteger(Number(orderId)) && Number(orderId) > 0;

const tellMissing = (orderId: string | number) => `У вас нет заявки с номером ${orderId}`;

export const NoSuchOrder = ({ orderId }: { orderId: string | number }) => (
  <NoSuchRecord message={tellMissing(orderId)} />
);

type OrderFailureProps = { orderId: number; error: unknown; onRetry: () => void };

export const OrderFailure = ({ orderId, ...failure }: OrderFailureProps) => (
  <RecordFailure message="Ошибка при загрузке заявки" missing={tellMissing(orderId)} {...failure} />
);
