import type { UserInfo } from '../../src/api/records';
import { byId } from '../find';
import type { Person, World } from '../world';

/** The address of something that this server keeps under a path; nothing for no path. */
export const addressOf = ({ origin }: World, path: string) => (path ? origin + path : '');

/** The path again, when an address comes back. */
export const pathOf = ({ origin }: World, address: string) => new URL(address, origin).pathname;

export const toUserInfo = (world: World, person: Person): UserInfo => ({
  id: person.id,
  roles: person.roles,
  perks: person.perks,
  firstName: person.firstName,
  phoneNumber: person.phoneNumber,
  photoPathSquare: addressOf(world, person.photoSquare),
  area: byId(world.areas, person.areaId),
  properties: person.ordersDelay === undefined ? {} : { ordersDelay: person.ordersDelay },
  customerId: `customer-${person.id}`,
  currentRole: person.roles[0],
});
