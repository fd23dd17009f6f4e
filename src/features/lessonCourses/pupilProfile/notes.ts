import { editLessonCourseMW, type LessonCourseFull } from '../../../api';
import { emit, TeacherLessonCoursesEvents } from '../../../app/events';
import type { SetState } from '../../../app/store';
import { tellFailedPress, tellRefusal } from '../../../services';
import type { CourseRecords } from './records';
import type { GetProfile, PupilProfileState } from './state';

type Texts = Pick<PupilProfileState, 'draftPupilName' | 'draftNotes'>;

/** After the last keystroke. */
const SAVE_DELAY = 3000;

/**
 * The teacher's private name and note for a pupil, which save themselves, each for itself: the other one may have been
 * written elsewhere. What the server hasn't taken is kept by its course, also when another pupil is shown, and goes with
 * the next save.
 */
export const createNotes = (getState: GetProfile, setState: SetState<PupilProfileState>, records: CourseRecords) => {
  const unsaved = new Map<number, { course: LessonCourseFull; typed: Partial<Texts> }>();
  const saving = new Map<number, Promise<void>>();
  let timer: ReturnType<typeof setTimeout> | undefined;

  /** What the fields show for a course. */
  const getTexts = ({ id, teacherComments, studentName, teacherNotes }: LessonCourseFull): Texts => ({
    draftPupilName: teacherComments || studentName,
    draftNotes: teacherNotes || '',
    ...unsaved.get(id)?.typed,
  });

  const send = async (id: number) => {
    const draft = unsaved.get(id);
    if (!draft) return;
    const { draftPupilName, draftNotes } = draft.typed;
    const changes = {
      ...(draftPupilName !== undefined && { teacherComments: draftPupilName }),
      ...(draftNotes !== undefined && { teacherNotes: draftNotes }),
    };
    try {
      const { success, errorMessage } = await editLessonCourseMW({ lessonCourse: { id, ...changes } });
      if (!success) {
        tellRefusal(errorMessage, 'Ошибка');
        // Nobody can mend the text of a closed profile.
        if (!records.isShown(id)) unsaved.delete(id);
        return;
      }
      if (unsaved.get(id) === draft) unsaved.delete(id);
      emit(
        TeacherLessonCoursesEvents.CHANGE_LESSON_COURSE,
        records.change(draft.course, () => changes),
      );
    } catch (error) {
      tellFailedPress(error);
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
    setState(texts);
    const { lessonCourse: course } = getState();
    if (!course) return;
    unsaved.set(course.id, { course, typed: { ...unsaved.get(course.id)?.typed, ...texts } });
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
