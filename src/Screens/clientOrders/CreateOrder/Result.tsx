import { useEffect } from 'react';
import { AppEvents, emit } from '../../../app/events';
import { Screens, useNavigation } from '../../../app/navigation';
import { useSelector } from '../../../app/store';
import { CreateOrderEvent } from '../../../services';
import { Box, Spinner, Text } from '../../../ui';
import { ResultView } from '../../../widgets/ResultView';
import { ResultViewContainer } from '../../../widgets/ResultViewContainer';

/** The cabinet has to stand before a page can open above it. */
const CABINET_OPENS = 150;

const useAnalyticEvent = (event: CreateOrderEvent) => {
  useEffect(() => {
    emit(AppEvents.LOG_ANALYTIC_EVENT, event);
  }, [event]);
};

const PublishingStep = () => {
  useAnalyticEvent(CreateOrderEvent.CO_Publishing);
  return (
    <Box flex={1} alignItems="center" justifyContent="center" role="status">
      <Spinner style={{ marginBottom: 20 }} />
      <Text>Публикуем заявку...</Text>
    </Box>
  );
};

const LastStep = ({ orderId }: { orderId: number }) => {
  useAnalyticEvent(CreateOrderEvent.CO_LastStep);
  const { replace, navigate } = useNavigation();
  const { orderPublished, reset } = useSelector(({ createOrder }) => ({
    orderPublished: createOrder.state.orderPublished,
    reset: createOrder.orderControls.reset,
  }));
  const openCabinet = () => {
    reset();
    replace(Screens.Client, { screen: Screens.ClientOrders });
    setTimeout(
      () => navigate(Screens.ClientOrder, { orderId: String(orderId), screen: Screens.ClientOrderCatalog }),
      CABINET_OPENS,
    );
  };
  return (
    <ResultViewContainer>
      <ResultView
        type="success"
        title="Отлично!"
        message={`Заявка № ${orderId} успешно ${orderPublished ? 'опубликована' : 'создана'}.\nВы будете перенаправлены в личный кабинет.`}
        buttonTitle="В личный кабинет"
        onButtonPress={openCabinet}
      />
    </ResultViewContainer>
  );
};

/** The order is there and its client signed in: it is published, and he goes to his cabinet. */
export const Result = ({ orderId }: { orderId: number }) => {
  const { publishingOrder, publishOrder } = useSelector(({ createOrder }) => ({
    publishingOrder: createOrder.state.publishingOrder,
    publishOrder: createOrder.orderControls.publishOrder,
  }));
  // A guest's order has waited for this moment, and one whose publishing failed is tried again.
  useEffect(() => {
    publishOrder(orderId);
  }, [orderId, publishOrder]);

  return publishingOrder ? <PublishingStep /> : <LastStep orderId={orderId} />;
};
