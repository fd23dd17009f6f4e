import { Platform } from 'react-native';
import type { SetState } from '../../../app/store';
import { FilePicker, type PickedFile } from '../../../platform/filePicker';
import { NothingPickedError } from '../../../platform/filePicker.types';
import { tellFailedPress } from '../../../services';
import type { EditLessonState } from './state';

const HOMETASK_FILES = 'image/*,video/*,audio/*,text/*,.pdf,.doc,.docx,.xls,.xlsx,.ppt,.pptx,.txt';
const MAX_FILES = 10;

/** The ways to pick files, which then wait for the next save. `watchForm` tells later whether the form is still open. */
export const createAttachingControls = (setState: SetState<EditLessonState>, watchForm: () => () => boolean) => {
  const setMenu = (attachDocumentMenuVisibility: boolean) => setState({ attachDocumentMenuVisibility });

  const attach = async (pick: () => Promise<PickedFile[]>) => {
    const isStillOpen = watchForm();
    setMenu(false);
    try {
      const files = await pick();
      if (!isStillOpen()) return;
      setState((state) => {
        const waiting = state.notUploadedAttachments;
        const nextId = Math.max(-1, ...waiting.map(({ id }) => id)) + 1;
        const added = files.map((file, index) => ({ id: nextId + index, file }));
        return { ...state, notUploadedAttachments: [...waiting, ...added] };
      });
    } catch (error) {
      if (!(error instanceof NothingPickedError)) tellFailedPress(error);
    }
  };

  const attachFromDisk = () =>
    attach(() =>
      Platform.OS === 'web'
        ? FilePicker.openDocumentPickerWeb({ accept: HOMETASK_FILES, maxFiles: MAX_FILES })
        : FilePicker.openDocumentPicker(),
    );

  return {
    /** Phones ask first where the file comes from. */
    attachDocument: () => {
      if (Platform.OS === 'web') attachFromDisk();
      else setMenu(true);
    },
    attachFromDisk,
    attachFromGallery: () => attach(() => FilePicker.openImageOrVideoPicker({ multiple: true, maxFiles: MAX_FILES })),
    attachFromCamera: async () => {
      if (Platform.OS !== 'web') await attach(() => FilePicker.openCamera({}));
    },
    hideAttachDocumentMenu: () => setMenu(false),
    deleteNotUploadedAttachment: (id: number) =>
      setState((state) => ({
        ...state,
        notUploadedAttachments: state.notUploadedAttachments.filter((one) => one.id !== id),
      })),
  };
};
