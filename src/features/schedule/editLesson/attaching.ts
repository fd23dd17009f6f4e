import { Platform } from 'react-native';
import type { SetState } from '../../../app/store';
import { FilePicker } from '../../../platform/filePicker';
import { createFilePicking } from '../../filePicking';
import type { EditLessonState } from './state';

const HOMETASK_FILES = 'image/*,video/*,audio/*,text/*,.pdf,.doc,.docx,.xls,.xlsx,.ppt,.pptx,.txt';
const MAX_FILES = 10;

/** The ways to pick files, which then wait for the next save. `watchForm` tells later whether the form is still open. */
export const createAttachingControls = (setState: SetState<EditLessonState>, watchForm: () => () => boolean) => {
  const { attach, ...picking } = createFilePicking({
    setMenu: (attachDocumentMenuVisibility) => setState({ attachDocumentMenuVisibility }),
    pickFromDisk: () =>
      Platform.OS === 'web'
        ? FilePicker.openDocumentPickerWeb({ accept: HOMETASK_FILES, maxFiles: MAX_FILES })
        : FilePicker.openDocumentPicker(),
    watch: watchForm,
    take: (files) =>
      setState((state) => {
        const waiting = state.notUploadedAttachments;
        const nextId = Math.max(-1, ...waiting.map(({ id }) => id)) + 1;
        const added = files.map((file, index) => ({ id: nextId + index, file }));
        return { ...state, notUploadedAttachments: [...waiting, ...added] };
      }),
  });

  return {
    ...picking,
    attachFromGallery: () => attach(() => FilePicker.openImageOrVideoPicker({ multiple: true, maxFiles: MAX_FILES })),
    deleteNotUploadedAttachment: (id: number) =>
      setState((state) => ({
        ...state,
        notUploadedAttachments: state.notUploadedAttachments.filter((one) => one.id !== id),
      })),
  };
};
