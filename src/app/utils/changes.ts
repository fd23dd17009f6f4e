import { deepEqual } from '../store/deepEqual';

/** Fields that depend on each other can't come in part from here and in part from elsewhere. */
export type Related<Stored> = readonly (readonly (keyof Stored & string)[])[];

/** A record as it was read, with what has been changed here since it was as `before`. */
export const keepChanges = <Stored extends object>(
  read: Stored,
  before: object,
  now: Stored,
  related: Related<Stored> = [],
): Stored => {
  const former = new Map<string, unknown>(Object.entries(before));
  const changed = new Set(
    Object.entries(now).flatMap(([field, value]) => (deepEqual(value, former.get(field)) ? [] : field)),
  );
  const kept = new Set([...changed, ...related.filter((fields) => fields.some((field) => changed.has(field))).flat()]);
  return { ...read, ...Object.fromEntries(Object.entries(now).filter(([field]) => kept.has(field))) };
};

const hasLines = (text: string, lines: string) => `\n${text}\n`.includes(`\n${lines}\n`);

const join = (before: string, here: string, elsewhere: string) => {
  const addedTo = (text: string, longer: string) => {
    const added = longer.slice(before.length).trimStart();
    return text.includes(longer) || hasLines(text, added) ? text : `${text}\n${added}`;
  };
  if (here === before) return elsewhere;
  if (elsewhere === before || here.includes(elsewhere)) return here;
  if (here.startsWith(before)) return addedTo(elsewhere, here);
  if (elsewhere.startsWith(before)) return addedTo(here, elsewhere);
  return hasLines(elsewhere, here) ? elsewhere : `${elsewhere}\n${here}`;
};

/**
 * A text with what has been written in it both here and elsewhere. `versions` have stood here one after another, beginning
 * with the one that was read: the server may have any of them, though its answer got lost.
 */
export const joinTexts = (versions: readonly string[], elsewhere: string) => {
  const [read = '', ...written] = versions;
  const stored = written.reduce((known, text) => (join(known, text, elsewhere) === elsewhere ? text : known), read);
  return join(stored, versions.at(-1) ?? read, elsewhere);
};
