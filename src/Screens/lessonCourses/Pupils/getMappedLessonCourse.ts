/*
 * Replaces raw fields of a course with texts, which works because they follow the spread. The
 * teacher's own comment goes before the pupil's name. Missing lesson dates become undefined, so
 * that the card can choose its own words for them.
 */
import type { Dayjs } from 'dayjs';
import type { LessonCourse } from '../../../api';
import { getLessonMomentText, readDay } from '../../../app/utils';
import { toInternationalPhone } from '../../../ui';

/** A course with what its card writes. */
export const getMappedLessonCourse = (course: LessonCourse, now: Dayjs) => ({
  ...course,
  studentName: course.teacherComments || course.studentName || '',
  studentPhone: toInternationalPhone(String(course.studentPhone ?? '')),
  nextLessonDate: course.nextLessonDate ? getLessonMomentText(course.nextLessonDate, now) : undefined,
  lastLessonDate: course.lastLessonDate ? getLessonMomentText(course.lastLessonDate, now) : undefined,
  suspendTillDate: course.suspendTillDate ? readDay(course.suspendTillDate).format('LL') : '',
});

export type MappedLessonCourse = ReturnType<typeof getMappedLessonCourse>;
