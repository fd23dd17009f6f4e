import type { DeviceInfo } from '../../src/api/records';
import type { Person } from './people';

/** Who is signed in, and on which devices. */
export const createAccounts = () => {
  const owners = new Map<string, number>();
  const endedOwners = new Set<number>();

  return {
    devices: [] as DeviceInfo[],
    /** The phone number that each code went to, by the code's hash. */
    codes: new Map<string, string>(),

    issueToken: ({ id, phoneNumber }: Person) => {
      const token = `${phoneNumber.slice(1)}-${owners.size + 1}`;
      owners.set(token, id);
      return token;
    },
    endTokens: ({ id }: Person) => {
      for (const [token, owner] of owners) if (owner === id) owners.set(token, 0);
      endedOwners.add(id);
    },
    ownerOf: (token: string, people: Person[]) => {
      const owner = owners.get(token);
      if (owner !== undefined) return people.find(({ id }) => id === owner);
      // A token of an earlier run tells its person, so that a browser stays signed in when the server starts anew.
      return people.find(({ id, phoneNumber }) => !endedOwners.has(id) && token.startsWith(`${phoneNumber.slice(1)}-`));
    },
  };
};
