import { type CropParams, type EditableTeacher, getTeacherEditInfoMW, uploadTeacherCertificateMW } from '../../../api';
import type { PickedFile } from '../../../platform/filePicker.types';
import { createSendOnce } from '../../createOnce';
import type { EditedCertificate } from './drafts';
import type { EditorPart } from './editorPart';
import type { Profile } from './profile';
import { certificateValidity, getCertificateValidity } from './rules';
import { createUploading } from './uploading';

const noCrop: CropParams = { x: 0, y: 0, width: 0, height: 0, rotate: 0, originalWidth: 0, originalHeight: 0 };

export const certificateEditInitialState = {
  editorVisibility: false,
  file: undefined as PickedFile | undefined,
  /** Where the chosen picture can be seen. */
  uri: '',
  rectCropParams: noCrop,
  step: 'pickFile' as 'pickFile' | 'cropCertificate' | 'editCertificateName' | 'uploadCertificate',
  /** In percent. */
  loadingProgress: 0,
  uploadingComplete: false,
  uploadingError: '',
  certificate: { name: '', imageUrl: '' } as EditedCertificate,
  opened: undefined as EditedCertificate | undefined,
  validity: certificateValidity(),
};

type CertificateEditor = typeof certificateEditInitialState;
type Checked = Pick<CertificateEditor, 'certificate' | 'file' | 'rectCropParams'>;

export const createCertificateEditControls = (
  editor: EditorPart<CertificateEditor>,
  { uploadCertificate, isLoaded }: Pick<Profile, 'uploadCertificate' | 'isLoaded'>,
  getProfile: () => { teacher?: EditableTeacher },
) => {
  const uploading = createUploading(editor, (loadingProgress) => editor.change({ loadingProgress }));
  const sendOnce = createSendOnce<EditableTeacher['certificates']>();

  const findSent = async (sent: string, known: EditableTeacher['certificates']) => {
    const { teacher } = await getTeacherEditInfoMW();
    const changedObject = teacher.certificates.find(
      ({ id, name, imageUrl }) =>
        // One that has just gone up has another id here until the profile is read again.
        name === sent && !known.some((one) => one.id === id || one.imageUrl === imageUrl),
    );
    return changedObject && { changedObject };
  };

  return {
    /** With an entry of the profile, whose description can be changed, or without one for a new document. */
    initialize: (certificate?: EditedCertificate) => {
      editor.change({
        editorVisibility: true,
        ...(certificate
          ? { certificate, opened: certificate, step: 'editCertificateName' }
          : { opened: undefined, step: 'pickFile' }),
      });
      return uploading.reset;
    },
    setFile: (file: PickedFile) => editor.change({ file, uri: file.imagePreview, step: 'cropCertificate' }),
    setCropParams: (rectCropParams: CropParams) => editor.change({ rectCropParams }),
    setCertificateName: (name: string) =>
      editor.change({ certificate: { ...editor.get().certificate, name }, validity: certificateValidity() }),

    /** The editor stays open. */
    checkValidity: ({ onValid }: { onValid: (checked: Checked) => void }) => {
      const { certificate, file, rectCropParams } = editor.get();
      const validity = getCertificateValidity({ certificate });
      if (validity.invalid) editor.change({ validity });
      else onValid({ certificate, file, rectCropParams });
    },

    /** Also repeats a failed upload. The server adds the document to the profile, so that no save has to follow. */
    uploadCertificate: () => {
      const { certificate, file, rectCropParams: rect, step, uploadingError } = editor.get();
      if (!isLoaded() || !file || (step === 'uploadCertificate' && !uploadingError)) return;
      const { name } = certificate;
      const known = getProfile().teacher?.certificates ?? [];
      editor.change({ step: 'uploadCertificate' });
      uploading.run((onProgress) =>
        uploadCertificate(
          () =>
            sendOnce({
              deed: file,
              // Another document may have gone up before its turn.
              known: getProfile().teacher?.certificates ?? known,
              call: () => uploadTeacherCertificateMW({ file, name, rect, onProgress }),
              find: (before) => findSent(name, before),
            }),
          ({ changedObject: { imageUrl } }) => ({ name, imageUrl }),
        ),
      );
    },
    reset: uploading.reset,
  };
};
