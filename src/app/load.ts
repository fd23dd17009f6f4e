import { AppEvents, emit } from './events';
import { createLatest } from './latest';
import { isSentQuietly, quietly } from './quietly';
import { createRenewal } from './renewal';

type Load<Inputs extends unknown[], Answer> = {
  call: (...inputs: Inputs) => Promise<Answer>;
  /** The load has begun, or ended with what it threw, if anything. */
  tell: (loading: boolean, error?: unknown) => void;
  take: (answer: Answer) => void;
  /**
   * From its first answer until `cancel`, what was loaded is read anew whenever the person comes back to the page. A
   * `call` of several steps begins with `keepTone()`, and `take` leaves alone what is being typed. A load that is begun
   * `quietly()` and fails is tried again by itself.
   */
  renewed?: boolean;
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
export const createLoad = <Inputs extends unknown[], Answer>({
  call,
  tell,
  take,
  renewed = false,
}: Load<Inputs, Answer>) => {
  const runs = createLatest();

  const finish = (answer: Answer) => {
    take(answer);
    tell(false);
  };
  const renewal = createRenewal(finish);

  const load = async (...inputs: Inputs) => {
    const isCurrent = runs.start();
    const isAwaited = !isSentQuietly();
    let hasFailed = false;
    renewal.stop();
    tell(true);
    try {
      const answer = await call(...inputs);
      if (isCurrent()) finish(answer);
    } catch (error) {
      hasFailed = true;
      if (isCurrent()) tell(false, error);
      emit(AppEvents.LOG_ERROR, error);
    }
    if (!renewed || !isCurrent()) return;
    renewal.start(() => quietly(() => call(...inputs)));
    if (hasFailed && !isAwaited) renewal.renew();
  };

  const cancel = () => {
    runs.cancel();
    renewal.stop();
  };

  return Object.assign(load, { cancel });
};
