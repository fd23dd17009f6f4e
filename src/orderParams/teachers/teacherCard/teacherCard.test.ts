/*
 * Checks how a teacher record becomes the data of a card, first as a whole and then text by text.
 * The whole-card tests use toEqual, so a new field with a value fails them until it is named here.
 * The full card and the catalogue card both start from common and differ in what they add or set
 * to null. The later tables call the text functions directly with small inputs.
 */
import { afterEach, describe, expect, it, vi } from 'vitest';
import type { TeacherFull } from '../../../api/records/teacherSearch';
import { teacher, teachingSubject } from '../sampleTeacher';
import {
  getTeacherCardDataAppointingInformationText,
  getTeacherCardDataFromTeacher,
  getTeacherCardDataFromTeacherShort,
  getTeacherCardDataInformationText,
  getTeacherCardDataTags,
  getTeacherCardUserStatusText,
} from '.';

// Puts back the real clock that the visit test replaces and the console.error that the
// damaged-record test silences, so neither leaks into the next test.
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

const subjectCard = {
  id: 70,
  subjectId: 8,
  subjectName: 'Математика',
  categoriesString: '11 класс',
  pureComments: 'Готовлю к ЕГЭ',
  additions: null,
  divisions: null,
  price: 1500,
  priceRemote: 1000,
  priceExternal: 2000,
  comments: '<p>Готовлю к ЕГЭ</p>',
};

/**
 * Fields that the full and the catalogue card share for the sample teacher. The two texts are
 * null, which is what the text functions give without order data, availability or a last visit.
 */
const common = {
  orderData: null,
  isAvailable: false,
  teacherId: 31,
  information: '<p>О себе</p>',
  age: 41,
  userAreaId: 1,
  areaId: 1,
  areaName: 'Москва и Московская область',
  isHomeLessons: true,
  isRemoteLessons: true,
  isExternalLessons: false,
  firstName: 'Борис',
  patrName: 'Ильич',
  photoPath: '/photo.jpg',
  photoPathLarge: '/photo-large.jpg',
  photoPathSquare: '/photo-square.jpg',
  photoPathSquareLarge: null,
  presentationVimeoLink: null,
  lastVisited: null,
  starRating: 4.8,
  reviewCount: 21,
  lessonDuration: 60,
  statusName: 'Преподаватель вуза',
  experience: 12,
  appointingInformationText: null,
  sex: 1,
  userStatusText: null,
};

describe('the card of a teacher', () => {
  it('shows the whole profile', () => {
    expect(getTeacherCardDataFromTeacher({ teacher: teacher(), userAreaId: 1 }).teacherCardData).toEqual({
      ...common,
      cellPhone: '+79000000002',
      presentationVideoYoutubeId: 'abc',
      certificates: [{ id: 1, name: 'Диплом', imageUrl: '/diploma.jpg' }],
      educations: [
        { id: 2, isVerified: true, institutionName: 'МГТУ', institutionDivisionName: null, speciality: null },
      ],
      teachingPlaces: [
        {
          id: 3,
          stationsInRange: [
            { id: 4, name: 'Сокол', metroLineColor: '#0a0' },
            { id: 5, name: 'Щукино', metroLineColor: null },
          ],
          isLessonsConducted: true,
          awayConditions: 4,
          awayConditionsTime: 30,
          address: { city: 'Москва', street: 'Мира', number: '5', building: null, block: null },
        },
      ],
      lastName: 'Образцов',
      clientReviews: null,
      tags: ['Только онлайн', 'Стаж 12 лет', 'Преподаватель вуза', '21 отзыв'],
      teachingSubjects: [subjectCard],
      teachingSubjectAsFromOrder: null,
      pureCommentsFromTeachingSubjectAsFromOrder: null,
    });
  });

  // Subject 8 is the sample's only subject and is found by its subjectId, not by its id 70; 9
  // matches nothing. When it is found, its comments move to a field of the card and pureComments
  // is null inside the subject.
  it.each([
    [8, { teachingSubjectAsFromOrder: { ...subjectCard, pureComments: null }, comments: 'Готовлю к ЕГЭ' }],
    [9, { teachingSubjectAsFromOrder: null, comments: null }],
  ])(
    'of the catalogue shows the order’s subject %s only',
    (subjectIdFromOrder, { teachingSubjectAsFromOrder, comments }) => {
      const card = getTeacherCardDataFromTeacherShort({ teacherShort: teacher(), userAreaId: 1, subjectIdFromOrder });
      expect(card.teacherCardData).toEqual({
        ...common,
        cellPhone: null,
        presentationVideoYoutubeId: null,
        certificates: null,
        educations: null,
        teachingPlaces: null,
        lastName: null,
        clientReviews: null,
        tags: null,
        teachingSubjects: null,
        teachingSubjectAsFromOrder,
        pureCommentsFromTeachingSubjectAsFromOrder: comments,
      });
    },
  );

  // toMatchObject compares only the fields named in a row. An area without a name loses its id
  // too, and a teacher without subjects loses lesson duration, status and experience along with
  // the list.
  it.each<[Partial<TeacherFull>, object]>([
    [{ user: { phoneNumber: '+79000000031' } }, { cellPhone: '+79000000031' }],
    [{ area: { id: 1, name: '' } }, { areaId: null, areaName: null }],
    [{ teachingSubjects: [] }, { teachingSubjects: null, lessonDuration: null, statusName: null, experience: null }],
  ])('with %o holds %o', (fields, expected) => {
    expect(getTeacherCardDataFromTeacher({ teacher: teacher(fields) }).teacherCardData).toMatchObject(expected);
  });

  it('is missing as a whole when its record is damaged', () => {
    const consoleError = vi.spyOn(console, 'error').mockReturnValue();
    // JSON.parse returns any, which lets a record without its required fields pass as TeacherFull.
    const damaged: TeacherFull = JSON.parse('{ "id": 31, "teachingSubjects": [{ "id": 70 }] }');
    expect(getTeacherCardDataFromTeacher({ teacher: damaged })).toEqual({ teacherCardData: null });
    expect(consoleError).toHaveBeenCalled();
  });
});

