import { UserRole } from '../../src/enums';
import { byId } from '../find';
import type { Query } from '../query';
import { Missing } from '../replies';
import { type Order, type Person, personIsClient, samePhone, type World } from '../world';

/** Whoever has an order is a client. The first one tells the name of somebody new. */
export const giveOrder = (order: Order, person: Person) => {
  order.clientId = person.id;
  person.firstName ||= order.params.contactName;
  if (!personIsClient(person)) person.roles = [...person.roles, UserRole.CLIENT];
};

/** The orders that a guest made with the number of somebody who has now signed in. */
export const claimOrders = ({ orders }: World, person: Person) => {
  for (const order of orders)
    if (order.clientId === null && samePhone(order.params.phone, person.phoneNumber)) giveOrder(order, person);
};

/** The caller's own order, or a guest's, which is open to all until its phone signs in. */
export const orderFor = (
  { world, person }: { world: World; person: Person | undefined },
  id: number | undefined,
): Order => {
  const order = byId(world.orders, id);
  if (order.clientId !== null && order.clientId !== person?.id) throw new Missing(`Order ${id} belongs to another`);
  return order;
};

/** The order that the call's query names. */
export const calledOrder = (call: { world: World; query: Query; person: Person | undefined }) =>
  orderFor(call, call.query.number('orderId'));
