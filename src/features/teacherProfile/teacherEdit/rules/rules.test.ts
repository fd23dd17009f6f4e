import { describe, expect, it } from 'vitest';
import { AwayConditions, DistrictType, RussianLevel, TeacherStatus } from '../../../../enums';
import { editEducationInitialState } from '../education';
import { editStatusInitialState } from '../status';
import { editTeachingPlaceInitialState } from '../teachingPlace';
import {
  getAddressString,
  getEducationValidity,
  getMinId,
  getStatusValidity,
  getSubjectValidity,
  getTeachingPlaceValidity,
  getUpdatedList,
  toggleItemInList,
} from '.';

const withIds = (...ids: number[]) => ids.map((id) => ({ id, name: `№ ${id}` }));

/** The fields with a message. */
const told = ({ invalid, ...messages }: { invalid: boolean }) => {
  const fields = Object.entries(messages).filter(([, message]) => message);
  expect(invalid).toBe(fields.length > 0);
  return Object.fromEntries(fields);
};

describe('lists', () => {
  it.each([
    [[], -1],
    [[5, 7], -1],
    [[3, -1], -2],
    [[-4, 2], -5],
  ])('with the ids %j give a new entry the id %i', (ids, next) => {
    expect(getMinId({ items: withIds(...ids) })).toBe(next);
  });

  it('replace the entry with the same id, append one without, and ignore one that is gone', () => {
    const items = withIds(1, 2);
    const ids = (item: { id?: number; name: string }) =>
      getUpdatedList({ item, items }).map(({ id, name }) => [id, name]);
    expect(ids({ id: 2, name: 'new' })).toEqual([
      [1, '№ 1'],
      [2, 'new'],
    ]);
    expect(ids({ id: 0, name: 'new' })).toEqual([
      [1, '№ 1'],
      [2, '№ 2'],
      [-1, 'new'],
    ]);
    expect(ids({ id: 3, name: 'new' })).toEqual([
      [1, '№ 1'],
      [2, '№ 2'],
    ]);
  });

  it('toggle by the id', () => {
    const item = { id: 1, name: 'another name' };
    expect(toggleItemInList({ item, list: withIds(1, 2, 1) })).toEqual(withIds(2));
    expect(toggleItemInList({ item, list: withIds(2) })).toEqual([...withIds(2), item]);
  });
});

it.each([
  [{ city: 'Москва', street: 'Лесная улица', number: '5', building: '2' }, 'Москва, Лесная улица, д 5, стр 2'],
  [{ street: 'Лесная улица', number: '', block: null }, 'Лесная улица'],
  [undefined, ''],
])('writes the address %j', (fullAddress, text) => {
  expect(getAddressString({ fullAddress })).toBe(text);
});

describe('a subject', () => {
  const one = withIds(1);
  const subject = {
    subject: { id: 1, name: 'Математика', divisions: one, additions: [] },
    divisions: one,
    additions: [],
    categories: one,
    knowledgeLevels: [],
    categoriesString: '',
    comments: '',
    pureComments: '',
    price: 1000,
    priceExternal: 0,
    priceRemote: 0,
  };
  const conditions = {
    editedSubject: subject,
    minLessonPrice: 1000,
    minRemoteLessonPrice: 500,
    isHomeLessons: true,
    isExternalLessons: false,
    isRemoteLessons: false,
  };

  it('asks only for the prices of the formats that the teacher offers, each with its own minimum', () => {
    expect(told(getSubjectValidity(conditions))).toEqual({});
    const cheap = { ...subject, price: 999, priceRemote: 499 };
    expect(told(getSubjectValidity({ ...conditions, editedSubject: cheap, isRemoteLessons: true }))).toEqual({
      price: 'Вы указали слишком низкую стоимость занятий у себя. Минимальная стоимость: 1000 руб.',
      priceRemote: 'Вы указали слишком низкую стоимость дистанционных занятий. Минимальная стоимость: 500 руб.',
    });
    expect(told(getSubjectValidity({ ...conditions, isExternalLessons: true, minLessonPrice: 0 }))).toEqual({
      priceExternal: 'Стоимость занятий на выезде является обязательной к заполнению',
    });
  });

  it('that is a foreign language needs the levels', () => {
    const english = { ...subject, subject: { ...subject.subject, id: 2 }, divisions: [], categories: [] };
    expect(Object.keys(told(getSubjectValidity({ ...conditions, editedSubject: english })))).toEqual([
      'divisions',
      'knowledgeLevels',
      'categories',
    ]);
    expect(told(getSubjectValidity({ ...conditions, editedSubject: undefined }))).toEqual({
      subject: 'Выберите предмет',
    });
  });
});

