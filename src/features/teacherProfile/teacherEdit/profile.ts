import { type EditableTeacher, getEnumsMW, getTeacherEditInfoMW, saveTeacherInfoMW } from '../../../api';
import { AppEvents, emit } from '../../../app/events';
import { onlyNewest, watchSession } from '../../../app/latest';
import { createLoad } from '../../../app/load';
import { keepChanges } from '../../../app/utils';
import { deleteToast, quietly, showToast } from '../../../services';
import { type ProfileState, profileInitialState } from './profileState';

const UNSAVED_TOAST = 'unsavedProfile';

/** What the profile becomes with the reply to an upload. */
type TakeOver<Reply> = (reply: Reply, teacher: EditableTeacher) => EditableTeacher;

/** Only a refusal has a reason that the teacher can do something about. */
const toMessage = (error: unknown) => {
  const reason = error instanceof Error && typeof error.cause === 'string' ? error.cause : '';
  return `Последние изменения не сохранены. ${reason}`.trim();
};

type Handlers = {
  onClose: () => void;
  /** The server has all, and the editor has closed. */
  onStored: () => void;
  /** Follows with what is being edited. Gives false where that needs the profile as it was. */
  onReread: (before: EditableTeacher, now: EditableTeacher) => boolean;
};

/**
 * The profile, which every change sends whole. Saves go one after another, each with the profile as it then stands, so
 * that an older one never arrives last. What the server hasn't taken is kept when the editor closes, and is there when it
 * opens again.
 */
