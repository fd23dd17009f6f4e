import type { LessonCourse } from '../../../api';
import { getRelativeDateAndTimeString, readDay } from '../../../app/utils';
import { toInternationalPhone } from '../../../ui';

/** The date is a local moment, whatever zone it is written with. */
const getLessonTimeText = (moment: string | null) =>
  moment ? getRelativeDateAndTimeString(moment.replace(/Z$/, ''), { timeFormat: 'в H:mm' }) : undefined;

/** A course with what its card writes. */
export const getMappedLessonCourse = (course: LessonCourse) => ({
  ...course,
  studentName: course.teacherComments || course.studentName || '',
  studentPhone: toInternationalPhone(String(course.studentPhone ?? '')),
  nextLessonDate: getLessonTimeText(course.nextLessonDate),
  lastLessonDate: getLessonTimeText(course.lastLessonDate),
  suspendTillDate: course.suspendTillDate ? readDay(course.suspendTillDate).format('LL') : '',
});

export type MappedLessonCourse = ReturnType<typeof getMappedLessonCourse>;
