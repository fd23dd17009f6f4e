/*
 * Serves a teacher's money: the balance with its invoices and refills, bank cards, and the
 * payments received from pupils. Refills start in `beginPayment`, and pending ones in
 * `world.payments` raise the expected balance. Payments of pupils are a separate list,
 * `world.incomingPayments`, and the ids, details, totals and receipt marks start from the
 * teacher's share of it. The client first asks for ids that fit its filters and can then fetch
 * those operations by id.
 */
import type { Balance, BalanceRefill, BankCard, DealStatistics, NewBankCard, NewPayment } from '../../src/api/records';
import { BankCardDataType, YooKassaPaymentStatus } from '../../src/enums';
import { byId, byIds } from '../find';
import { accepted } from '../replies';
import { type Call, forPerson, forTeacher, type Route } from '../routing';
import { askAboutPayment, beginPayment, paymentSettings } from '../rules/payments';
import { balanceOf, toDealOperation, toInvoices } from '../views/money';
import type { Person, Teacher } from '../world';

/**
 * The handlers compare `personId` with `teacher.id` and a card's `teacherId` with `person.id`, so
 * they rely on a teacher and the person behind him having the same id.
 */
type TeacherCall<Body = undefined> = Call<Body> & { person: Person; teacher: Teacher };

/* The balance */

/** With the refills that have begun, the balance will be what is expected. */
const balance = ({ world, teacher }: TeacherCall): Balance => {
  const current = balanceOf(world, teacher);
  // A pending payment that names lessons pays for those lessons and is not a refill, so it is left
  // out.
  const coming = world.payments.filter(
    ({ personId, status, lessonIds }) =>
      personId === teacher.id && status === YooKassaPaymentStatus.PENDING && !lessonIds,
  );
  // The sum starts from the current balance: 500 with pending refills of 300 and 200 gives 1000.
  // With none pending, both figures are equal.
  const expected = coming.reduce((sum, { amount }) => sum + amount, current);
  return { current, expected, defaultPaymentSystem: 'Yookassa' };
};

/**
 * Returns one page. An offset of 40 without a length gives the invoices at positions 40 to 59, and
 * an offset past the end gives an empty list.
 */
const invoices = ({ world, teacher, query }: TeacherCall) => {
  const offset = query.number('offset') ?? 0;
  return toInvoices(world, teacher).slice(offset, offset + (query.number('length') ?? 20));
};

/**
 * The request comes back with `redirectUrl` replaced by the address where the payment is
 * confirmed; the spread has to come first, or the sent value would win.
 */
const refill = ({ world, person, body }: TeacherCall<BalanceRefill>): BalanceRefill => ({
  ...body,
  redirectUrl: beginPayment(world, person, { amount: body.amount }).confirmationUrl,
});

/* Cards */

const cards = ({ world, teacher }: TeacherCall): BankCard[] =>
  world.cards.filter(({ teacherId }) => teacherId === teacher.id).map(({ teacherId, ...card }) => card);

const addCard = ({ world, teacher, body: { mask, paymentSystem } }: TeacherCall<NewBankCard>) => {
  // The type is fixed here, and only the mask and the payment system are taken from the body.
  const { ForPayouts: type } = BankCardDataType;
  world.cards.push({ id: world.newId(), teacherId: teacher.id, type, mask, paymentSystem });
  return accepted(null);
};

const deleteCard = ({ world, person, id }: Call<undefined> & { person: Person }) => {
  const own = world.cards.filter(({ teacherId }) => teacherId === person.id);
  // `indexOf` compares by identity, so `byId` has to return the very object held in `world.cards`.
  // A position of -1 would make `splice` remove the last card of the list.
  world.cards.splice(world.cards.indexOf(byId(own, id)), 1);
  return accepted(null);
};

/* Payments of pupils */

