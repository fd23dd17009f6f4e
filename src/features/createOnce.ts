import type { ApiEnvelope } from '../api';
import { lookBeforeFailing } from '../services';

export type Created<Result> = Pick<ApiEnvelope<Result>, 'success' | 'result' | 'errorMessage'>;

/**
 * For what the server refuses when it has it: the refusal, or a failure, may mean that it has just been created. `find`
 * gives it then, with all that was entered.
 */
export const createOnce = <Result>(
  call: () => Promise<ApiEnvelope<Result>>,
  find: () => Promise<Result | undefined>,
): Promise<Created<Result>> =>
  lookBeforeFailing<Created<Result>>({
    call,
    mayBeDone: ({ success }) => !success,
    find: async () => {
      const result = await find();
      return result && { success: true, result, errorMessage: '' };
    },
  });
