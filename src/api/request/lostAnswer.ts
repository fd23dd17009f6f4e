import { AppEvents, emit } from '../../app/events';
import { watchUser } from '../../app/latest';
import { quietly } from '../../app/quietly';
import { withholdFailureAlert } from './failureAlert';
import { AbortRequestError } from './types';

type Deed<Answer> = {
  /** Sends its request before it returns. */
  call: () => Promise<Answer>;
  /** Whether the server may have refused only because the deed was done before. */
  mayBeDone: (answer: Answer) => boolean;
  /** Gives what the lost answer would have been, if the deed is done: with all that was entered, not merely alike. */
  find: () => Promise<Answer | undefined>;
};

/**
 * For what can be done only once. When the server's answer gets lost, the browser or the person asks again, and is refused
 * since it is done. So a failure counts only after a look at what the server has, and no alert tells of it before.
 */
export const lookBeforeFailing = async <Answer>({ call, mayBeDone, find }: Deed<Answer>): Promise<Answer> => {
  const isSameUser = watchUser();
  const [answer, tellFailure] = withholdFailureAlert(call);
  const isInDoubt = await answer.then(mayBeDone, () => true);
  if (!isInDoubt || !isSameUser()) return answer;
  // Without a connection the look fails, too: one alert is enough.
  const found = await quietly(find).catch((error) => emit(AppEvents.LOG_ERROR, error));
  if (found) return found;
  // Whoever has signed in during the look is told nothing of it.
  if (!isSameUser()) throw new AbortRequestError('после выхода');
  tellFailure();
  return answer;
};
