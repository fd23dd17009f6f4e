/*
 * Fixes the exact pairs, and their order, that an order, a filter and a subject give in a page's
 * address, both with a marker for each section and with a single one.
 */
import { expect, it } from 'vitest';
import { LessonPlace, Sex } from '../../enums';
import { getURLSearchParamsForFillAndCreateOrder, getURLSearchParamsFromOldDovrelaState } from './pageQuery';

const state = {
  order: { id: 501, contactName: 'Мария', phone: '+79000000005', teacherIds: [12, 7, 30] },
  filter: {
    areaId: 1,
    lessonPlace: LessonPlace.AT_PUPIL_AT_TEACHER,
    teacherStatusIds: [3],
    minExperience: 0,
    closestStationId: 9,
    closestDistrictIds: [12],
    sex: Sex.FEMALE,
  },
  searchSubject: {
    subject: { id: 8, name: 'математика' },
    id: 80,
    name: 'ЕГЭ по математике',
    categoryIds: [12],
    additionIds: [1],
    divisionIds: [],
  },
};

/**
 * Teacher ids keep the order they were given in; they are not sorted.
 */
const order = 'orderId=501&contactName=Мария&phone=+79000000005&teacherIds=12,7,30';
/**
 * An experience of 0 is a real choice and is written, unlike an id of 0.
 */
const filter =
  'areaId=1&lessonPlace=3&teacherStatusIds=3&minExperience=0&closestStationId=9&closestDistrictIds=12&sex=2';
/**
 * The empty divisionIds of the state leaves no pair behind.
 */
const subject = 'subjectId=8&subjectName=математика&id=80&name=ЕГЭ по математике&categoryIds=12&additionIds=1';

/**
 * Iterating gives decoded pairs, so the expected strings can hold Cyrillic letters and a plus
 * sign.
 */
const readable = (query: URLSearchParams) => [...query].map(([key, value]) => `${key}=${value}`).join('&');

it('announces each section of the earlier site’s state', () => {
  expect(readable(getURLSearchParamsFromOldDovrelaState(state))).toBe(
    [
      'StateFromOldDovrelaInURLSearchParams=1',
      `OrderParamsStateFromOldDovrelaInURLSearchParams=1&${order}`,
      `FilterParamsStateFromOldDovrelaInURLSearchParams=1&${filter}`,
      `SearchSubjectParamsStateFromOldDovrelaInURLSearchParams=1&${subject}`,
    ].join('&'),
  );
  // The empty filter is still announced, while the two absent sections are not.
  expect(readable(getURLSearchParamsFromOldDovrelaState({ filter: {} }))).toBe(
    'StateFromOldDovrelaInURLSearchParams=1&FilterParamsStateFromOldDovrelaInURLSearchParams=1',
  );
});

it('asks for an order with one marker', () => {
  expect(readable(getURLSearchParamsForFillAndCreateOrder(state))).toBe(
    `URLSearchParamsForFillAndCreateOrder=1&${order}&${filter}&${subject}`,
  );
});

it('leaves out what the page would not take', () => {
  // Zero ids, empty text and empty lists count as unset. The place, the 3 years and the sex are
  // set, but are not among the values allowed in an address.
  const query = getURLSearchParamsForFillAndCreateOrder({
    order: { id: 0, contactName: '', teacherIds: [] },
    filter: { areaId: 0, lessonPlace: LessonPlace.AT_PUPIL_REMOTE, minExperience: 3, sex: Sex.NEVER_MIND },
    searchSubject: { id: 0 },
  });
  expect(readable(query)).toBe('URLSearchParamsForFillAndCreateOrder=1');
});
