import { Platform } from 'react-native';
import { getMyInfoMW, VerifyingDocumentType, verifyDocumentMW } from '../../../api';
import { AppEvents, emit } from '../../../app/events';
import { createLatest, onlyNewest } from '../../../app/latest';
import { createLoad } from '../../../app/load';
import { type SetState, type UseStore, useControls, useLocalStore } from '../../../app/store';
import { DocumentVerificationStatus, TeacherStatus } from '../../../enums';
import { FilePicker } from '../../../platform/filePicker';
import { getServerReason, tellFailedPress } from '../../../services';
import { createFilePicking } from '../../filePicking';
import { initialState, noDocument, type VerificationData, type VerificationState } from './state';

const STATUSES_WITH_DOCUMENT: TeacherStatus[] = [TeacherStatus.SCHOOL_TEACHER, TeacherStatus.COLLEGE_TEACHER];

const { InProcess } = DocumentVerificationStatus;

/** The document is with the service now. */
const markAsSent = (
  { educations }: VerificationState,
  { type, educationId }: VerificationData,
): Partial<VerificationState> => {
  if (type === VerifyingDocumentType.Person) return { personVerificationState: InProcess };
  if (type === VerifyingDocumentType.Status) return { statusVerificationState: InProcess };
  return {
    educations: educations.map((education) =>
      education.id === educationId ? { ...education, verificationState: InProcess } : education,
    ),
  };
};

export const createVerificationControls = (
  getState: () => VerificationState,
  setState: SetState<VerificationState>,
) => {
  const byNewest = onlyNewest();
  /** From the choice of a document until its preview closes. */
  const documents = createLatest();

  const load = createLoad({
    call: getMyInfoMW,
    tell: (_loading, error) => setState({ loadingError: !!error }),
    take: ({ personVerificationState, statusVerificationState, status, educations }) =>
      setState({
        initialized: true,
        personVerificationState,
        statusVerificationState,
        noStatusVerificationNeeded: !STATUSES_WITH_DOCUMENT.includes(status),
        educations,
      }),
    renewed: true,
  });

  const { attachDocument, attachFromDisk, attachFromCamera, hideAttachDocumentMenu } = createFilePicking({
    setMenu: (attachDocumentMenuVisibility) => setState({ attachDocumentMenuVisibility }),
    pickFromDisk: () =>
      Platform.OS === 'web'
        ? FilePicker.openDocumentPickerWeb({ accept: 'image/*', maxFiles: 1 })
        : FilePicker.openImageOrVideoPicker({ mediaType: 'photo', maxFiles: 1 }),
    watch: documents.start,
    take: ([file]) => setState({ file }),
  });

  const resetDocument = () => {
    documents.cancel();
    setState(noDocument);
  };

  return {
    /** Asks how far the documents are; the returned function forgets it, and the photo that was open. */
    initialize: () => {
      load();
      return byNewest(() => {
        load.cancel();
        documents.cancel();
        setState(initialState);
      });
    },
    retryLoading: load,

    attachDocument: (verificationData: VerificationData) => {
      setState({ verificationData });
      attachDocument();
    },
    attachFromDisk,
    attachFromCamera,
    hideAttachDocumentMenu,
    resetDocument,

    /** Sends the photo. Who closes it meanwhile still sees its document marked, but no outcome over the next photo. */
    verifyDocument: async () => {
      const { file, verificationData, documentUploading } = getState();
      if (!file || !verificationData || documentUploading) return;
      const isStillOpen = documents.start();
      setState({ documentUploading: true });
      try {
        await verifyDocumentMW({ file, data: verificationData });
        setState((state) => ({
          ...state,
          ...markAsSent(state, verificationData),
          ...(isStillOpen() && { documentUploading: false, documentSuccessfullyUploaded: true }),
        }));
      } catch (error) {
        if (!isStillOpen()) return tellFailedPress(error);
        setState({
          documentUploading: false,
          documentUploadingError: true,
          documentRefusal: getServerReason(error),
        });
        emit(AppEvents.LOG_ERROR, error);
      }
    },
  };
};

/** How far the service has checked who the teacher is, his status and his diplomas, and the photos sent for that. */
export const useVerification = (useStore: UseStore = useLocalStore) => {
  const [getState, setState] = useStore(initialState);
  const controls = useControls(() => createVerificationControls(getState, setState));
  return { state: getState(), controls };
};

declare module '../../../app/store' {
  interface Slices {
    verification: ReturnType<typeof useVerification>;
  }
}
