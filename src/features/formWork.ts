import { createLatest, onlyNewest } from '../app/latest';
import { tellFailedPress } from '../services';

type Form<Flag extends string> = {
  setBusy: (flag: Flag, isBusy: boolean) => void;
  /** Puts the empty form in place. */
  clear: () => void;
};

/**
 * The work of a form that a screen fills and sends: a second press sends nothing, and a reply that comes after the form
 * has closed, or has been opened anew, leaves it alone.
 */
export const createFormWork = <Flag extends string>({ setBusy, clear }: Form<Flag>) => {
  const visits = createLatest();
  const byNewest = onlyNewest();
  let isOpen = visits.start();
  let isBusy = false;

  const reset = () => {
    isOpen = visits.start();
    isBusy = false;
    clear();
  };

  return {
    reset,

    /** Begins with an empty form; the returned clean-up forgets it. */
    open: () => {
      reset();
      return byNewest(reset);
    },

    /**
     * `call` gives false where the server refused. The result tells whether it worked and the form that it was sent from
     * is still the open one, which can then close.
     */
    send: async (flag: Flag, call: () => Promise<boolean>) => {
      if (isBusy) return false;
      isBusy = true;
      setBusy(flag, true);
      const isStillOpen = isOpen;
      const end = () => {
        if (!isStillOpen()) return false;
        isBusy = false;
        setBusy(flag, false);
        return true;
      };
      try {
        const isDone = await call();
        return end() && isDone;
      } catch (error) {
        end();
        tellFailedPress(error);
        return false;
      }
    },
  };
};
