import type { LessonCourse } from '../../../api';
import { getLessonMomentText, readDay } from '../../../app/utils';
import { toInternationalPhone } from '../../../ui';

/** A course with what its card writes. */
export const getMappedLessonCourse = (course: LessonCourse) => ({
  ...course,
  studentName: course.teacherComments || course.studentName || '',
  studentPhone: toInternationalPhone(String(course.studentPhone ?? '')),
  nextLessonDate: course.nextLessonDate ? getLessonMomentText(course.nextLessonDate) : undefined,
  lastLessonDate: course.lastLessonDate ? getLessonMomentText(course.lastLessonDate) : undefined,
  suspendTillDate: course.suspendTillDate ? readDay(course.suspendTillDate).format('LL') : '',
});

export type MappedLessonCourse = ReturnType<typeof getMappedLessonCourse>;
