import { AppEvents, emit } from '../../../app/events';
import { createLatest } from '../../../app/latest';
import { tellFailedPress } from '../../../services';
import type { EditorPart } from './editorPart';

type Outcome = { uploadingComplete: boolean; uploadingError: boolean };

/** Sends an editor's file and shows its progress. A reply that comes after the editor has closed changes nothing in it. */
export const createUploading = (editor: EditorPart<Outcome>, showProgress: (percent: number) => void) => {
  const openings = createLatest();
  let isOpen = openings.start();

  return {
    run: async (send: (onProgress: (percent: number) => void) => Promise<void>) => {
      const isStillOpen = isOpen;
      editor.change({ uploadingError: false });
      showProgress(0);
      try {
        await send((percent) => isStillOpen() && showProgress(percent));
        if (isStillOpen()) editor.change({ uploadingComplete: true });
      } catch (error) {
        if (!isStillOpen()) return tellFailedPress(error);
        editor.change({ uploadingError: true });
        emit(AppEvents.LOG_ERROR, error);
      }
    },
    reset: () => {
      isOpen = openings.start();
      editor.reset();
    },
  };
};
