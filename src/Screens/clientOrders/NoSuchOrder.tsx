import { useNavigation } from '../../app/navigation';
import { ResultView } from '../../widgets/ResultView';

/** An address can name an order by anything. */
export const isOrderNumber = (orderId: string | number) => Number.isInteger(Number(orderId)) && Number(orderId) > 0;

export const NoSuchOrder = ({ orderId }: { orderId: string | number }) => {
  const { goBack } = useNavigation();
  return (
    <ResultView
      type="error"
      title="Упс!"
      message={`У вас нет заявки с номером ${orderId}`}
      buttonTitle="Назад"
      onButtonPress={goBack}
      containerStyle={{ paddingHorizontal: 25 }}
    />
  );
};
