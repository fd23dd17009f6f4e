import { saveReviewResponseMW } from '../../../api';
import { createFormWork } from '../../formWork';

export const reviewResponseInitialState = {
  reviewId: 0,
  text: '',
  invalidMessage: '',
  /** Being sent. */
  request: false,
  successfulRequest: false,
};

type ReviewResponseState = typeof reviewResponseInitialState;
type Answer = Pick<ReviewResponseState, 'reviewId' | 'text'>;

type Form = {
  get: () => ReviewResponseState;
  change: (changes: Partial<ReviewResponseState>) => void;
  /** The server has the answer, whether the form is still open or not. */
  onStored: (answer: Answer) => void;
};

/** What the teacher answers to a client's review of him. */
export const createReviewResponse = ({ get, change, onStored }: Form) => {
  const {
    open,
    send,
    reset: resetReviewResponse,
  } = createFormWork<'request'>({
    setBusy: (_flag, request) => change({ request }),
    clear: () => change(reviewResponseInitialState),
  });

  const checkReviewResponseValidity = (onValid: (answer: Answer) => void) => {
    const { reviewId, text: typed } = get();
    const text = typed.trim();
    if (text) onValid({ reviewId, text });
    else change({ invalidMessage: 'Напишите ответ' });
  };

  return {
    /** Begins with the answer that the review already has; the returned function empties the form. */
    initializeReviewResponse: ({ reviewId, text = '' }: { reviewId: number; text?: string }) => {
      const close = open();
      change({ reviewId, text });
      return close;
    },
    setReviewResponse: (text: string) => change({ text, invalidMessage: '' }),
    checkReviewResponseValidity,
    saveReviewResponse: () =>
      checkReviewResponseValidity(async (answer) => {
        const successfulRequest = await send('request', async () => {
          await saveReviewResponseMW(answer);
          onStored(answer);
          return true;
        });
        if (successfulRequest) change({ successfulRequest });
      }),
    resetReviewResponse,
  };
};
