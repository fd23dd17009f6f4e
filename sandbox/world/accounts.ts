import type { DeviceInfo } from '../../src/api/records';
import type { Person } from './people';

/** Who is signed in, and on which devices. */
export const createAccounts = () => {
  let issued = 0;
  // Only for people whose tokens were ended: the ones issued since.
  const issuedSince = new Map<number, Set<string>>();

  return {
    devices: [] as DeviceInfo[],
    /** The phone number that each code went to, by the code's hash. */
    codes: new Map<string, string>(),

    /** A token names its person, so that a browser stays signed in when the development server starts anew. */
    issueToken: ({ id, phoneNumber }: Person) => {
      issued += 1;
      const token = `${phoneNumber.slice(1)}-${issued}`;
      issuedSince.get(id)?.add(token);
      return token;
    },
    endTokens: ({ id }: Person) => {
      issuedSince.set(id, new Set());
    },
    ownerOf: (token: string, people: Person[]) => {
      const owner = people.find(({ phoneNumber }) => token.startsWith(`${phoneNumber.slice(1)}-`));
      return owner && (issuedSince.get(owner.id)?.has(token) ?? true) ? owner : undefined;
    },
  };
};
