import { NoSuchRecord } from '../../widgets/NoSuchRecord';

/** An address can name an order by anything. */
export const isOrderNumber = (orderId: string | number) => Number.isInteger(Number(orderId)) && Number(orderId) > 0;

export const NoSuchOrder = ({ orderId }: { orderId: string | number }) => (
  <NoSuchRecord message={`У вас нет заявки с номером ${orderId}`} />
);
