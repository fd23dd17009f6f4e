import { AppEvents, emit, subscribe } from './events';
import { createLatest, watchUser } from './latest';
import { type CalmRead, readCalmly } from './quietly';

/** Before each try, in milliseconds: a computer that wakes up needs a moment for its network. */
const PAUSES = [0, 2000, 10_000];

/**
 * Reads what is in sight anew whenever the person comes back to the page: he may have left it open overnight, or used
 * another device. Nobody waits for it: what is shown stays until the answer is there, and when none comes.
 */
export const createRenewal = <Answer>(take: (answer: Answer) => void) => {
  const runs = createLatest();
  let readShown: CalmRead<Answer> | undefined;
  let stopFollowing = () => {};

  const renew = async () => {
    const isCurrent = runs.start();
    for (const pause of PAUSES) {
      if (pause) await new Promise((resolve) => setTimeout(resolve, pause));
      const read = readShown;
      if (!read || !isCurrent()) return;
      try {
        const reading = await readCalmly(async (isWanted) => ({ answer: await read(isWanted) }), isCurrent);
        // Whoever was too quick for it rests by and by.
        if (!reading) continue;
        if (isCurrent()) take(reading.answer);
        return;
      } catch (error) {
        emit(AppEvents.LOG_ERROR, error);
      }
    }
  };

  const stop = () => {
    runs.cancel();
    stopFollowing();
    readShown = undefined;
  };

  return {
    /** Something is in sight. All that `read` sends goes `quietly()`. */
    start: (read: CalmRead<Answer>) => {
      stop();
      readShown = read;
      const isSameUser = watchUser();
      stopFollowing = subscribe(AppEvents.FOREGROUND_STATE, () => (isSameUser() ? renew() : stop()));
    },
    /** Without a return: what is in sight may have changed. */
    renew,
    stop,
  };
};
