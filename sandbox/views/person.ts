import type { UserInfo } from '../../src/api/records';
import type { Person, World } from '../world';

export const toUserInfo = (_world: World, person: Person): UserInfo => ({
  id: person.id,
  roles: person.roles,
  perks: person.perks,
  firstName: person.firstName,
  phoneNumber: person.phoneNumber,
  photoPathSquare: person.photoPathSquare,
  area: null,
  properties: person.ordersDelay === undefined ? {} : { ordersDelay: person.ordersDelay },
  customerId: `customer-${person.id}`,
  currentRole: person.roles[0],
});
