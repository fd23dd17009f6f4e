import { useEffect } from 'react';
import { Platform } from 'react-native';
import { uploadVideoPresentationMW } from '../../../api';
import { AppEvents, emit } from '../../../app/events';
import { createLatest } from '../../../app/latest';
import { type SetState, type UseStore, useControls, useLocalStore } from '../../../app/store';
import { FilePicker, type PickedFile } from '../../../platform/filePicker';
import { NothingPickedError } from '../../../platform/filePicker.types';
import { getServerReason, tellFailedPress } from '../../../services';

export const initialState = {
  /** A phone copies a chosen video before it gives it to the app, which may take a while. */
  picking: false,
  /** Percent of the file that has been sent; null while none is on its way. */
  progress: null as number | null,
  /** All of it has been sent, the server is to answer. */
  processing: false,
  processingCompleted: false,
  /** Why the last video was not taken. */
  error: '',
};

type UploadVideoState = typeof initialState;

export const MAX_SIZE = 300 * 1024 * 1024;

const TOO_LARGE = 'Файл слишком большой. Максимально допустимый размер — 300 мегабайт.';
const FAILED = 'При загрузке видеопрезентации произошла ошибка.';
const TRY_AGAIN = 'Пожалуйста, попробуйте ещё раз. Если ошибка повторится, обратитесь в поддержку.';

const pickVideo = () =>
  Platform.OS === 'web'
    ? FilePicker.openDocumentPickerWeb({ accept: 'video/*', maxFiles: 1 })
    : FilePicker.openImageOrVideoPicker({ mediaType: 'video', maxFiles: 1, compressVideoPreset: 'HighestQuality' });

export const createUploadVideoControls = (getState: () => UploadVideoState, setState: SetState<UploadVideoState>) => {
  const visits = createLatest();

  const send = async (file: PickedFile, isOpen: () => boolean) => {
    setState({ progress: 0, processing: false });
    try {
      await uploadVideoPresentationMW({
        file,
        onProgress: (progress) => isOpen() && setState({ progress, processing: progress >= 100 }),
      });
      if (isOpen()) setState({ processingCompleted: true });
    } catch (error) {
      if (!isOpen()) return tellFailedPress(error);
      setState({ progress: null, processing: false, error: `${FAILED} ${getServerReason(error) || TRY_AGAIN}` });
      emit(AppEvents.LOG_ERROR, error);
    }
  };

  return {
    selectVideo: async () => {
      const { picking, progress } = getState();
      if (picking || progress !== null) return;
      const isOpen = visits.start();
      // A browser gives the file at once, but not each tells that its dialog was closed without one.
      setState({ picking: Platform.OS !== 'web' });
      try {
        const [file] = await pickVideo();
        if (!isOpen() || !file) return;
        if (file.size > MAX_SIZE) setState({ error: TOO_LARGE });
        else await send(file, isOpen);
      } catch (error) {
        if (!(error instanceof NothingPickedError)) tellFailedPress(error);
      } finally {
        if (isOpen()) setState({ picking: false });
      }
    },
    /** The screen has closed: nothing more is shown there. */
    leave: visits.cancel,
  };
};

/** Picks one video and sends it as the teacher's presentation. */
export const useUploadVideo = (useStore: UseStore = useLocalStore) => {
  const [getState, setState] = useStore(initialState);
  const controls = useControls(() => createUploadVideoControls(getState, setState));
  useEffect(() => controls.leave, [controls]);
  return { state: getState(), controls };
};
