import {
  type CreatedPayment,
  type PaymentSettings,
  type PaymentState,
  YooKassaPaymentStatus,
} from '../../src/api/records';
import { LessonPaymentStatus } from '../../src/enums';
import { byIds } from '../find';
import { Missing } from '../replies';
import type { Person, World } from '../world';
import { type Payment, toIncome } from '../world/money';
import { toMoment } from '../world/sample';

const { CANCELED, PENDING, SUCCEEDED } = YooKassaPaymentStatus;

/** Sums with a fate of their own; every other one is paid. */
const CANCELED_SUM = 1001;
const ENDLESS_SUM = 1002;

export const paymentSettings: PaymentSettings = { sdkKey: 'sandbox-key', shopId: 1, authCenterClientId: 'sandbox' };

export const beginPayment = (
  world: World,
  { id: personId }: Person,
  { amount, lessonIds }: Pick<Payment, 'amount' | 'lessonIds'>,
): CreatedPayment => {
  const payment: Payment = {
    id: `payment-${world.newId()}`,
    status: amount === CANCELED_SUM ? CANCELED : PENDING,
    timesAsked: 0,
    amount,
    lessonIds,
    personId,
  };
  world.payments.push(payment);
  return {
    paymentId: payment.id,
    status: payment.status,
    confirmationUrl: `${world.origin}/api/payments/confirmation`,
  };
};

/** Lessons of one course; those that are paid already cost nothing more. */
export const payLessons = ({ clock, lessons, courses, incomingPayments, newId }: World, ids: readonly number[]) => {
  const unpaid = byIds(lessons, ids).filter(({ paymentStatus }) => paymentStatus === LessonPaymentStatus.ToBePaid);
  const course = courses.find(({ id }) => id === unpaid[0]?.courseId);
  if (!course) return;
  for (const lesson of unpaid) lesson.paymentStatus = LessonPaymentStatus.Paid;
  incomingPayments.push({
    id: newId(),
    teacherId: course.teacherId,
    date: toMoment(clock.now()),
    outcomeAmount: toIncome(unpaid.reduce((sum, { price }) => sum + price, 0)),
    receiptSent: false,
    lessonIds: unpaid.map(({ id }) => id),
  });
};

const credit = (world: World, { lessonIds, personId: teacherId, amount }: Payment) => {
  if (lessonIds) payLessons(world, lessonIds);
  else {
    const dateOfCreation = toMoment(world.clock.now());
    world.balanceOperations.push({ teacherId, dateOfCreation, amount, description: 'Пополнение баланса' });
  }
};

/** A payment is pending the first two times that it is asked about, then paid. */
export const askAboutPayment = (world: World, person: Person, id: string | undefined): PaymentState => {
  const payment = world.payments.find((one) => one.id === id && one.personId === person.id);
  if (!payment) throw new Missing(`There is no payment ${id}`);
  payment.timesAsked += 1;
  if (payment.status === PENDING && payment.amount !== ENDLESS_SUM && payment.timesAsked > 2) {
    payment.status = SUCCEEDED;
    credit(world, payment);
  }
  return { status: payment.status };
};
