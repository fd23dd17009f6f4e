/*
 * Builds three batches of orders, each returned with the relations that tie those orders to
 * teachers. Order ids start from a different base in each batch, which keeps them apart. What
 * varies between records comes here from the position in the batch and the teacher's id, not from
 * chance. Each batch makes its orders first, since the relations copy their ids and dates.
 */
import { OrderState, OrderStatusCode, TeacherRequestStatus } from '../../src/enums';
import { createOrder, createRelation, type Materials } from './orders';
import { BUSY_TEACHERS } from './people';
import { pick, repeat } from './sample';

/**
 * A numeric enum also holds its member names as values at run time, so only the numbers are kept.
 */
const takenStatuses = Object.values(OrderStatusCode).filter((status) => typeof status === 'number');
const responseStatuses = [
  TeacherRequestStatus.InProcess,
  TeacherRequestStatus.ViewedByClient,
  TeacherRequestStatus.Rejected,
  TeacherRequestStatus.Accepted,
];

/** What no teacher has answered yet. The first has no subject, the second is meant for the busy teachers. */
const createOpenOrders = (materials: Materials) => {
  const orders = repeat(45, (position) => {
    const order = createOrder(510_000 + position, materials);
    if (position === 0) return { ...order, params: { ...order.params, subjectId: null } };
    if (position === 1) return { ...order, params: { ...order.params, teacherIds: BUSY_TEACHERS } };
    return order;
  });
  // Read from the amended orders, so the order at position 1 gets a relation for each busy
  // teacher. An order with no teacherIds gets none.
  const relations = orders.flatMap(({ id, date, params }) =>
    params.teacherIds.map((teacherId) =>
      createRelation({ orderId: id, teacherId, relevanceDate: date, isPreferred: true }),
    ),
  );
  return { orders, relations };
};

/** What all four busy teachers have answered. */
const createAnsweredOrders = (materials: Materials) => {
  const orders = repeat(45, (position) => createOrder(520_000 + position, materials));
  const relations = BUSY_TEACHERS.flatMap((teacherId) =>
    orders.map((order, position) => {
      // The teacher's id shifts the index: position 0 gives 1 for teacher 1 and 2 for teacher 2,
      // so one order can be answered differently. The sum runs past the four entries, and pick has
      // to cope with that.
      const status = pick(responseStatuses, position + teacherId);
      const isViewed = status !== TeacherRequestStatus.InProcess;
      return createRelation({
        orderId: order.id,
        teacherId,
        relevanceDate: order.date,
        response: {
          id: teacherId * 1000 + position,
          status,
          comments: position % 3 ? 'Здравствуйте! Буду рад помочь.' : '',
          coef: position % 10 === 9 ? 0.5 : order.coef,
          viewedDate: isViewed ? order.date : null,
        },
      });
    }),
  );
  return { orders, relations };
};

/** What has been given to each of the busy teachers, three in every status. */
const createTakenOrders = (materials: Materials) => {
  const taken = BUSY_TEACHERS.flatMap((teacherId) =>
    repeat(45, (position) => {
      // Teacher 2 at position 7 gets order 532007. Positions must stay below 1000, or the ids of
      // neighbouring teachers would meet.
      const order = createOrder(530_000 + teacherId * 1000 + position, materials);
      const status = pick(takenStatuses, position);
      const isOver = status === OrderStatusCode.Canceled || status === OrderStatusCode.CanceledDeleted;
      // An amount is due only when the status is unpaid and the order has no paymentPerLesson;
      // otherwise it is 0.
      const isUnpaid = status === OrderStatusCode.NotPayed || status === OrderStatusCode.ToPay;
      return {
        order: { ...order, state: isOver ? OrderState.Finished : OrderState.InProgress, isRequestsEnabled: false },
        relation: createRelation({
          orderId: order.id,
          teacherId,
          relevanceDate: order.date,
          taken: { status, amountToPay: isUnpaid && !order.paymentPerLesson ? 1500 : 0 },
        }),
      };
    }),
  );
  return { orders: taken.map(({ order }) => order), relations: taken.map(({ relation }) => relation) };
};

/** The orders of clients who are not among the people here, and what the busy teachers have to do with them. */
export const createTeacherOrders = (materials: Materials) => [
  createOpenOrders(materials),
  createAnsweredOrders(materials),
  createTakenOrders(materials),
];
