/*
 * Takes an order through its life: it is created, edited, published, hidden or shown, finished,
 * and repeated as a new one. Calls about a single order also work without anyone signed in and get
 * their order through the ownership rules, while lists need a client. Handlers that change an
 * existing order first refuse a finished one, then write to the world's record and reply with a
 * view of it or a bare acceptance.
 */
import type { ClientOrderUpdate, ExistingOrderParams, OrderParams, PublishingReadiness } from '../../src/api/records';
import { CommonRemoteApiErrors, OrderState } from '../../src/enums';
import { byIds } from '../find';
import { accepted, Refusal } from '../replies';
import { type Call, forAnyone, forClient, type Route } from '../routing';
import { calledOrder, giveOrder, orderFor } from '../rules/ownership';
import { changeRelation, relationsForClient } from '../rules/relations';
import { toEditableOrder, toOrderForClient } from '../views/orders';
import type { Order, Person, World } from '../world';
import { toMoment } from '../world/sample';

/**
 * `person` is undefined when nobody is signed in, so handlers with this type pass it on or check
 * it first.
 */
type Caller<Body = undefined> = Call<Body> & { person: Person | undefined };
type Client = Call<undefined> & { person: Person };

/** Properties that are new get an id, and the proof of the phone number is not kept. */
const toStored = (world: World, params: OrderParams): OrderParams => ({
  ...params,
  phoneVerificationHash: null,
  additionalProperties: params.additionalProperties.map((property) => ({
    ...property,
    id: property.id || world.newId(),
  })),
});

const createOrder = ({ world, person, body }: Caller<OrderParams>) => {
  // Both checks come before anything is stored, so a refused order leaves no trace in the world.
  // When both fields are missing, only the phone is reported.
  if (!body.phone) throw new Refusal('Укажите номер телефона.', CommonRemoteApiErrors.PhoneNumberRequired);
  if (!body.contactName) throw new Refusal('Укажите ваше имя.', CommonRemoteApiErrors.ContactNameRequired);
  const order: Order = {
    id: world.newId(),
    params: toStored(world, body),
    clientId: null,
    date: toMoment(world.clock.now()),
    state: OrderState.New,
    isRequestsEnabled: true,
    coef: 2,
    paymentPerLesson: false,
    enableAutoAssign: false,
  };
  // An order made by nobody in particular keeps `clientId` null and so is missing from every
  // client's list.
  if (person) giveOrder(order, person);
  world.orders.push(order);
  // What was no number in a page's address arrives as null.
  for (const teacherId of body.teacherIds.filter(Boolean))
    changeRelation(world, { orderId: order.id, teacherId }, { isPreferred: true });
  return accepted({ order: { id: order.id } });
};

/**
 * Has to be called before the first change to an order, since it stops the handler by throwing.
 */
const refuseFinished = ({ state }: Order) => {
  if (state === OrderState.Finished) throw new Refusal('Заявка уже снята.', CommonRemoteApiErrors.OrderUnavailable);
};

const editOrder = ({ world, person, body }: Caller<ExistingOrderParams>) => {
  // The id is taken out so that it doesn't end up among the stored parameters.
  const { id, ...params } = body;
  const order = orderFor({ world, person }, id);
  refuseFinished(order);
  // Fields that the body lacks keep their old values, but a list that is sent replaces the old one
  // whole. Properties that already have an id keep it.
  order.params = toStored(world, { ...order.params, ...params });
  return accepted(toEditableOrder(order));
};

const readiness = ({ params }: Order): PublishingReadiness => {
  // `filter(Boolean)` keeps only the words for what is missing. With a region but no subject the
  // comment asks for «предмет»; with neither, for «предмет и регион».
  const missing = [!params.subjectId && 'предмет', !params.areaId && 'регион'].filter(Boolean);
  return {
    permission: missing.length === 0,
    comments: missing.length ? `Чтобы опубликовать заявку, укажите ${missing.join(' и ')}.` : '',
  };
};

