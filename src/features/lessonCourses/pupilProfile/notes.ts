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
 * The teacher's private name and note for a pupil, which save themselves. What the server hasn't taken is kept by its
 * course, also when another pupil is shown, and goes with the next save.
 */
export const createNotes = (getState: GetProfile, setState: SetState<PupilProfileState>, records: CourseRecords) => {
  const unsaved = new Map<number, { course: LessonCourseFull; texts: Texts }>();
  /** Courses whose last save failed. */
  const failed = new Set<number>();
  let timer: ReturnType<typeof setTimeout> | undefined;
  let saving = Promise.resolve();

  const send = async (id: number) => {
    const draft = unsaved.get(id);
    if (!draft) return;
    const { course, texts } = draft;
    const changes = { teacherComments: texts.draftPupilName, teacherNotes: texts.draftNotes };
    try {
      const { success, errorMessage } = await editLessonCourseMW({ lessonCourse: { id, ...changes } });
      if (!success) {
        failed.add(id);
        tellRefusal(errorMessage, 'Ошибка');
        // Nobody can mend the text of a closed profile.
        if (!records.isShown(id)) unsaved.delete(id);
        return;
      }
      failed.delete(id);
      if (unsaved.get(id) === draft) unsaved.delete(id);
      emit(
        TeacherLessonCoursesEvents.CHANGE_LESSON_COURSE,
        records.change(course, () => changes),
      );
    } catch (error) {
      failed.add(id);
      tellFailedPress(error);
    }
  };

  /** One after the other, so that the older text never arrives last. */
  const save = () => {
    clearTimeout(timer);
    for (const id of unsaved.keys()) saving = saving.then(() => send(id));
  };

  const type = (texts: Partial<Texts>) => {
    setState(texts);
    const { lessonCourse: course, draftPupilName, draftNotes } = getState();
    if (!course) return;
    unsaved.set(course.id, { course, texts: { draftPupilName, draftNotes } });
    clearTimeout(timer);
    timer = setTimeout(save, SAVE_DELAY);
  };

  return {
    /** Sends at once what still waits, and again what failed. */
    save,
    /** What only waits for its save is sent when the page closes. */
    isUnsaved: () => [...failed].some((id) => unsaved.has(id)),
    /** A course read before that would still have the old texts. */
    waitForSave: () => saving,
    /** What the fields show for a course. */
    getTexts: ({ id, teacherComments, studentName, teacherNotes }: LessonCourseFull): Texts =>
      unsaved.get(id)?.texts ?? { draftPupilName: teacherComments || studentName, draftNotes: teacherNotes || '' },

    setDraftPupilName: (draftPupilName: string) => type({ draftPupilName }),
    setDraftNotes: (draftNotes: string) => type({ draftNotes }),
  };
};

export type Notes = ReturnType<typeof createNotes>;
