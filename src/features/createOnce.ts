import type { ApiEnvelope } from '../api';
import { lookBeforeFailing, takeBackWords } from '../services';

type Sending<Known, Answer> = {
  /** What is sent: who sends it again means the same deed. */
  deed: unknown;
  /** What is there already, and so isn't it. */
  known: Known;
  call: () => Promise<Answer>;
  /** Gives what the lost answer would have been, if the deed is done. */
  find: (known: Known) => Promise<Answer | undefined>;
  /** Whether the server may have refused only because the deed was done before. */
  mayBeDone?: (answer: Answer) => boolean;
};

/**
 * For what the server takes as often as it is sent. A deed that failed may be done all the same, and the look for it may
 * have failed as well: whoever presses again sends it only after another look.
 */
export const createSendOnce = <Known>() => {
  const inDoubt = new Map<unknown, { known: Known; failure: unknown }>();
  return async <Answer>({ deed, known: knownNow, call, find, mayBeDone = () => false }: Sending<Known, Answer>) => {
    const doubt = inDoubt.get(deed);
    const known = doubt?.known ?? knownNow;
    let hasLookFailed = false;
    const look = () =>
      find(known).catch((error) => {
        hasLookFailed = true;
        throw error;
      });
    try {
      if (doubt) takeBackWords(doubt.failure);
      const present = doubt && (await look());
      const answer = present ?? (await lookBeforeFailing({ call, mayBeDone, find: look }));
      // A refusal may mean that it is done: it counts only after a look.
      if (hasLookFailed) inDoubt.set(deed, { known, failure: undefined });
      else inDoubt.delete(deed);
      return answer;
    } catch (failure) {
      inDoubt.set(deed, { known, failure });
      throw failure;
    }
  };
};

export type Created<Result> = Pick<ApiEnvelope<Result>, 'success' | 'result' | 'errorMessage'>;

type Creating<Known, Result> = Pick<Sending<Known, Result>, 'deed' | 'known' | 'find'> & {
  call: () => Promise<ApiEnvelope<Result>>;
};

/**
 * The same for what the server refuses when it has it: the refusal, too, may mean that it has just been created. `find`
 * gives it then, with all that was entered.
 */
export const createOnce = <Known = void>() => {
  const sendOnce = createSendOnce<Known>();
  return <Result>({ find, ...creating }: Creating<Known, Result>) =>
    sendOnce<Created<Result>>({
      ...creating,
      mayBeDone: ({ success }) => !success,
      find: async (known) => {
        const result = await find(known);
        return result && { success: true, result, errorMessage: '' };
      },
    });
};
