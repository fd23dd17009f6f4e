import { createHash } from 'node:crypto';
import type { Sandbox } from '../../sandbox';

/** What the server has, as a short mark for each of its lists: two visits that have done the same have the same marks. */
export type State = Record<string, string>;

/** Ids that the server has given since the start. A refused call may have taken one, too. */
const NEW_ID = /\b100\d{4}\b/g;

/** Of a payment: the app makes the one up anew each time, and asks as often as it takes. */
const DIFFERS_ALWAYS = ['idempotenceKey', 'timesAsked'];

const toPlain = (key: string, value: unknown) =>
  DIFFERS_ALWAYS.includes(key) ? undefined : value instanceof Map ? [...value] : value;

export const stateOf = ({ world }: Sandbox): State =>
  Object.fromEntries(
    // Of the accounts, the codes that were sent: who is signed in on which device differs from visit to visit.
    Object.entries({ ...world, accounts: undefined, codes: world.accounts.codes.size }).map(([list, records]) => {
      const text = (JSON.stringify(records, toPlain) ?? '').replace(NEW_ID, 'new');
      return [list, createHash('sha1').update(text).digest('base64')];
    }),
  );

/** The lists that differ. */
export const compareStates = (one: State, other: State) => Object.keys(one).filter((list) => one[list] !== other[list]);
