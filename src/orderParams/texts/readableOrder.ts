// An order told in headed lines.

import type { OrderForTeacher } from '../../api/records/teacherOrders';
import { dayjs } from '../../app/dates';
import { LESSON_PLACE_MAP_FULL } from '../constants';

type Order = Pick<
  OrderForTeacher,
  'id' | 'orderDate' | 'subject' | 'lessonPlace' | 'information' | 'purpose' | 'maxPrice'
>;

/** An order as a list of headed lines. A line's `id` names its kind, whichever other lines there are. */
export const getHumanReadableOrderParamsFromOrder = ({ order }: { order: Order | null | undefined }) => {
  if (!order) return [];

  const lines = [
    { id: 0, heading: 'Заявка', text: order.id && `№ ${order.id} от ${dayjs(order.orderDate).format('LL')}` },
    { id: 1, heading: 'Предмет', text: order.subject?.name },
    { id: 2, heading: 'Место занятий', text: LESSON_PLACE_MAP_FULL[order.lessonPlace] },
    { id: 3, heading: 'Информация', text: order.information },
    { id: 4, heading: 'Цель', text: order.purpose },
    { id: 5, heading: 'Цена', text: order.maxPrice && `до ${order.maxPrice}₽` },
  ];
  return lines.flatMap(({ id, heading, text }) => (text ? { id, heading, text } : []));
};
