import { editLessonCourseMW, getLessonCourseFullMW, type LessonCourseFull } from '../../../api';
import { emit, TeacherLessonCoursesEvents } from '../../../app/events';
import { createSharedRecord } from '../../../app/sharedRecord';
import type { SetState } from '../../../app/store';
import { joinTexts } from '../../../app/utils';
import { tellFailedPress, tellRefusal } from '../../../services';
import type { CourseRecords } from './records';
import type { GetProfile, PupilProfileState } from './state';

type Texts = Pick<PupilProfileState, 'draftPupilName' | 'draftNotes'>;
type Stored = { teacherComments: string; teacherNotes: string };

/** After the last keystroke. */
const SAVE_DELAY = 3000;

const SAVE_FAILURE = 'Произошла ошибка при сохранении данных ученика';

class Refusal extends Error {}

const toStored = ({ teacherComments, teacherNotes }: LessonCourseFull): Stored => ({
  teacherComments: teacherComments ?? '',
  teacherNotes: teacherNotes ?? '',
});

/**
 * The teacher's private name and note for a pupil, which save themselves. What was added to the note elsewhere stays. What
 * the server hasn't taken is kept by its course, also when another pupil is shown, and goes with the next save.
 */
export const createNotes = (getState: GetProfile, setState: SetState<PupilProfileState>, records: CourseRecords) => {
  /** What has been typed since the last save, and the note as that began with it. */
  const typed = new Map<number, Partial<Texts> & { before: string }>();
  const shared = new Map<number, ReturnType<typeof createSharedRecord<Stored>>>();
  /** All that has stood in the field of a note since everything was saved. */
  const versions = new Map<number, readonly string[]>();
  let timer: ReturnType<typeof setTimeout> | undefined;

  /** What the fields show for a course. */
  const getTexts = (course: LessonCourseFull): Texts => {
    const stored = toStored(course);
    const { teacherComments, teacherNotes } = shared.get(course.id)?.withEdits(stored) ?? stored;
    const { draftPupilName = teacherComments || course.studentName, draftNotes = teacherNotes } =
      typed.get(course.id) ?? {};
    return { draftPupilName, draftNotes };
  };

  const share = (course: LessonCourseFull) => {
    const { id } = course;
    const record = createSharedRecord<Stored>({
      read: async () => toStored(await getLessonCourseFullMW({ lessonCourseId: id })),
      write: async (texts, before) => {
        const changes = {
          ...(texts.teacherComments !== before.teacherComments && { teacherComments: texts.teacherComments }),
          ...(texts.teacherNotes !== before.teacherNotes && { teacherNotes: texts.teacherNotes }),
        };
        const { success, errorMessage } = await editLessonCourseMW({ lessonCourse: { id, ...changes } });
        if (!success) throw new Refusal(errorMessage);
        emit(
          TeacherLessonCoursesEvents.CHANGE_LESSON_COURSE,
          // The note may have been stored before, though its answer got lost.
          records.change(course, () => ({ ...changes, teacherNotes: texts.teacherNotes })),
        );
        return texts;
      },
      show: ({ teacherNotes }) => {
        if (records.isShown(id) && !typed.has(id)) setState({ draftNotes: teacherNotes });
      },
      tell: (_saving, error) => {
        if (!(error instanceof Refusal)) return error && tellFailedPress(error, SAVE_FAILURE);
        tellRefusal(error.message, 'Ошибка');
        // Nobody can mend the text of a closed profile.
        if (!records.isShown(id)) shared.delete(id);
      },
    });
    shared.set(id, record);
    versions.delete(id);
    record.take(toStored(course));
  };

  const save = () => {
    clearTimeout(timer);
    for (const record of shared.values()) record.retry();
    for (const [id, { before, draftPupilName, draftNotes }] of typed) {
      typed.delete(id);
      versions.set(id, [...(versions.get(id) ?? []), before, draftNotes ?? before]);
      shared.get(id)?.change(({ teacherComments, teacherNotes }) => ({
        teacherComments: draftPupilName ?? teacherComments,
        teacherNotes: joinTexts(versions.get(id) ?? [], teacherNotes),
      }));
    }
  };

  const type = (texts: Partial<Texts>) => {
    const { lessonCourse: course, draftNotes } = getState();
    setState(texts);
    if (!course) return;
    const draft = typed.get(course.id);
    const before = draft?.draftNotes === undefined ? draftNotes : draft.before;
    typed.set(course.id, { ...draft, ...texts, before });
    if (!draft && !shared.get(course.id)?.isUnsaved()) share(course);
    clearTimeout(timer);
    timer = setTimeout(save, SAVE_DELAY);
  };

  return {
    /** Sends at once what still waits, and again what failed. */
    save,
    isUnsaved: () => typed.size > 0 || [...shared.values()].some(({ isUnsaved }) => isUnsaved()),
    /** A course read before that would still have the old texts. */
    waitForSave: (id: number) => shared.get(id)?.inTurn(async () => {}),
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
