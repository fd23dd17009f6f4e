import { AppEvents, emit } from './events';

type Deed<Answer> = {
  call: () => Promise<Answer>;
  /** Whether the server may have refused only because the deed was done before. */
  mayBeDone: (answer: Answer) => boolean;
  /** Gives what the lost answer would have been, if the deed is done. */
  find: () => Promise<Answer | undefined>;
};

/**
 * For what can be done only once. When the server's answer gets lost, the browser or the person asks again, and is refused
 * since it is done. So a failure counts only after a look at what the server has.
 */
export const lookBeforeFailing = async <Answer>({ call, mayBeDone, find }: Deed<Answer>): Promise<Answer> => {
  const answer = call();
  const isInDoubt = await answer.then(mayBeDone, () => true);
  if (!isInDoubt) return answer;
  const found = await find().catch((error) => emit(AppEvents.LOG_ERROR, error));
  return found || answer;
};