it('an education needs a city, an institution, a speciality and a year, spaces being none', () => {
  const { editedEducation } = editEducationInitialState;
  const blank = { ...editedEducation, institutionName: ' ', speciality: ' ' };
  expect(Object.keys(told(getEducationValidity({ educationLocality: ' ', editedEducation: blank })))).toEqual([
    'locality',
    'institution',
    'speciality',
    'graduationYear',
  ]);
  const filled = { ...editedEducation, institutionName: 'Академия', speciality: 'Физика', graduationYear: 2001 };
  expect(told(getEducationValidity({ educationLocality: 'Рим', editedEducation: filled }))).toEqual({});
});

const city = { id: 1, name: 'Москва' };

it.each([
  [undefined, {}, ['teacherStatus']],
  [TeacherStatus.STUDENT, {}, ['statusRelevantDate']],
  [TeacherStatus.GRADUATE, { statusRelevantDate: '2027-06-01T00:00:00' }, []],
  [TeacherStatus.SCHOOL_TEACHER, {}, ['locality']],
  [TeacherStatus.COLLEGE_TEACHER, { locality: city }, ['statusInstitution']],
  [TeacherStatus.SELF_EMPLOYED_TEACHER, {}, []],
  [TeacherStatus.NATIVE_SPEAKER, {}, ['russianLevel', 'homeCountry']],
  [TeacherStatus.NATIVE_SPEAKER, { russianLevel: RussianLevel.None, homeCountry: city }, []],
])('the status %s with %j lacks %j', (id, fields, lacking) => {
  const teacherStatus = id === undefined ? id : { id, name: '' };
  const status = { ...editStatusInitialState.editedStatus, teacherStatus, ...fields };
  expect(Object.keys(told(getStatusValidity(status)))).toEqual(lacking);
});

describe('an address', () => {
  const { editedTeachingPlace: empty } = editTeachingPlaceInitialState;
  const metro = { id: 1, name: 'Сокол', type: DistrictType.MetroStation, metroLineColor: '', metroLineId: 1 };
  const filled = {
    ...empty,
    isDeparting: true,
    fullAddress: { ...empty.fullAddress, street: 'Лесная улица', number: '5' },
    stationsInRange: [{ id: -1, name: 'Сокол', station: metro, walkTime: 0, transportTime: null }],
    awayConditions: AwayConditions.ANY_AREA,
  };

  it.each([
    ['nothing filled in', empty, ['lessonsFormat', 'fullAddress', 'stationsInRange']],
    ['journeys only: the way from the metro does not matter', filled, []],
    ['pupils who come: it does', { ...filled, isLessonsConducted: true }, ['stationsInRange']],
    ['no terms of journeys', { ...filled, awayConditions: AwayConditions.NOT_SET }, ['awayConditions']],
    ['no time', { ...filled, awayConditions: AwayConditions.WITH_CONDITIONS }, ['awayConditionsTime']],
  ])('with %s', (_what, editedTeachingPlace, lacking) => {
    expect(Object.keys(told(getTeachingPlaceValidity({ editedTeachingPlace })))).toEqual(lacking);
  });
});
