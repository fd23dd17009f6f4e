import { editLessonCourseMW, getLessonCourseFullMW, type LessonCourseFull } from '../../../api';
import { emit, TeacherLessonCoursesEvents } from '../../../app/events';
import { watchUser } from '../../../app/latest';
import { unlessLeaving } from '../../../app/sharedRecord';
import type { SetState } from '../../../app/store';
import { joinTexts } from '../../../app/utils';
import { tellFailedPress, tellRefusal } from '../../../services';
import type { CourseRecords } from './records';
import type { GetProfile, PupilProfileState } from './state';

type Texts = Pick<PupilProfileState, 'draftPupilName' | 'draftNotes'>;
type Draft = {
  course: LessonCourseFull;
  typed: Partial<Texts>;
  /** The note as the typing began with it. */
  before: string;
};

/** After the last keystroke. */
const SAVE_DELAY = 3000;

const SAVE_FAILURE = 'Произошла ошибка при сохранении данных ученика';

/**
 * The teacher's private name and note for a pupil, which save themselves, each for itself: the other one may have been
 * written elsewhere. So may the note: what was added to it there stays. What the server hasn't taken is kept by its course,
 * also when another pupil is shown, and goes with the next save.
 */
export const createNotes = (getState: GetProfile, setState: SetState<PupilProfileState>, records: CourseRecords) => {
  const unsaved = new Map<number, Draft>();
  const saving = new Map<number, Promise<void>>();
  const isSameUser = watchUser();
  let timer: ReturnType<typeof setTimeout> | undefined;

  /** What the fields show for a course. */
  const getTexts = ({ id, teacherComments, studentName, teacherNotes }: LessonCourseFull): Texts => ({
    draftPupilName: teacherComments || studentName,
    draftNotes: teacherNotes || '',
    ...unsaved.get(id)?.typed,
  });

  const joinNote = async ({ course, before }: Draft, typed: string) => {
    const reading = getLessonCourseFullMW({ lessonCourseId: course.id });
    const { teacherNotes } = await unlessLeaving(reading, records.getNewest(course));
    return joinTexts(before, typed, teacherNotes ?? '');
  };

  const send = async (id: number) => {
    const draft = unsaved.get(id);
    if (!draft) return;
    const { draftPupilName, draftNotes } = draft.typed;
    try {
      const changes = {
        ...(draftPupilName !== undefined && { teacherComments: draftPupilName }),
        ...(draftNotes !== undefined && { teacherNotes: await joinNote(draft, draftNotes) }),
      };
      if (!isSameUser()) return;
      const { success, errorMessage } = await editLessonCourseMW({ lessonCourse: { id, ...changes } });
      if (!success) {
        tellRefusal(errorMessage, 'Ошибка');
        // Nobody can mend the text of a closed profile.
        if (!records.isShown(id)) unsaved.delete(id);
        return;
      }
      const newest = unsaved.get(id);
      if (newest === draft) unsaved.delete(id);
      else if (newest && draftNotes !== undefined) unsaved.set(id, { ...newest, before: draftNotes });
      const changed = records.change(draft.course, () => changes);
      if (records.isShown(id) && !unsaved.has(id)) setState({ draftNotes: changed.teacherNotes ?? '' });
      emit(TeacherLessonCoursesEvents.CHANGE_LESSON_COURSE, changed);
    } catch (error) {
      tellFailedPress(error, SAVE_FAILURE);
    }
  };

  /** One after the other, so that the older text never arrives last. */
  const save = () => {
    clearTimeout(timer);
    for (const id of unsaved.keys())
      saving.set(
        id,
        Promise.resolve(saving.get(id)).then(() => send(id)),
      );
  };

  const type = (texts: Partial<Texts>) => {
    const { lessonCourse: course, draftNotes } = getState();
    setState(texts);
    if (!course) return;
    const draft = unsaved.get(course.id);
    const before = draft?.typed.draftNotes === undefined ? draftNotes : draft.before;
    unsaved.set(course.id, { course, typed: { ...draft?.typed, ...texts }, before });
    clearTimeout(timer);
    timer = setTimeout(save, SAVE_DELAY);
  };

  return {
    /** Sends at once what still waits, and again what failed. */
    save,
    isUnsaved: () => unsaved.size > 0,
    /** A course read before that would still have the old texts. */
    waitForSave: (id: number) => saving.get(id),
    getTexts,
    /** What the fields are to show in place of what they do: the texts that were written elsewhere since `held` was read. */
    getNews: (held: LessonCourseFull, read: LessonCourseFull): Partial<Texts> => {
      const [shown, { draftPupilName, draftNotes }] = [getTexts(held), getTexts(read)];
      return {
        ...(draftPupilName !== shown.draftPupilName && { draftPupilName }),
        ...(draftNotes !== shown.draftNotes && { draftNotes }),
      };
    },

    setDraftPupilName: (draftPupilName: string) => type({ draftPupilName }),
    setDraftNotes: (draftNotes: string) => type({ draftNotes }),
  };
};

export type Notes = ReturnType<typeof createNotes>;
