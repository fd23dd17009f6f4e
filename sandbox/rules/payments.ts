import type { CreatedPayment, PaymentSettings, PaymentState } from '../../src/api/records';
import { LessonPaymentStatus, YooKassaPaymentStatus } from '../../src/enums';
import { byIds } from '../find';
import { Missing } from '../replies';
import type { Person, World } from '../world';
import { type Payment, toIncome } from '../world/money';
import { toMoment } from '../world/sample';

const { CANCELED, PENDING, SUCCEEDED } = YooKassaPaymentStatus;

/** Sums with a fate of their own; every other one has to be confirmed, and is paid in the end. */
const CANCELED_SUM = 1001;
const ENDLESS_SUM = 1002;
const SUM_PAID_AT_ONCE = 1003;
/** To be confirmed elsewhere: in the bank's own app. */
const SUM_WITHOUT_ADDRESS = 1004;

const statuses = new Map([
  [CANCELED_SUM, CANCELED],
  [SUM_PAID_AT_ONCE, SUCCEEDED],
]);

export const paymentSettings: PaymentSettings = { sdkKey: 'sandbox-key', shopId: 1, authCenterClientId: 'sandbox' };

const toCreated = ({ origin }: World, { id, status, amount }: Payment): CreatedPayment => ({
  paymentId: id,
  status,
  confirmationUrl: amount === SUM_WITHOUT_ADDRESS ? '' : `${origin}/api/payments/confirmation?paymentId=${id}`,
});

/** A request that comes once more, with the same key, makes no second payment. */
export const beginPayment = (
  world: World,
  { id: personId }: Person,
  { amount, lessonIds, idempotenceKey }: Pick<Payment, 'amount' | 'lessonIds' | 'idempotenceKey'>,
): CreatedPayment => {
  const known = world.payments.find((one) => one.personId === personId && one.idempotenceKey === idempotenceKey);
  if (idempotenceKey && known) return toCreated(world, known);
  const payment: Payment = {
    id: `payment-${world.newId()}`,
    status: statuses.get(amount) ?? PENDING,
    timesAsked: 0,
    amount,
    lessonIds,
    personId,
    idempotenceKey,
  };
  world.payments.push(payment);
  if (payment.status === SUCCEEDED) credit(world, payment);
  return toCreated(world, payment);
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

const succeed = (world: World, payment: Payment) => {
  payment.status = SUCCEEDED;
  credit(world, payment);
};

/** What the person answers on the bank's page: to pay, not to pay, or nothing. */
export const decidePayment = (world: World, id: string | undefined, decision: string | undefined) => {
  const payment = world.payments.find((one) => one.id === id);
  if (payment?.status !== PENDING) return;
  if (decision === 'pay') succeed(world, payment);
  else if (decision === 'refuse') payment.status = CANCELED;
  else payment.undecided = true;
};

const isEndless = ({ amount, undecided }: Payment) =>
  undecided || amount === ENDLESS_SUM || amount === SUM_WITHOUT_ADDRESS;

/** Without an answer on the bank's page a payment is pending the first two times that it is asked about, then paid. */
export const askAboutPayment = (world: World, person: Person, id: string | undefined): PaymentState => {
  const payment = world.payments.find((one) => one.id === id && one.personId === person.id);
  if (!payment) throw new Missing(`There is no payment ${id}`);
  payment.timesAsked += 1;
  if (payment.status === PENDING && payment.timesAsked > 2 && !isEndless(payment)) succeed(world, payment);
  return { status: payment.status };
};
