import { AppEvents, emit } from './events';
import { createLatest } from './latest';

type Load<Inputs extends unknown[], Answer> = {
  call: (...inputs: Inputs) => Promise<Answer>;
  /** The load has begun, or ended with what it threw, if anything. */
  tell: (loading: boolean, error?: unknown) => void;
  take: (answer: Answer) => void;
};

/**
 * Loads something whole. Only the newest load counts, and none after `cancel` or once its user has signed out: other
 * answers and failures change nothing.
 *
 *   const loadBalance = createLoad({
 *     call: getBalanceMW,
 *     tell: (loading, error) => setState({ loading, loadingError: !!error }),
 *     take: ({ current }) => setState({ current }),
 *   });
 */
export const createLoad = <Inputs extends unknown[], Answer>({ call, tell, take }: Load<Inputs, Answer>) => {
  const runs = createLatest();

  const load = async (...inputs: Inputs) => {
    const isCurrent = runs.start();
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

  return Object.assign(load, { cancel: runs.cancel });
};
