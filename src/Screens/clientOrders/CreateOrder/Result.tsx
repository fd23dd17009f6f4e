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
  const { orderPublished, errorPublishingOrder, reset } = useSelector(({ createOrder }) => ({
    orderPublished: createOrder.state.orderPublished,
    errorPublishingOrder: createOrder.state.errorPublishingOrder,
    reset: createOrder.orderControls.reset,
  }));
  const lines = [
    `Заявка № ${orderId} успешно ${orderPublished ? 'опубликована' : 'создана'}.`,
    errorPublishingOrder && 'Опубликовать её пока не удалось, мы скоро попробуем снова.',
    'Вы будете перенаправлены в личный кабинет.',
  ];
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
        message={lines.filter(Boolean).join('\n')}
        buttonTitle="В личный кабинет"
        onButtonPress={openCabinet}
      />
    </ResultViewContainer>
  );
};

/** The order is there and its client signed in. */
export const Result = ({ orderId }: { orderId: number }) => {
  const publishingOrder = useSelector(({ createOrder }) => createOrder.state.publishingOrder);
  return publishingOrder ? <PublishingStep /> : <LastStep orderId={orderId} />;
};
