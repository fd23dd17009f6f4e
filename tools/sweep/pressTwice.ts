import { missing, type Trouble } from './attempt';
import type { Sight } from './look';
import type { Moment } from './plain';
import { compareStates, stateOf } from './state';

/** Each press of the visit is a double one. Toggles may go back; nothing else may differ from a visit with single ones. */
export const pressTwice = async ({ visit, entry, plain, found }: Trouble) => {
  await visit.open();
  await visit.settle({ known: plain.moments[0]?.sight });
  for (const [position, step] of entry.steps?.entries() ?? []) {
    const [before, wanted] = plain.moments.slice(position, position + 2);
    if (!before || !wanted) return;
    if ('into' in step || step.eachCounts) {
      await visit.take(step);
      await visit.settle({ known: wanted.sight });
      continue;
    }

    const isSameThing = await visit.pressTwice(step.press);
    const differsFrom = ({ sight, state }: Moment, now: Sight) => [
      ...missing(sight, now).map((line) => `нет «${line}»`),
      ...compareStates(state, stateOf(visit.sandbox)).map((list) => `сервер сделал не то или дважды: ${list}`),
    ];
    let sight = await visit.settle();
    if (isSameThing && differsFrom(wanted, sight).length && !differsFrom(before, sight).length) {
      await visit.take(step);
      sight = await visit.settle();
    }
    const [difference] = differsFrom(wanted, sight);
    if (difference) {
      found.add(`после двойного нажатия на «${step.press}» ${difference}`);
      return;
    }
  }
};
