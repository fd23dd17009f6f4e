import type { UserInfo } from '../../src/api/records';
import { byId } from '../find';
import { fullNameOf, type Person, type World } from '../world';

/** What names end in, and what stands there after "с": "с Анной Андреевной Примеровой". The first that fits counts. */
const endingsAfterWith: [RegExp, string][] = [
  [/(?:а|ая)$/, 'ой'],
  [/я$/, 'ей'],
  [/[ьй]$/, 'ем'],
  [/(?<=ич)$/, 'ем'],
  [/(?<=[ое]в)$/, 'ым'],
  [/$/, 'ом'],
];

/** The person's name as it follows "с". */
export const nameAfterWith = (person: Person) =>
  fullNameOf(person).replace(/\S+/g, (name) => {
    const [ending = /$/, replacement = ''] = endingsAfterWith.find(([end]) => end.test(name)) ?? [];
    return name.replace(ending, replacement);
  });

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
