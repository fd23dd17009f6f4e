import type { Screens } from '../../src/app/navigation/Screens';

type Press = {
  press: string;
  /** Two presses go two steps, as with a calendar's arrows, or there and back. */
  eachCounts?: boolean;
};

/** What a person does on a screen: presses something by its name, or types into the field of that name. */
export type Step = Press | { type: string; into: string };

export type Entry = {
  /** Who is signed in: 2 is +7 900 000-00-02. Nobody, when left out. */
  as?: number;
  /** The address. */
  at: string;
  /** Done one after the other, once the screen is there. */
  steps?: Step[];
  /** The same screen with another record: a late answer about the first must not show there. */
  other?: string;
  /** Calls that only add a number or a hint here: they may fail without a word. */
  unneeded?: string[];
  /** Calls whose failure is told here, and made good elsewhere. */
  mendedElsewhere?: string[];
  /** After a failure one begins anew: a card's number is not kept, nor a report that was refused. */
  startsAnew?: boolean;
  /** Tries the calls too that the app makes by itself around every screen. */
  withFrame?: boolean;
};

/** One entry a screen; another one for the same screen says after a comma what is special: "MyOrders, empty". */
export type Entries = { [name in `${Screens}` | `${Screens}, ${string}`]?: Entry };

export type NamedEntry = Entry & { name: string; area: string };
