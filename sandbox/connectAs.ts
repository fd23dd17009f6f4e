import { bindSessionService } from '../src/app/sessionService';
import { localStorage } from '../src/app/storage';
import { connect } from './connect';
import type { Sandbox } from './sandbox';
import { toUserInfo } from './views/person';
import { type Person, samePhone } from './world';

/** From now on the app's requests in this process come from the person with the number; nobody's without one. */
export const connectAs = (sandbox: Sandbox, phone?: string) => {
  const { accounts, people } = sandbox.world;
  const person = people.find(({ phoneNumber }) => phone && samePhone(phoneNumber, phone));
  if (phone && !person) throw new Error(`Nobody in the sandbox has the number ${phone}`);
  const token = person && accounts.issueToken(person);
  connect(sandbox);
  bindSessionService({
    getSessionState: () => ({ token, deviceId: 1 }),
    updateAuthenticationToken: async () => {},
    logout: async () => {},
  });
};

/** The device remembers the person as signed in: the app's next start opens his cabinet. */
export const rememberAs = ({ world }: Sandbox, person: Person) =>
  localStorage.set({ token: world.accounts.issueToken(person), userInfo: toUserInfo(world, person) });
