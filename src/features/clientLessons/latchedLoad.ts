import { AppEvents, emit } from '../../app/events';
import { createLatest } from '../../app/latest';

type LatchedLoad<Inputs extends unknown[], Answer> = {
  /** While true, nothing is loaded until the retry. */
  hasFailed: () => boolean;
  tell: (loading: boolean, error?: unknown) => void;
  call: (...inputs: Inputs) => Promise<Answer>;
  take: (answer: Answer) => void;
};

/** Loads something whole. Replies to anything but the newest load change nothing, nor do those that come after `cancel`. */
export const createLatchedLoad = <Inputs extends unknown[], Answer>({
  hasFailed,
  tell,
  call,
  take,
}: LatchedLoad<Inputs, Answer>) => {
  const work = createLatest();

  const load = async (...inputs: Inputs) => {
    if (hasFailed()) return;
    const isCurrent = work.start();
    tell(true);
    try {
      const answer = await call(...inputs);
      if (!isCurrent()) return;
      take(answer);
      tell(false);
    } catch (error) {
      if (isCurrent()) tell(false, error);
      emit(AppEvents.LOG_ERROR, error);
    }
  };

  return {
    load,
    retry: (...inputs: Inputs) => {
      tell(false);
      return load(...inputs);
    },
    cancel: work.cancel,
  };
};
