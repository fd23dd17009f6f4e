/*
 * Plays the payment provider for the sandbox. `beginPayment` records a payment in the world, and
 * `askAboutPayment` moves it on by counting the questions, so time plays no part in it. Once paid,
 * it either marks lessons as paid or adds to the person's balance.
 */
import {
  type CreatedPayment,
  type PaymentSettings,
  type PaymentState,
  YooKassaPaymentStatus,
} from '../src/api/records';
import { LessonPaymentStatus } from '../src/enums';
import { byIds } from './find';
import { Missing } from './replies';
import type { Person, World } from './world';
import type { Payment } from './world/money';
import { toMoment } from './world/sample';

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
  // A sum of 1001 is canceled from the start and stays so, since only a pending payment can move
  // on.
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

const credit = (world: World, { personId, amount, lessonIds }: Payment) => {
  for (const lesson of byIds(world.lessons, lessonIds ?? [])) lesson.paymentStatus = LessonPaymentStatus.Paid;
  // Without a list of lessons the payment is a top-up. An empty list still counts as lessons and
  // leaves the balance alone.
  if (lessonIds) return;
  const dateOfCreation = toMoment(world.clock.now());
  world.balanceOperations.push({ teacherId: personId, dateOfCreation, amount, description: 'Пополнение баланса' });
};

/** A payment is pending the first two times that it is asked about, then paid. */
export const askAboutPayment = (world: World, person: Person, id: string | undefined): PaymentState => {
  const payment = world.payments.find((one) => one.id === id && one.personId === person.id);
  if (!payment) throw new Missing(`There is no payment ${id}`);
  payment.timesAsked += 1;
  // The third question makes `timesAsked` 3 and pays. The status then is no longer pending, so
  // `credit` runs once per payment.
  if (payment.status === PENDING && payment.amount !== ENDLESS_SUM && payment.timesAsked > 2) {
    payment.status = SUCCEEDED;
    credit(world, payment);
  }
  return { status: payment.status };
};
