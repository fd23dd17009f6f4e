import type { Clock } from '../clock';
import { createAccounts } from './accounts';
import { createPeople } from './people';

export { newClient, type Person, personIsClient, personIsTeacher, samePhone } from './people';

/** Everything the sandbox knows: plain records in lists, each thing once, referring to the others by id. */
export const createWorld = ({ clock, captcha }: { clock: Clock; captcha: boolean }) => {
  let lastId = 1_000_000;
  return {
    clock,
    captcha,
    accounts: createAccounts(),
    people: createPeople(),
    newId: () => {
      lastId += 1;
      return lastId;
    },
  };
};

export type World = ReturnType<typeof createWorld>;
