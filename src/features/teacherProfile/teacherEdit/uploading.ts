import { AppEvents, emit } from '../../../app/events';
import { createLatest } from '../../../app/latest';
import { getServerReason, tellFailedPress } from '../../../services';
import type { EditorPart } from './editorPart';

type Outcome = {
  uploadingComplete: boolean;
  /** What the person reads of a failure, or empty. */
  uploadingError: string;
};

const toMessage = (error: unknown) => {
  const reason = getServerReason(error);
  return `Не удалось загрузить изображение${reason && `. ${reason}`}`;
};

/** Sends an editor's file and shows its progress. A reply that comes after the editor has closed changes nothing in it. */
export const createUploading = (editor: EditorPart<Outcome>, showProgress: (percent: number) => void) => {
  const openings = createLatest();
  let isOpen = openings.start();

  return {
    run: async (send: (onProgress: (percent: number) => void) => Promise<void>) => {
      const isStillOpen = isOpen;
      editor.change({ uploadingError: '' });
      showProgress(0);
      try {
        await send((percent) => isStillOpen() && showProgress(percent));
        if (isStillOpen()) editor.change({ uploadingComplete: true });
      } catch (error) {
        if (!isStillOpen()) return tellFailedPress(error);
        editor.change({ uploadingError: toMessage(error) });
        emit(AppEvents.LOG_ERROR, error);
      }
    },
    reset: () => {
      isOpen = openings.start();
      editor.reset();
    },
  };
};
