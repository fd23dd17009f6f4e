import type { MyOrderForTeacher } from '../../../api';
import { OrderStatusCode } from '../../../enums';

const NOT_STARTED = 'занятия не начались';
const STARTED = 'занятия начались';
const WITHDRAWN = 'снята';

/** An order paid lesson by lesson tells how the lessons go, not how the order is paid. */
const PER_LESSON: Partial<Record<OrderStatusCode, string>> = {
  [OrderStatusCode.ContactsGivenToClient]: NOT_STARTED,
  [OrderStatusCode.ContactsGivenToTeacher]: NOT_STARTED,
  [OrderStatusCode.Delayed]: NOT_STARTED,
  [OrderStatusCode.Arranged]: NOT_STARTED,
  [OrderStatusCode.Contacted]: NOT_STARTED,
  [OrderStatusCode.Canceled]: WITHDRAWN,
  [OrderStatusCode.CanceledDeleted]: WITHDRAWN,
  [OrderStatusCode.FirstLessonConducted]: STARTED,
  [OrderStatusCode.Payed]: STARTED,
  [OrderStatusCode.NotPayed]: STARTED,
  [OrderStatusCode.PaymentConducted]: STARTED,
  [OrderStatusCode.PayedQuarter]: STARTED,
  [OrderStatusCode.ToPay]: STARTED,
};

type Status = Pick<MyOrderForTeacher, 'statusObject'> & {
  forTeacher?: Pick<NonNullable<MyOrderForTeacher['forTeacher']>, 'paymentPerLesson'>;
};

export const getStatusWording = ({ statusObject, forTeacher }: Status) => {
  const name = statusObject.name.toLowerCase().replace(/\.$/, '');
  return (forTeacher?.paymentPerLesson && PER_LESSON[statusObject.id]) || name;
};