it('tags a teacher once with each text', () => {
  const exam = { id: 2, name: 'ОГЭ (ГИА)' };
  const tagged = teacher({
    teachingSubjects: [
      teachingSubject({ additions: [exam], divisions: [{ id: 5, name: ' школьный курс' }] }),
      teachingSubject({ additions: [{ id: 1, name: 'ЕГЭ' }, exam] }),
    ],
    statusName: ' ШКОЛЬНЫЙ преподаватель ',
    experience: 0,
    reviewCount: 0,
  });
  // Area 2 is not the sample's area, which is 1, so the online tag is left out; zero experience
  // and zero reviews give no tags either. The exam occurs in both subjects but keeps one place,
  // its first.
  expect(getTeacherCardDataTags(tagged, 2)).toEqual(['ОГЭ', 'школьный курс', 'ЕГЭ', 'Школьный учитель']);
  expect(getTeacherCardDataTags({ ...tagged, teachingSubjects: [], statusName: 'частный Преподаватель' }, 2)).toEqual(
    [],
  );
});

// Square brackets turn into tags whatever they hold, "[12 лет]" included. An element that holds
// just a non-breaking space is removed in a single pass, so the div left empty by that stays.
it.each([
  ['[p]&nbsp;[/p]', ''],
  ['[b]Опыт[/b] [12 лет]', '<b>Опыт</b> <12 лет>'],
  ['[div][p]&nbsp;[/p][/div]', '<div></div>'],
  ['', null],
])('shows the text "%s" as "%s"', (information, shown) => {
  expect(getTeacherCardDataInformationText({ information })).toBe(shown);
});

it.each([
  [{ isPreviouslyAppointed: true }, false, 'Ваш телефон доступен репетитору'],
  [{ isRequested: true }, false, 'Телефон доступен сразу'],
  [null, true, 'Телефон доступен сразу'],
  [null, false, null],
])('tells of the phone with %o and available %s: %s', (orderData, teacherIsAvailable, text) => {
  expect(getTeacherCardDataAppointingInformationText({ orderData, teacherIsAvailable })).toBe(text);
});

// The clock stands at 12:00:00. A visit at 11:39:01 is 20 minutes and 59 seconds old and counts as
// 20, still online; one second earlier makes it 21. A visit at 12:05 gives a negative difference
// and counts as online too.
it.each([
  ['2026-03-15T11:39:01', 'Сейчас в сети'],
  ['2026-03-15T12:05:00', 'Сейчас в сети'],
  ['2026-03-15T11:39:00', 'Был(-а) в сети сегодня в 11:39'],
  ['2026-03-14T23:50:00', 'Был(-а) в сети 14.03.2026 в 23:50'],
  [null, null],
])('tells of a visit at %s: %s', (lastVisited, text) => {
  vi.setSystemTime(new Date('2026-03-15T12:00:00'));
  expect(getTeacherCardUserStatusText({ lastVisited })).toBe(text);
});
