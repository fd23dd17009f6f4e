/*
 * Finds teachers by a filter and lets a client deal with the teachers of one order. Searches
 * return ids or counts, and cards are fetched by id; when the query names an order, a card also
 * tells how the teacher stands to it. Actions on a teacher go through acting, which finds the
 * order and the teacher, refuses a finished order, runs the change and replies with the new state.
 * changing builds such actions from a set of marks, while appoint adds conditions of its own.
 */
import type { CatalogueTeacher, FilterParams, NamedFilter, NumberOfTeachers, PriceRange } from '../../src/api/records';
import { CommonRemoteApiErrors, OrderState } from '../../src/enums';
import { byId, byIds } from '../find';
import { accepted, Refusal } from '../replies';
import { type Call, forAnyone, forClient, type Route } from '../routing';
import { filterOf, findTeachers } from '../rules/matching';
import { calledOrder } from '../rules/ownership';
import { changeRelation, relationOf, relationsForClient, relationsOfOrder } from '../rules/relations';
import { takeOrder } from '../rules/takeOrder';
import { toOrderRelatedData, toOrderRelatedTeacher, toTeacherFull, toTeacherShort } from '../views/teachers';
import type { Order, Person, Relation, Teacher, World } from '../world';
import { toMoment } from '../world/sample';

type Caller<Body = undefined> = Call<Body> & { person: Person | undefined };

const MOST_TEACHERS_OF_ORDER = 3;

/**
 * calledOrder runs only when an orderId came, so the catalogue also works without an order.
 */
const orderIfNamed = (call: Caller) => (call.query.number('orderId') ? calledOrder(call) : undefined);

const idsFound = ({ world, body }: Call<FilterParams>) => findTeachers(world, body).map(({ id }) => id);

/** Without the teachers whom the client removed from the order. */
const idsForOrder = (call: Caller) => {
  const order = calledOrder(call);
  // A teacher without a relation to the order stays in the list: the mark is then undefined, and
  // its negation true.
  return findTeachers(call.world, filterOf(order))
    .map(({ id }) => id)
    .filter((id) => !relationOf(call.world, order.id, id)?.isUnsuitableForClient);
};

const countTeachers = ({ world, body }: Call<NamedFilter[]>): NumberOfTeachers[] =>
  body.map(({ name, filter }) => ({ name, resultsNum: findTeachers(world, filter).length }));

const priceBounds = [500, 1000, 1500, 2000, 3000];

/** The first range also counts whoever is cheaper, the last has no end. */
const countByPrice = ({ world, body }: Call<FilterParams>): PriceRange[] =>
  priceBounds.map((priceFrom, position) => {
    // Position 0 is reported as 500 to 1000 but searched with no lower bound; position 1 is
    // searched from 1000 to 1500; the last, 3000, has no next bound and so gets null.
    const priceTo = priceBounds[position + 1] ?? null;
    const filter = { ...body, minPricePerHour: position ? priceFrom : null, maxPricePerHour: priceTo };
    return { priceFrom, priceTo, resultsNum: findTeachers(world, filter).length };
  });

const shortTeachers = (call: Caller): CatalogueTeacher[] => {
  const { world, query } = call;
  // Looked up once for the whole list. Without an order the second spread below adds nothing, as
  // spreading undefined is allowed.
  const order = orderIfNamed(call);
  return byIds(world.teachers, query.numbers('ids')).map((teacher) => ({
    ...toTeacherShort(world, teacher),
    ...(order && toOrderRelatedData(world, teacher, order.id)),
  }));
};

const fullTeacher = (call: Caller, id: number | undefined) =>
  toTeacherFull(call.world, byId(call.world.teachers, id), orderIfNamed(call)?.id);

/**
 * The function passed in decides which relations count, so the two routes share the rest.
 */
const teachersOf = (call: Caller, relations: (world: World, orderId: number) => Relation[]) => {
  const { world } = call;
  const { id } = calledOrder(call);
  return relations(world, id).map(({ teacherId }) => toOrderRelatedTeacher(world, byId(world.teachers, teacherId), id));
};

type Change = (world: World, order: Order, teacher: Teacher) => void;

