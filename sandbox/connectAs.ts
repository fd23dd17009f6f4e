import { bindSessionService } from '../src/app/sessionService';
import { localStorage } from '../src/app/storage';
import { connect } from './connect';
import type { Sandbox } from './sandbox';
import { toUserInfo } from './views/person';
import { type Person, samePhone } from './world';

export const findPerson = ({ world }: Sandbox, phone: string) => {
  const person = world.people.find(({ phoneNumber }) => samePhone(phoneNumber, phone));
  if (!person) throw new Error(`Nobody in the sandbox has the number ${phone}`);
  return person;
};

/** From now on the app's requests in this process come from the person with the number; nobody's without one. */
export const connectAs = (sandbox: Sandbox, phone?: string) => {
  const token = phone && sandbox.world.accounts.issueToken(findPerson(sandbox, phone));
  connect(sandbox);
  bindSessionService({
    getSessionState: () => ({ token, deviceId: 1 }),
    updateAuthenticationToken: async () => {},
    logout: async () => {},
    endSession: async () => {},
  });
};

/** The device remembers the person as signed in: the app's next start opens his cabinet. */
export const rememberAs = ({ world }: Sandbox, person: Person) =>
  localStorage.set({ token: world.accounts.issueToken(person), userInfo: toUserInfo(world, person) });
