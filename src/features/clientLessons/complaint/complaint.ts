import { type Complaint, ComplaintObjectType, createComplaintMW } from '../../../api';
import { type SetState, type UseStore, useControls, useLocalStore } from '../../../app/store';
import { createFormWork } from '../../formWork';

type ComplaintState = Complaint & {
  /** Goes before the text when it is sent, and is never shown. */
  commentsHeader?: string;
  invalidMessage: string;
  /** Being sent. */
  request: boolean;
  successfullyRequested: boolean;
};

export type ComplaintSubject = Pick<ComplaintState, 'objectType' | 'objectId' | 'commentsHeader'>;

export const initialState: ComplaintState = {
  objectType: ComplaintObjectType.Teacher,
  objectId: 0,
  comments: '',
  commentsHeader: undefined,
  reason: '',
  invalidMessage: '',
  request: false,
  successfullyRequested: false,
};

export const createComplaintControls = (getState: () => ComplaintState, setState: SetState<ComplaintState>) => {
  const { send, reset } = createFormWork<'request'>({
    setBusy: (_flag, request) => setState({ request }),
    clear: () => setState(initialState),
  });

  const checkValidity = (onValid: (complaint: Complaint & ComplaintSubject) => void) => {
    const { objectType, objectId, comments, commentsHeader, reason } = getState();
    if (comments.trim()) onValid({ objectType, objectId, comments, commentsHeader, reason });
    else setState({ invalidMessage: 'Укажите причину' });
  };

  return {
    initialize: ({ objectType, objectId, commentsHeader }: ComplaintSubject) =>
      setState({ objectType, objectId, commentsHeader }),
    setComments: (comments: string) => setState({ comments, invalidMessage: '' }),
    checkValidity,

    createComplaint: () =>
      checkValidity(async ({ commentsHeader, ...complaint }) => {
        const comments = [commentsHeader, complaint.comments].filter(Boolean).join('\n\n');
        const successfullyRequested = await send('request', async () => {
          await createComplaintMW({ ...complaint, comments });
          return true;
        });
        if (successfullyRequested) setState({ successfullyRequested });
      }),

    reset,
  };
};

/** A complaint about a review or about a teacher's answer to it. */
export const useComplaint = (useStore: UseStore = useLocalStore) => {
  const [getState, setState] = useStore(initialState);
  const controls = useControls(() => createComplaintControls(getState, setState));
  return { state: getState(), controls };
};

declare module '../../../app/store' {
  interface Slices {
    complaint: ReturnType<typeof useComplaint>;
  }
}
