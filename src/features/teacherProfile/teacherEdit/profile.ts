import {
  type Certificate,
  type EditableTeacher,
  getEnumsMW,
  getTeacherEditInfoMW,
  saveTeacherInfoMW,
  type TeacherEditInfo,
} from '../../../api';
import { AppEvents, emit } from '../../../app/events';
import { onlyNewest, watchUser } from '../../../app/latest';
import { createLoad } from '../../../app/load';
import { createSharedRecord } from '../../../app/sharedRecord';
import { deleteToast, quietly, showToast, tellFailedPress } from '../../../services';
import { createEntries } from './entries';
import { type ProfileState, profileInitialState } from './profileState';
import type { Draft } from './rules';

const UNSAVED_TOAST = 'unsavedProfile';

type Edit = (teacher: EditableTeacher) => EditableTeacher;

const ofTeacher = (edit: Edit) => (info: TeacherEditInfo) => ({ ...info, teacher: edit(info.teacher) });

/** Only a refusal has a reason that the teacher can do something about. */
const toMessage = (error: unknown) => {
  const reason = error instanceof Error && typeof error.cause === 'string' ? error.cause : '';
  return `Последние изменения не сохранены. ${reason}`.trim();
};

type Handlers = {
  onClose: () => void;
  /** The server has all, and the editor has closed. */
  onStored: () => void;
};

/**
 * The profile, whose changes go on top of what the server has. What it hasn't taken is kept when the editor closes, and is
 * there when it opens again.
 */
export const createProfile = (setState: (changes: Partial<ProfileState>) => void, { onClose, onStored }: Handlers) => {
  const byNewest = onlyNewest();
  const isSameUser = watchUser();
  const entries = createEntries();
  let isLoaded = false;
  let wasLoaded = false;
  let isSaving = false;
  let uploads = 0;
  let savingError = '';
  let isStoredAnew = false;

  /** Changes nothing while the editor is closed or loading. */
  const show = (changes: Partial<ProfileState>) => isLoaded && setState(changes);

  const readInfo = async () => {
    const learn = entries.startReading();
    const info = await getTeacherEditInfoMW();
    learn(info.teacher);
    return info;
  };

  const record = createSharedRecord<TeacherEditInfo>({
    read: readInfo,
    write: async (info) => {
      const { teacher } = info;
      entries.noteSent(teacher);
      const { success, result, errorMessage } = await saveTeacherInfoMW(teacher);
      if (!success) throw new Error('Ошибка при сохранении данных репетитора', { cause: errorMessage });
      entries.noteStored(teacher);
      isStoredAnew = true;
      const stored = { ...info, ...result };
      return entries.hasNew(teacher) ? quietly(readInfo).catch(() => stored) : stored;
    },
    show,
    tell: (saveRequest, error) => {
      isSaving = saveRequest;
      if (error) emit(AppEvents.LOG_ERROR, error);
      if (error || !saveRequest) savingError = error ? toMessage(error) : '';
      show({ saveRequest, savingError });
      if (error && !isLoaded) tellUnsaved();
    },
  });

  /** Something here hasn't reached the server yet. */
  const isUnsaved = () => record.isUnsaved() || (uploads > 0 && isSameUser());

  /** Tells the rest of the app once, when the editor has closed and all is sent. */
  const announce = () =>
    record.inTurn(async () => {
      if (!isStoredAnew || isLoaded || !isSameUser()) return;
      isStoredAnew = false;
      onStored();
    });

  const tellUnsaved = () =>
    showToast({
      type: 'danger',
      title: 'Анкета репетитора',
      message: `${savingError} Нажмите, чтобы повторить.`,
      key: UNSAVED_TOAST,
      onPress: () => {
        deleteToast(UNSAVED_TOAST);
        record.retry();
        announce();
      },
    });

  const load = createLoad({
    call: () => Promise.all([getEnumsMW(), record.read()]),
    tell: (teacherInfoRequest, error) => setState({ teacherInfoRequest, loadingError: !!error }),
    take: ([{ russianLevels }, info]) => {
      // The editor offers the same repetition now.
      deleteToast(UNSAVED_TOAST);
      isLoaded = true;
      wasLoaded = true;
      show({ allRussianLevels: russianLevels, savingError, saveRequest: isSaving, uploadRequest: uploads > 0 });
      record.take(info);
    },
    renewed: true,
  });

  /** The verdict depends on it, too. */
  const readAnew = () => quietly(record.read).then(record.take, (error) => emit(AppEvents.LOG_ERROR, error));

  const upload = async <Reply>(call: () => Promise<Reply>, toEdit: (reply: Reply) => Edit) => {
    const reply = await call();
    if (!isSameUser()) return;
    isStoredAnew = true;
    record.note(ofTeacher(toEdit(reply)));
  };

  const finishUpload = async (uploading: Promise<void>) => {
    uploads += 1;
    show({ uploadRequest: true });
    try {
      await uploading;
    } finally {
      uploads -= 1;
      show({ uploadRequest: uploads > 0 });
    }
    // A save under way brings the verdict on the profile as it was before.
    announce().then(() => {
      if (isLoaded) readAnew();
    });
  };

  const reset = () => {
    load.cancel();
    isLoaded = false;
    setState(profileInitialState);
    onClose();
    record.retry();
    announce();
  };

  return {
    isLoaded: () => isLoaded,
    isUnsaved,

    /** Loads the profile; the returned function forgets it. */
    initialize: () => {
      load();
      return byNewest(reset);
    },
    retryLoading: load,
    /** For a press that depends on what the server has now. False where that can't be read, which is told. */
    readNow: async () => {
      try {
        record.take(await record.read());
        return true;
      } catch (error) {
        tellFailedPress(error, 'Ошибка при сохранении данных репетитора');
        return false;
      }
    },

    /**
     * Shows a change at once and saves it; the result settles when that has been tried. The last one may come from a screen
     * that closes with the editor.
     */
    change: async (edit: Edit) => {
      if (!wasLoaded || !isSameUser()) return;
      await record.change(ofTeacher(edit));
      if (!isLoaded) announce();
    },
    entries,
    /** After a failure. */
    retrySaving: record.retry,

    /** Waits for no save, nor they for it: no save changes the photo. */
    uploadPhoto: <Reply>(call: () => Promise<Reply>, toEdit: (reply: Reply) => Edit) =>
      finishUpload(upload(call, toEdit)),
    /** The server adds a document to the profile by itself; a save under way that doesn't know of it would take it away. */
    uploadCertificate: <Reply>(call: () => Promise<Reply>, toCertificate: (reply: Reply) => Draft<Certificate>) =>
      finishUpload(
        record.inTurn(() =>
          upload(call, (reply) => {
            const add = entries.put('certificates', toCertificate(reply));
            return (teacher) => {
              const changed = add(teacher);
              entries.noteSent(changed);
              entries.noteStored(changed);
              return changed;
            };
          }),
        ),
      ),
  };
};

export type Profile = ReturnType<typeof createProfile>;