/** Newest first. */
const incomingPayments = ({ world, teacher }: TeacherCall) =>
  world.incomingPayments
    .filter(({ teacherId }) => teacherId === teacher.id)
    .sort((one, other) => other.date.localeCompare(one.date));

/**
 * The filters keep the newest-first order of `incomingPayments`, so the ids come out in that order
 * too. Without `receiptNotSent`, payments with and without a receipt are both listed.
 */
const paymentIds = (call: TeacherCall) => {
  const { world, query } = call;
  // Dates are compared as strings. An absent `dateFrom` becomes '', which no date precedes. For
  // `dateTo` only the first ten characters count, so 2026-03-10T15:00 still falls within a period
  // ending 2026-03-10; the whole string would sort after it.
  const [from = '', to] = [query.text('dateFrom'), query.text('dateTo')];
  const courseIds = query.numbers('lessonCourseIds');
  // A payment can cover several lessons, and one lesson of a chosen course is enough to keep it.
  // An empty course list switches this filter off.
  const isOfCourse = (lessonIds: number[]) =>
    byIds(world.lessons, lessonIds).some(({ courseId }) => courseIds.includes(courseId));
  return incomingPayments(call)
    .filter(({ date }) => date >= from && (!to || date.slice(0, 10) <= to))
    .filter(({ lessonIds }) => !courseIds.length || isOfCourse(lessonIds))
    .filter(({ receiptSent }) => !(query.flag('receiptNotSent') && receiptSent))
    .map(({ id }) => id);
};

const statistics = (call: TeacherCall): DealStatistics => {
  // A string sorts after its own prefix, so 2026-03-01 passes the bound 2026-03 while 2026-02-28
  // does not; the empty bound lets every payment in. The month comes from the world's clock, not
  // the machine's.
  const income = (since: string) =>
    incomingPayments(call)
      .filter(({ date }) => date >= since)
      .reduce((sum, { outcomeAmount }) => sum + outcomeAmount, 0);
  return { totalIncome: income(''), incomeThisMonth: income(call.world.clock.now().format('YYYY-MM')) };
};

const markReceipt = (call: TeacherCall) => {
  // `incomingPayments` filters without copying, so setting the mark on the found payment changes
  // the stored record. A missing flag counts as not sent.
  const payment = byId(incomingPayments(call), call.query.number('operationId'));
  payment.receiptSent = call.query.flag('receiptSent') ?? false;
  return accepted(null);
};

/**
 * Removing a card is open to a signed-in person, unlike the other routes here, which need a
 * teacher; that is why `deleteCard` has its own parameter type.
 */
export const moneyRoutes: Route[] = [
  forTeacher.get('/api/teacher/balance', balance),
  forTeacher.get('/api/teacher/invoices', invoices),
  forTeacher.post('/api/teacher/balance/refill', refill),

  forTeacher.get('/api/payments/yookassa/settings', () => paymentSettings),
  forTeacher.post<NewPayment>('/api/payments/yookassa/create', ({ world, person, body: { amount, idempotenceKey } }) =>
    accepted(beginPayment(world, person, { amount, idempotenceKey })),
  ),
  forTeacher.get('/api/payments/yookassa/getPayment', ({ world, person, query }) =>
    accepted(askAboutPayment(world, person, query.text('paymentId'))),
  ),

  forTeacher.get('/api/teacher/cards', cards),
  forTeacher.post('/api/teacher/cards', addCard),
  forPerson.delete('/api/profile/cards/:id', deleteCard),

  forTeacher.get('/api/teacher/dealOperations/ids', paymentIds),
  forTeacher.get('/api/teacher/dealOperationsByIds', (call) =>
    byIds(incomingPayments(call), call.query.numbers('ids')).map((payment) => toDealOperation(call.world, payment)),
  ),
  forTeacher.get('/api/teacher/dealStatistics', statistics),
  forTeacher.get('/api/teacher/dealOperations/setReceiptStatus', markReceipt),
];
