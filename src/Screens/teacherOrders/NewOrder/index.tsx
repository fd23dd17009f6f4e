import { useEffect } from 'react';
import { TeacherNewOrdersEvents, useEvent } from '../../../app/events';
import { type Screens, useNavigation, useParams } from '../../../app/navigation';
import { useSelector } from '../../../app/store';
import { selectFullOrder } from '../../../features/teacherOrders/newOrders';
import { Spinner } from '../../../ui';
import { NoSuchRecord } from '../../../widgets/NoSuchRecord';
import { OrderFullInfo, OrderLayout, OrderSubjectName } from '../../../widgets/OrderForTeacher';
import { NewOrderFooter } from './NewOrderFooter';
import { NewOrderPriceRelatedInfo } from './NewOrderPriceRelatedInfo';
import { SubmissionError } from './SubmissionError';
import { SuccessfulSubmission } from './SuccessfulSubmission';

declare module '../../../app/navigation' {
  interface RouteParams {
    NewOrder: { id: number };
  }
}

/** One order that the teacher may ask for, and his answer to it. */
const NewOrder = () => {
  const { setOptions, goBack } = useNavigation();
  const { id } = useParams<Screens.NewOrder>();
  // From a web address the id comes as text.
  const orderId = Number(id);
  const { order, requestOrder, requestDidSent, errorMessage, controls } = useSelector(selectFullOrder);
  useEffect(() => setOptions({ title: `Заявка № ${id}` }), [id, setOptions]);
  useEffect(() => controls.initializeFullOrder({ id: orderId }), [orderId, controls]);
  // The answer may come when another order is open here.
  useEvent(TeacherNewOrdersEvents.DECLINE_ORDER, (declinedId) => {
    if (declinedId === orderId) goBack();
  });

  if (requestOrder) return <Spinner style={{ flex: 1 }} />;
  if (errorMessage) return <SubmissionError />;
  if (requestDidSent) return <SuccessfulSubmission />;
  if (!order) return <NoSuchRecord message={`Нет заявки с номером ${id}`} />;
  return (
    <OrderLayout
      SubjectName={<OrderSubjectName order={order} />}
      Top={<NewOrderPriceRelatedInfo order={order} />}
      Body={<OrderFullInfo order={order} />}
      Bottom={<NewOrderFooter />}
    />
  );
};

export default NewOrder;