/** An action of the client on a teacher of his order; the reply is the teacher as he stands now. */
const acting = (change: Change) => (call: Caller) => {
  const { world, query } = call;
  const order = calledOrder(call);
  const teacher = byId(world.teachers, query.number('teacherId'));
  // Stands before the change, so marks and appointments alike stop once the order is finished.
  if (order.state === OrderState.Finished)
    throw new Refusal('Заявка уже снята.', CommonRemoteApiErrors.OrderUnavailable);
  change(world, order, teacher);
  // Built after the change, so that the reply shows its effect.
  return accepted(toOrderRelatedTeacher(world, teacher, order.id));
};

const changing = (changes: Parameters<typeof changeRelation>[2]) =>
  acting((world, order, teacher) => changeRelation(world, { orderId: order.id, teacherId: teacher.id }, changes));

const appoint: Change = (world, order, teacher) => {
  const { isAvailable, orderData } = toOrderRelatedData(world, teacher, order.id);
  // Teachers already taken on this order count towards the limit: with 2 one more fits, with 3 the
  // next is refused.
  const appointed = relationsOfOrder(world, order.id).filter(({ taken }) => taken);
  // The order of the refusals decides the message: a teacher already appointed is reported as such
  // even when the limit is reached too.
  if (orderData.isAppointed)
    throw new Refusal('Вы уже обменялись контактами.', CommonRemoteApiErrors.TeacherAlreadyAppointed);
  if (!isAvailable)
    throw new Refusal('Репетитор сейчас не берёт новых учеников.', CommonRemoteApiErrors.TeacherNotAvailable);
  if (appointed.length >= MOST_TEACHERS_OF_ORDER)
    throw new Refusal(
      'Вы обменялись контактами с тремя репетиторами. Больше по этой заявке нельзя.',
      CommonRemoteApiErrors.ClientMaxAvailableAppointmentsNumExceeded,
    );
  if (!orderData.isAppointable)
    throw new Refusal('Репетитор ещё не откликнулся.', CommonRemoteApiErrors.NoRequestFromTeacher);
  takeOrder(world, order, teacher);
};

const markAsViewed = ({ world, query, person }: Call<undefined> & { person: Person }) => {
  const requestIds = query.numbers('requestIds');
  // The client test leaves requests on other people's orders unmarked, and ??= keeps the first
  // viewing time when the same id comes again.
  for (const { orderId, response } of world.relations)
    if (response && requestIds.includes(response.id) && byId(world.orders, orderId).clientId === person.id)
      response.viewedDate ??= toMoment(world.clock.now());
  return accepted(null);
};

export const teacherSearchRoutes: Route[] = [
  forAnyone.post('/api/search/teachers/ids', idsFound),
  forAnyone.post('/api/search/resultsNumber', countTeachers),
  forAnyone.post('/api/search/resultsNumberByPrice', countByPrice),
  forAnyone.get('/api/search/teachers/forOrder/ids', idsForOrder),
  forAnyone.get('/api/search/teachers/short', shortTeachers),
  forAnyone.get('/api/teachers/full/:id', (call) => fullTeacher(call, call.id)),

  forAnyone.get('/api/client/order/teachers', (call) => teachersOf(call, relationsForClient)),
  forAnyone.get('/api/client/order/getRelatedTeachers', (call) => teachersOf(call, relationsOfOrder)),
  forAnyone.get('/api/client/teacher/related', (call) => fullTeacher(call, call.query.number('teacherId'))),

  forAnyone.get('/api/client/order/appointTeacher', acting(appoint)),
  forAnyone.get('/api/client/addTeacherToPreferred', changing({ isPreferred: true })),
  forAnyone.get('/api/client/removeTeacherFromPreferred', changing({ isPreferred: false })),
  forAnyone.get('/api/client/addTeacherToUnsuitable', changing({ isUnsuitableForClient: true })),
  forAnyone.get('/api/client/removeTeacherFromUnsuitable', changing({ isUnsuitableForClient: false })),
  forClient.get('/api/client/markTeacherRequestsAsViewed', markAsViewed),
];