const publishOrder = (call: Caller) => {
  const order = calledOrder(call);
  refuseFinished(order);
  const { permission, comments } = readiness(order);
  if (!permission) throw new Refusal(comments);
  // Publishing also opens a hidden order to requests again.
  Object.assign(order, { state: OrderState.InProgress, isRequestsEnabled: true });
  return accepted(null);
};

/**
 * Makes a handler for a fixed set of changes; hiding, showing and canceling differ only in these.
 * Canceling twice is refused, because the first time finishes the order.
 */
const changeOrder = (changes: Partial<Order>) => (call: Caller) => {
  const order = calledOrder(call);
  refuseFinished(order);
  Object.assign(order, changes);
  return accepted(toOrderForClient(call.world, order));
};

/** The same order once more, to find another teacher for it. */
const repeatOrder = (call: Caller) => {
  const { world } = call;
  // A finished order may be repeated, as nothing is refused here. The deep copy shares no nested
  // data with the old order and keeps its `clientId`; the fields after the spread replace the old
  // id, date and state.
  const copy: Order = {
    ...structuredClone(calledOrder(call)),
    id: world.newId(),
    date: toMoment(world.clock.now()),
    state: OrderState.InProgress,
    isRequestsEnabled: true,
  };
  world.orders.push(copy);
  return accepted(toOrderForClient(world, copy));
};

/** Newest first. */
const ordersOf = ({ world, person }: Client) =>
  world.orders
    .filter(({ clientId }) => clientId === person.id)
    .sort((one, other) => other.date.localeCompare(one.date) || other.id - one.id);

const relevantOrders = (call: Client) => {
  // The flag switches between two separate groups: `true` gives the orders that aren't finished,
  // while false or no value gives only the finished ones.
  const wantsFinished = !call.query.flag('onlyWorkingStatuses');
  return ordersOf(call)
    .filter(({ state }) => (state === OrderState.Finished) === wantsFinished)
    .map((order) => toOrderForClient(call.world, order));
};

const orderUpdate = (call: Caller): ClientOrderUpdate => {
  // An order without relations leaves `newest` undefined, and the date becomes null.
  const [newest] = relationsForClient(call.world, calledOrder(call).id);
  return { lastRelevanceDate: newest?.relevanceDate ?? null };
};

/**
 * Orders asked for by id are picked from the client's own, in the order of the ids, so other
 * people's are silently left out.
 */
export const clientOrderRoutes: Route[] = [
  forAnyone.post('/api/orders/new', createOrder),
  forAnyone.get('/api/client/orders/editable', (call) => [toEditableOrder(calledOrder(call))]),
  forAnyone.post('/api/client/order/edit', editOrder),
  forAnyone.get(
    '/api/client/order/isReadyToPublish',
    (call) => readiness(calledOrder(call)),
    (comments = ''): PublishingReadiness => ({ permission: false, comments }),
  ),
  forAnyone.get('/api/client/order/publish', publishOrder),
  forAnyone.get('/api/client/order/hide', changeOrder({ isRequestsEnabled: false })),
  forAnyone.get('/api/client/order/show', changeOrder({ isRequestsEnabled: true })),
  forAnyone.get('/api/client/order/cancel', changeOrder({ state: OrderState.Finished })),
  forAnyone.get('/api/client/getNewTeacher', repeatOrder),
  forAnyone.get('/api/client/order', (call) => accepted(toOrderForClient(call.world, calledOrder(call)))),
  forAnyone.get('/api/client/order/update', orderUpdate),
  forClient.get('/api/client/orders/ids', (call) => ordersOf(call).map(({ id }) => id)),
  forClient.get('/api/client/orders', (call) =>
    byIds(ordersOf(call), call.query.numbers('ids')).map((order) => toOrderForClient(call.world, order)),
  ),
  forClient.get('/api/client/orders/relevant', relevantOrders),
];
