import type { LessonCourse, NewLessonCourse } from '../../../api';
import { dayjs } from '../../../app/dates';
import { nameMatches } from '../../../app/names';
import type { NewLessonCourseValidity } from './state';

/** The teacher's own name for the pupil goes before the one that the pupil gave. */
export const getPupilName = ({ teacherComments, studentName }: Pick<LessonCourse, 'teacherComments' | 'studentName'>) =>
  teacherComments || studentName || '';

const compare = (one: LessonCourse, other: LessonCourse) => {
  const date = one.isActive ? 'nextLessonDate' : 'lastLessonDate';
  const [first, second] = [one[date], other[date]];
  if (first && second) return dayjs(first).diff(dayjs(second));
  if (first || second) return first ? 1 : -1;
  return other.id - one.id;
};

/** In place. Those without a lesson come first, the newest ahead; then by the next lesson, or the last one of finished courses. */
export const sortTeacherLessonCourses = (courses: LessonCourse[]) => courses.sort(compare);

export const getFilteredTeacherLessonCourses = (courses: readonly LessonCourse[], term: string) =>
  courses.filter((course) => nameMatches(getPupilName(course), term));

export const getNewLessonCourseValidity = ({
  newLessonCourse: { firstName, phoneNumber, subjectId },
}: {
  newLessonCourse: NewLessonCourse;
}): NewLessonCourseValidity => ({
  invalid: !firstName.trim() || !phoneNumber || !subjectId,
  firstName: firstName.trim() ? '' : 'Укажите имя',
  phoneNumber: phoneNumber ? '' : 'Укажите телефон',
  subjectId: subjectId ? '' : 'Выберите предмет',
});