export const createProfile = (
  getState: () => ProfileState,
  setState: (changes: Partial<ProfileState>) => void,
  { onClose, onStored, onReread }: Handlers,
) => {
  const byNewest = onlyNewest();
  let isSameUser = watchSession();
  let teacher: EditableTeacher | undefined;
  /** The same as the server last had it. */
  let stored: EditableTeacher | undefined;
  let lastJob: Promise<unknown> = Promise.resolve();
  let waitingSave: Promise<void> | undefined;
  let isSaving = false;
  let uploads = 0;
  let savingError = '';
  let isStoredAnew = false;

  const isLoaded = () => getState().teacher !== undefined;
  /** Changes nothing while the editor is closed or loading. */
  const show = (changes: Partial<ProfileState>) => isLoaded() && setState(changes);
  const showSaving = (saveRequest: boolean) => {
    isSaving = saveRequest;
    show({ saveRequest });
  };
  /** Something here hasn't reached the server yet. */
  const isUnsaved = () => isSameUser() && (isSaving || uploads > 0 || savingError !== '');

  const inTurn = (job: () => Promise<void>) => {
    const done = lastJob.then(job);
    lastJob = done.catch(() => {});
    return done;
  };

  /** Tells the rest of the app once, when the editor has closed and all is sent. */
  const announce = () =>
    inTurn(async () => {
      if (!isStoredAnew || isLoaded() || !isSameUser()) return;
      isStoredAnew = false;
      onStored();
    });

  const send = async () => {
    const sent = teacher;
    if (!sent || !isSameUser()) return;
    try {
      const { success, result, errorMessage } = await saveTeacherInfoMW(sent);
      if (!success) throw new Error('Ошибка при сохранении данных репетитора', { cause: errorMessage });
      stored = sent;
      savingError = '';
      isStoredAnew = true;
      show({ ...result, savingError });
    } catch (error) {
      emit(AppEvents.LOG_ERROR, error);
      if (!isSameUser()) return;
      savingError = toMessage(error);
      if (isLoaded()) setState({ savingError });
      else tellUnsaved();
    }
  };

  const save = () => {
    waitingSave ??= inTurn(async () => {
      waitingSave = undefined;
      await send();
      showSaving(waitingSave !== undefined);
    });
    showSaving(true);
    return waitingSave;
  };

  const tellUnsaved = () =>
    showToast({
      type: 'danger',
      title: 'Анкета репетитора',
      message: `${savingError} Нажмите, чтобы повторить.`,
      key: UNSAVED_TOAST,
      onPress: () => {
        deleteToast(UNSAVED_TOAST);
        save();
        announce();
      },
    });

  const readVerdict = () =>
    inTurn(async () => {
      // The reply to a save has the verdict, too.
      if (waitingSave || !isLoaded()) return;
      try {
        const { validationResult, changesState } = await getTeacherEditInfoMW();
        show({ validationResult, changesState });
      } catch (error) {
        emit(AppEvents.LOG_ERROR, error);
      }
    });

  /**
   * After a while away: somebody may have changed the profile in another tab or on another device, and the next save would
   * take that back. What hasn't reached the server from here stays.
   */
  const reread = () =>
    inTurn(async () => {
      const before = stored;
      if (!before || !isLoaded()) return;
      try {
        const info = await quietly(getTeacherEditInfoMW);
        if (!teacher || !isLoaded() || !isSameUser()) return;
        const renewed = keepChanges(info.teacher, before, teacher);
        if (!onReread(teacher, renewed)) return;
        stored = info.teacher;
        teacher = renewed;
        show({ ...info, teacher });
      } catch (error) {
        emit(AppEvents.LOG_ERROR, error);
      }
    });

  const upload = async <Reply>(call: () => Promise<Reply>, takeOver: TakeOver<Reply>) => {
    if (!teacher || !isSameUser()) return;
    const reply = await call();
    isStoredAnew = true;
    const isAllStored = teacher === stored;
    teacher = takeOver(reply, teacher);
    if (isAllStored) stored = teacher;
    show({ teacher });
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
    readVerdict();
    announce();
  };

  const load = createLoad({
    call: async () => {
      const isNewerHere = isUnsaved();
      const [{ russianLevels }, info] = await Promise.all([getEnumsMW(), getTeacherEditInfoMW()]);
      return { ...info, allRussianLevels: russianLevels, isNewerHere };
    },
    tell: (teacherInfoRequest, error) => setState({ teacherInfoRequest, loadingError: !!error }),
    take: ({ teacher: loaded, isNewerHere, ...info }) => {
      // The editor offers the same repetition now.
      deleteToast(UNSAVED_TOAST);
      if (!isNewerHere) {
        teacher = loaded;
        stored = loaded;
      }
      setState({ ...info, teacher, savingError, saveRequest: isSaving, uploadRequest: uploads > 0 });
      if (isNewerHere) readVerdict();
    },
  });

  const reset = () => {
    load.cancel();
    setState(profileInitialState);
    onClose();
    if (savingError) save();
    announce();
  };

  return {
    isLoaded,
    isUnsaved,

    /** Loads the profile; the returned function forgets it. */
    initialize: () => {
      isSameUser = watchSession();
      load();
      return byNewest(reset);
    },
    retryLoading: load,
    reread,

    /** Takes a change over at once and sends the whole profile; the result settles when that has been tried. */
    change: async (edit: (teacher: EditableTeacher) => EditableTeacher) => {
      if (!teacher || !isLoaded()) return;
      teacher = edit(teacher);
      setState({ teacher });
      await save();
    },
    /** After a failure. */
    retrySaving: () => {
      if (savingError && !waitingSave) save();
    },

    /** Waits for no save, nor they for it: no save changes the photo. */
    uploadPhoto: <Reply>(call: () => Promise<Reply>, takeOver: TakeOver<Reply>) => finishUpload(upload(call, takeOver)),
    /** The server adds a document to the profile by itself; a save that doesn't know of it would take it away again. */
    uploadCertificate: <Reply>(call: () => Promise<Reply>, takeOver: TakeOver<Reply>) =>
      finishUpload(inTurn(() => upload(call, takeOver))),
  };
};

export type Profile = ReturnType<typeof createProfile>;
