/*
 * Pins the texts that an order's list shows of a teacher: tags, price, home and travel time. Each
 * table starts from the sample teacher and changes only what a row is about. The last test feeds
 * one damaged record to all three functions and expects empty results instead of an exception.
 */
import { expect, it, vi } from 'vitest';
import type { TeacherFull } from '../../api/records/teacherSearch';
import { AwayConditions, LessonPlace, TeacherStatus } from '../../enums';
import {
  getPriceTextFromOrderRelatedTeacher,
  getTagsFromTeacherShort,
  getTeachingPlaceAndAwayConditionsTimeTextsFromOrderRelatedTeacher,
} from './relatedTeacher';
import { teacher, teachingSubject } from './sampleTeacher';

/**
 * Every exam has the same name, so the tags can only come from the ids.
 */
const exam = (id: number) => teachingSubject({ additions: [{ id, name: 'экзамен' }] });
/**
 * Zeros keep the tags of experience and reviews out of the rows that are about something else.
 */
const newcomer = { experience: 0, reviewCount: 0, statusName: '' };

// The first row repeats an exam and still expects one tag for it. The sample teacher belongs to
// area 1, so only the view from area 2 adds the online tag.
it.each<[fields: Partial<TeacherFull> & { status?: TeacherStatus }, userAreaId: number | null, tags: string[]]>([
  [{ teachingSubjects: [exam(2), exam(1), exam(1)], ...newcomer }, 1, ['ЕГЭ', 'ОГЭ']],
  [{}, 2, ['Преподаватель вуза', 'Только онлайн', 'Стаж 12 лет', '21 отзыв']],
  [{ ...newcomer, experience: 3 }, 1, ['Стаж 3 года']],
  [{ ...newcomer, experience: 1 }, null, ['Стаж 1 год']],
  [{ ...newcomer, status: TeacherStatus.SCHOOL_TEACHER }, 1, ['Школьный учитель']],
  [{ ...newcomer, statusName: 'Частный', status: TeacherStatus.SELF_EMPLOYED_TEACHER }, 1, []],
])('tags a teacher with %o, seen from area %s, with %j', (fields, userAreaId, tags) => {
  expect(getTagsFromTeacherShort({ teacherShort: { ...teacher(fields), status: fields.status }, userAreaId })).toEqual(
    tags,
  );
});

const everywhere = { isHomeLessons: true, isExternalLessons: true, isRemoteLessons: true };

// With all three kinds of lessons on offer, a lesson at the teacher's costs 2000, the price at the
// pupil's; 1500 appears only once he stops travelling. An online price of 0 gives no text.
it.each<[place: LessonPlace, fields: Partial<TeacherFull>, text: string | null]>([
  [LessonPlace.REMOTE, everywhere, 'от 1000 ₽'],
  [LessonPlace.REMOTE, { ...everywhere, isRemoteLessons: false }, null],
  [LessonPlace.AT_PUPIL_REMOTE, { ...everywhere, isRemoteLessons: false }, 'от 2000 ₽'],
  [LessonPlace.AT_TEACHER, everywhere, 'от 2000 ₽'],
  [LessonPlace.AT_PUPIL, { ...everywhere, isExternalLessons: false }, 'от 1500 ₽'],
  [LessonPlace.NOT_SET, everywhere, null],
  [LessonPlace.REMOTE, { ...everywhere, teachingSubjects: [teachingSubject({ priceRemote: 0 })] }, null],
  [LessonPlace.REMOTE, { ...everywhere, teachingSubjects: [] }, null],
])('prices lessons at place %s with %o as %s', (lessonPlace, fields, text) => {
  const orderRelatedTeacher = teacher(fields);
  expect(getPriceTextFromOrderRelatedTeacher({ orderRelatedTeacher, lessonPlace, subjectId: 8 })).toBe(text);
});

const [sokol] = teacher().teachingPlaces;
/**
 * Химки stands first and has no station, so a row shows whether the place was matched or merely
 * the first one.
 */
const places = sokol && [
  { ...sokol, districtName: 'г. Химки', metro: null, awayConditions: AwayConditions.ANY_AREA },
  sokol,
];

// District 12 finds the second place by its station; 99 and null match nothing and fall back to
// Химки, whose `ANY_AREA` gives no travel text.
it.each([
  [12, LessonPlace.AT_PUPIL_REMOTE, 'Живет: м. Сокол', 'Готов выезжать: 30 минут от м. Сокол'],
  [99, LessonPlace.AT_PUPIL, 'Живет: г. Химки', null],
  [null, LessonPlace.AT_PUPIL, 'Живет: г. Химки', null],
  [12, LessonPlace.REMOTE, null, null],
])(
  'tells for district %s and place %s: %s, %s',
  (districtId, lessonPlace, teachingPlaceText, awayConditionsTimeText) => {
    const orderRelatedTeacher = teacher({ teachingPlaces: places });
    expect(
      getTeachingPlaceAndAwayConditionsTimeTextsFromOrderRelatedTeacher({
        orderRelatedTeacher,
        districtId,
        lessonPlace,
      }),
    ).toEqual({ teachingPlaceText, awayConditionsTimeText });
  },
);

it('tells nothing of a teacher whose record is damaged', () => {
  const consoleError = vi.spyOn(console, 'error').mockReturnValue();
  // The null list breaks the search for tags and for a price, and the null place breaks the search
  // for a station.
  const damaged = JSON.parse('{ "teachingSubjects": null, "teachingPlaces": [null] }');
  const order = { orderRelatedTeacher: damaged, lessonPlace: LessonPlace.AT_PUPIL, subjectId: 8 };

  expect(getTagsFromTeacherShort({ teacherShort: damaged })).toEqual([]);
  expect(getPriceTextFromOrderRelatedTeacher(order)).toBeNull();
  expect(getTeachingPlaceAndAwayConditionsTimeTextsFromOrderRelatedTeacher(order)).toEqual({
    teachingPlaceText: null,
    awayConditionsTimeText: null,
  });
  consoleError.mockRestore();
});
