import { useEffect } from 'react';
import { type Screens, useNavigation, useParams } from '../../../app/navigation';
import { useSelector } from '../../../app/store';
import { selectMyOrderFull } from '../../../features/teacherOrders/myOrders';
import { Spinner } from '../../../ui';
import { LoadFailure } from '../../../widgets/LoadFailure';
import { NoSuchRecord } from '../../../widgets/NoSuchRecord';
import { OrderFullInfo, OrderLayout, OrderSubjectName } from '../../../widgets/OrderForTeacher';
import { MyOrderPriceButtonsContact } from './MyOrderPriceButtonsContact';

declare module '../../../app/navigation' {
  interface RouteParams {
    MyOrder: { id: number };
  }
}

/** One order that the teacher has received. */
const MyOrder = () => {
  const { setOptions } = useNavigation();
  const { id } = useParams<Screens.MyOrder>();
  // From a web address the id comes as text.
  const orderId = Number(id);
  const { myOrder, loadingOrder, loadingOrderError, controls } = useSelector(selectMyOrderFull);
  useEffect(() => setOptions({ title: `Заявка № ${id}` }), [id, setOptions]);
  useEffect(() => controls.initializeMyOrderFull(orderId), [orderId, controls]);

  if (loadingOrder) return <Spinner style={{ flex: 1 }} />;
  if (loadingOrderError) {
    const retry = () => controls.reloadMyOrderFull(orderId);
    return <LoadFailure message="Ошибка при загрузке заявки" onRetry={retry} />;
  }
  if (!myOrder) return <NoSuchRecord message={`У вас нет заявки с номером ${id}`} />;
  return (
    <OrderLayout
      SubjectName={<OrderSubjectName order={myOrder} />}
      Top={<MyOrderPriceButtonsContact order={myOrder} />}
      Body={<OrderFullInfo order={myOrder} />}
    />
  );
};

export default MyOrder;
