/*
 * Shows an order's heading with a description, with a long subject held to one line, and with no
 * subject.
 */
import { OrderCardHeading } from '../../src/widgets/OrderCardHeading';
import type { States } from '../exhibit';
import { ordersForTeacher } from '../samples';

/**
 * Relies on the order of the sandbox's records: the first must be the one without a subject.
 */
const [withoutSubject, order] = ordersForTeacher;
if (!withoutSubject || !order) throw new Error('No orders');

const longName = { id: 1, name: 'Русский язык как иностранный для начинающих' };

export const size = { width: 360 };

export const states: States = {
  'with a description': <OrderCardHeading order={order} />,
  'long subject, cut': <OrderCardHeading order={{ ...order, subject: longName }} subjectLines={1} />,
  'no subject': <OrderCardHeading order={withoutSubject} />,
};
