import { type CropParams, type EditableTeacher, uploadAvatarMW } from '../../../api';
import type { PickedFile } from '../../../platform/filePicker.types';
import type { EditorPart } from './editorPart';
import type { Profile } from './profile';
import { createUploading } from './uploading';

export const avatarEditInitialState = {
  editorVisibility: false,
  file: undefined as PickedFile | undefined,
  /** Where the chosen picture can be seen. */
  uri: '',
  /** For the card of the profile. */
  rectCropParams: undefined as CropParams | undefined,
  /** For the round portrait. */
  squareCropParams: undefined as CropParams | undefined,
  step: 'intro' as 'intro' | 'rect' | 'square' | 'uploading',
  /** In percent. */
  photoLoadingProgress: 0,
  uploadingComplete: false,
  uploadingError: '',
};

const getPhotoFields = (teacher: EditableTeacher): Partial<EditableTeacher> =>
  Object.fromEntries(Object.entries(teacher).filter(([field]) => field.startsWith('photo')));

export const createAvatarEditControls = (
  editor: EditorPart<typeof avatarEditInitialState>,
  { uploadPhoto }: Pick<Profile, 'uploadPhoto'>,
) => {
  const uploading = createUploading(editor, (photoLoadingProgress) => editor.change({ photoLoadingProgress }));

  const sendPhoto = () => {
    const { file, rectCropParams: rect, squareCropParams: square } = editor.get();
    if (!file) return;
    editor.change({ step: 'uploading' });
    uploading.run((onProgress) =>
      uploadPhoto(
        () => uploadAvatarMW({ file, rect, square, onProgress }),
        // The rest of the server's copy may be older, and its new entries have other ids than those being edited here.
        ({ changedObject }) =>
          (teacher) => ({ ...teacher, ...getPhotoFields(changedObject) }),
      ),
    );
  };

  return {
    openAvatarEditor: () => editor.change({ editorVisibility: true }),
    setFile: (file: PickedFile) => editor.change({ file, uri: file.imagePreview, step: 'rect' }),
    setCropParams: (params: CropParams) =>
      editor.change(editor.get().step === 'rect' ? { rectCropParams: params } : { squareCropParams: params }),
    nextStep: () => {
      const { step } = editor.get();
      if (step === 'rect') editor.change({ step: 'square' });
      if (step === 'square') sendPhoto();
    },
    retryUpload: () => {
      if (editor.get().uploadingError) sendPhoto();
    },
    reset: uploading.reset,
  };
};
