import {
  createLessonCourseMW,
  getLessonCoursesMW,
  getTeacherTeachingSubjectsMW,
  type LessonCourse,
  type NewLessonCourse,
} from '../../../api';
import { emit, TeacherLessonCoursesEvents } from '../../../app/events';
import { createLatest, onlyNewest } from '../../../app/latest';
import { createLoad } from '../../../app/load';
import type { SetState } from '../../../app/store';
import { CacheExpirationTime, tellFailedPress, tellRefusal } from '../../../services';
import type { PhoneInputValue } from '../../../ui';
import { createOnce } from '../../createOnce';
import { getNewLessonCourseValidity } from './courses';
import { type TeacherLessonCoursesState, teacherLessonCoursesInitialState } from './state';

/** Among the pupils: a new one with all that was entered. Another may have his number for long. */
const findCreated = async (pupil: NewLessonCourse, known: readonly LessonCourse[]) => {
  const { firstName, lastName, phoneNumber, subjectId } = pupil;
  const courses = await getLessonCoursesMW({ isActive: true });
  return courses.find(
    ({ id, studentName, studentPhone, subject }) =>
      known.every((course) => course.id !== id) &&
      subject.id === subjectId &&
      // The server may leave out the "+".
      String(studentPhone).replace('+', '') === phoneNumber.replace('+', '') &&
      [firstName, lastName].every((name) => studentName.includes(name)),
  );
};

type Field = keyof NewLessonCourse;

/** The form by which the teacher adds a pupil. What is typed stays until the pupil is there. */
export const createNewLessonCourseControls = (
  getState: () => TeacherLessonCoursesState,
  setState: SetState<TeacherLessonCoursesState>,
  showCreated: (course: LessonCourse) => void,
) => {
  const visits = createLatest();
  const byNewest = onlyNewest();
  const createPupil = createOnce<readonly LessonCourse[]>();
  let isOpen = visits.start();

  const fill = (field: Field, value: string | number) => {
    const { newLessonCourse, newLessonCourseValidity } = getState();
    setState({
      newLessonCourse: { ...newLessonCourse, [field]: value },
      newLessonCourseValidity: { ...newLessonCourseValidity, [field]: '' },
    });
  };

  /** Until he has some, the teacher may be on his way to name them in his profile. */
  let hasSubjects = false;
  const loadTeachingSubjects = createLoad({
    call: () =>
      getTeacherTeachingSubjectsMW({
        cacheParams: { expiresIn: CacheExpirationTime.Session, updateCache: !hasSubjects },
      }),
    tell: (loading, error) =>
      setState({
        // Those of an earlier visit serve until the answer comes.
        loadingTeachingSubjects: loading && !getState().teachingSubjects.length,
        errorLoadingTeachingSubjects: !!error,
      }),
    take: (teachingSubjects) => {
      hasSubjects = teachingSubjects.length > 0;
      setState({ teachingSubjects });
      const [first, second] = teachingSubjects;
      const { newLessonCourse } = getState();
      const isChosen = !first || second || newLessonCourse.subjectId === first.subject.id;
      if (!isChosen) setState({ newLessonCourse: { ...newLessonCourse, subjectId: first.subject.id } });
    },
  });

  /** The form is emptied, unless another pupil has been typed into it meanwhile. */
  const forget = (pupil: NewLessonCourse, isSameVisit: boolean) => {
    const { newLessonCourse, newLessonCourseValidity } = teacherLessonCoursesInitialState;
    if (isSameVisit || getState().newLessonCourse === pupil) setState({ newLessonCourse, newLessonCourseValidity });
  };

  return {
    /** Opens the form as it was left; the returned clean-up notes that it has closed. */
    initializeNewLessonCourse: () => {
      isOpen = visits.start();
      loadTeachingSubjects();
      return byNewest(visits.cancel);
    },
    loadTeachingSubjects,

    setNewLessonCourseFirstName: (firstName: string) => fill('firstName', firstName),
    setNewLessonCourseLastName: (lastName: string) => fill('lastName', lastName),
    setNewLessonCoursePhone: (phone?: PhoneInputValue | null) => fill('phoneNumber', phone?.phoneNumber ?? ''),
    setNewLessonCourseSubjectId: (subjectId: number) => fill('subjectId', subjectId),

    checkNewLessonCourseValidity: ({ onValid }: { onValid: (pupil: NewLessonCourse) => void }) => {
      const newLessonCourseValidity = getNewLessonCourseValidity(getState());
      if (newLessonCourseValidity.invalid) setState({ newLessonCourseValidity });
      else onValid(getState().newLessonCourse);
    },

    /** Tells whether it worked and the form that it was sent from is still the open one, which can then close. */
    createNewLessonCourse: async (typed: NewLessonCourse) => {
      if (getState().loadingCreateNewLessonCourse) return false;
      const isStillOpen = isOpen;
      // Phones' keyboards end a name with a blank.
      const pupil = { ...typed, firstName: typed.firstName.trim(), lastName: typed.lastName.trim() };
      const { allLessonCourses } = getState();
      setState({ loadingCreateNewLessonCourse: true, errorLoadingCreateNewLessonCourse: false });
      const end = (failed: boolean) =>
        setState({ loadingCreateNewLessonCourse: false, errorLoadingCreateNewLessonCourse: failed });
      try {
        const { success, result, errorMessage } = await createPupil({
          deed: JSON.stringify(pupil),
          known: allLessonCourses,
          call: () => createLessonCourseMW(pupil),
          find: (known) => findCreated(pupil, known),
        });
        end(!success);
        if (!success || !result) {
          tellRefusal(errorMessage, 'Ошибка');
          return false;
        }
        forget(typed, isStillOpen());
        showCreated(result);
        emit(TeacherLessonCoursesEvents.CREATE_LESSON_COURSE, result);
        return isStillOpen();
      } catch (error) {
        end(true);
        tellFailedPress(error);
        return false;
      }
    },
  };
};
