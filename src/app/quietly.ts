/**
 * Some work nobody waits for, such as a record that is read again when its reader comes back. No alert tells of its
 * failure, and what a person does meanwhile counts more than its answer.
 */

let isQuiet = false;

/** Covers the requests that are sent before `send` returns; longer work begins with `keepTone()`. */
export const quietly = <Answer>(send: () => Promise<Answer>) => {
  const before = isQuiet;
  isQuiet = true;
  try {
    return send();
  } finally {
    isQuiet = before;
  }
};

export const isSentQuietly = () => isQuiet;

const now = <Answer>(send: () => Promise<Answer>) => send();

/** For work of several steps: sends the next ones as quietly as the one that begins. */
export const keepTone = () => (isQuiet ? quietly : now);

const underWay = new Set<Promise<unknown>>();
let begun = 0;

/** What a person does with the server, be it that he only reads on. */
export const noteWork = (work: Promise<unknown>) => {
  begun += 1;
  underWay.add(work);
  const end = () => underWay.delete(work);
  work.then(end, end);
};

/** Until nothing is under way, and what came of it stands where it belongs. */
export const untilDone = async () => {
  do {
    await Promise.allSettled(underWay);
    await new Promise((resolve) => setTimeout(resolve));
  } while (underWay.size);
};

const TRIES = 3;

/** Who reads step by step needn't go on once `isWanted` tells that his answer will be of no use. */
export type CalmRead<Answer> = (isWanted: () => boolean) => Promise<Answer>;

/**
 * Gives what is true now: an answer that was on its way while the person changed something may not know of it, and is
 * asked for anew. Nothing, if he is too quick for that, or has left.
 */
export const readCalmly = async <Answer>(
  read: CalmRead<Answer>,
  isThere: () => boolean,
): Promise<Answer | undefined> => {
  for (let tries = 0; tries < TRIES; tries += 1) {
    await untilDone();
    if (!isThere()) return undefined;
    const before = begun;
    const isWanted = () => before === begun && isThere();
    const answer = await read(isWanted);
    if (isWanted()) return answer;
  }
  return undefined;
};
