/*
 * Goes through the entry's steps again with double presses and holds the screen and the server's
 * lists against the moments of the plain visit. It ends at the first difference, since later steps
 * would no longer start from the state they are compared with.
 */
import type { Trouble } from './attempt';
import { type Change, findMissing, type Sight, undo } from './look';
import { compareStates, type State, stateOf } from './state';

/** Each press of the visit is a double one. Toggles may go back; nothing else may differ from a visit with single ones. */
export const pressTwice = async ({ visit, entry, plain, found }: Trouble) => {
  await visit.open();
  await visit.settle();
  for (const [position, step] of entry.steps?.entries() ?? []) {
    // Moments are one ahead of steps: for step 0 these are moments 0 and 1, before and after it. A
    // plain visit that was cut short has no second one, and the comparison ends there.
    const [before, wanted] = plain.moments.slice(position, position + 2);
    if (!before || !wanted) return;
    if ('into' in step || step.eachCounts) {
      await visit.take(step);
      await visit.settle();
      continue;
    }

    const isSameThing = await visit.pressTwice(step.press);
    const differsFrom = (change: Change, state: State, now: Sight) => [
      ...findMissing(change, [now]),
      ...compareStates(state, stateOf(visit.sandbox)).map((list) => `сервер сделал не то или дважды: ${list}`),
    ];
    let sight = await visit.settle();
    // The second press may have taken the first one back: then the screen and the server match the
    // moment before. One more press brings the wanted state, from which the next step can start.
    if (
      isSameThing &&
      differsFrom(wanted.change, wanted.state, sight).length &&
      !differsFrom(undo(wanted.change), before.state, sight).length
    ) {
      await visit.take(step);
      sight = await visit.settle();
    }
    const [difference] = differsFrom(wanted.change, wanted.state, sight);
    if (difference) {
      found.add(`после двойного нажатия на «${step.press}» ${difference}`);
      return;
    }
  }
};
