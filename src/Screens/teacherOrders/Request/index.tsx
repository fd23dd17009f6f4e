import { useEffect } from 'react';
import { type Screens, useNavigation, useParams } from '../../../app/navigation';
import { useSelector } from '../../../app/store';
import { selectTeacherRequest } from '../../../features/teacherOrders/requests';
import { showAlert } from '../../../services';
import { Spinner } from '../../../ui';
import { LoadFailure } from '../../../widgets/LoadFailure';
import { NoSuchRecord } from '../../../widgets/NoSuchRecord';
import { OrderFullInfo, OrderLayout, OrderSubjectName } from '../../../widgets/OrderForTeacher';
import { OrderPriceInfoAndRequestStatus } from './OrderPriceInfoAndRequestStatus';

declare module '../../../app/navigation' {
  interface RouteParams {
    Request: { id: number };
  }
}

/** One request that the teacher has sent, with the order that he asked for. */
const Request = () => {
  const { setOptions, goBack } = useNavigation();
  const { id } = useParams<Screens.Request>();
  const requestId = Number(id);
  const { request, requestLoading, requestLoadingError, controls } = useSelector(selectTeacherRequest);
  const orderId = request?.order.id;
  useEffect(() => setOptions({ title: orderId ? `Заявка № ${orderId}` : 'Запрос' }), [orderId, setOptions]);
  useEffect(() => controls.initializeRequest(requestId), [requestId, controls]);

  const cancel = () => {
    controls.declineRequest(request?.id);
    goBack();
  };
  const askToCancel = () =>
    showAlert?.({
      title: 'Внимание',
      message: 'Вы действительно хотите отменить запрос?',
      actions: [
        { title: 'Нет', type: 'cancel' },
        { title: 'Да', onPress: cancel },
      ],
    });

  if (requestLoading) return <Spinner style={{ flex: 1 }} />;
  if (requestLoadingError) {
    const retry = () => controls.reloadRequest(requestId);
    return <LoadFailure message="Ошибка при загрузке запроса" onRetry={retry} />;
  }
  if (!request) return <NoSuchRecord message={`Нет запроса с номером ${id}`} />;
  return (
    <OrderLayout
      SubjectName={<OrderSubjectName order={request.order} />}
      Top={<OrderPriceInfoAndRequestStatus request={request} onCancel={askToCancel} />}
      Body={<OrderFullInfo order={request.order} />}
    />
  );
};

export default Request;
