import { beforeEach, expect, it } from 'vitest';
import type { AreaData, DistrictData, RemoteExistingOrderParams } from '../../../api';
import { createPlainStore } from '../../../app/store';
import { DayOfWeek, DistrictType, ExamPreparationLevel, LessonPlace, PupilCategoryId, YesNo } from '../../../enums';
import { DEFAULT_ORDER_PARAMS, SUBJECTS_IDS } from '../../../orderParams/constants';
import '../../../orderParams/frozenVocabulary';
import type { EditorAction } from './actions';
import { useClientOrderEditorReducer } from './reducer';
import { USE_CLIENT_ORDER_EDITOR_INITIAL_STATE as INITIAL } from './state';

const ORDER: RemoteExistingOrderParams = {
  ...DEFAULT_ORDER_PARAMS,
  id: 540001,
  areaId: 1,
  districtId: 40,
  subjectId: 8,
  lessonPlace: LessonPlace.AT_PUPIL,
  pupilCategoryId: PupilCategoryId.SCHOOL_STUDENT_9,
  subjectAdditionIds: [1],
  additionalProperties: [{ id: 7, name: 'comments', value: 'Тихий', jsonValue: null, ordinal: 3, propertyGroup: 2 }],
};

const areaOf = (id: number, name: string) => ({ id, name }) as AreaData;
const districtOf = (id: number, name: string, type = DistrictType.MetroStation) => ({ id, name, type }) as DistrictData;

let getState: () => typeof INITIAL;
let dispatch: (action: EditorAction) => void;

const load = (initialField: string, order: Partial<RemoteExistingOrderParams> = {}) =>
  dispatch({
    type: 'LOADING_EDITABLE_ORDER_PARAMS_SUCCESS',
    payload: { editableOrderParams: { ...ORDER, ...order }, initialField },
  });

const property = (name: 'comments' | 'pupilAddress' | 'travelDistanceOfThePupil' | 'daysOfWeeksAndHours') =>
  getState().editableOrderParamsAdditionalPropertiesObject?.[name];

beforeEach(() => {
  [getState, dispatch] = createPlainStore()(INITIAL, useClientOrderEditorReducer);
});

it('takes choices and moves only for a loaded order, but what is typed to search always', () => {
  dispatch({ type: 'SET_COMMENTS', payload: { comments: 'Громкий' } });
  dispatch({ type: 'NEXT_FIELD' });
  expect(getState()).toBe(INITIAL);
  dispatch({ type: 'SET_ADDRESS_SEARCH_TERM', payload: { searchTerm: 'Мира' } });
  load('');
  expect(getState()).toEqual({ ...INITIAL, addressSearchTerm: 'Мира' });
  expect(() => dispatch({ type: 'toString' } as unknown as EditorAction)).toThrow('useClientOrder reducer error');
});

it('walks from the first field to the last, and a choice brings or takes the fields behind it', () => {
  load('LessonPlaceDistrict');
  dispatch({ type: 'PREV_FIELD' });
  expect(getState()).toMatchObject({ field: 'LessonPlaceDistrict', fieldIndex: 0 });
  dispatch({ type: 'NEXT_FIELD' });
  dispatch({ type: 'NEXT_FIELD' });
  expect(getState()).toMatchObject({ field: 'PupilAddress', fieldIndex: 1 });
  dispatch({ type: 'PREV_FIELD' });

  const press = (lessonPlace: LessonPlace) => {
    dispatch({ type: 'SET_LESSON_PLACE', payload: { lessonPlace } });
    dispatch({ type: 'CALCULATE_FIELDS_ROADMAP' });
    return [getState().editableOrderParams?.lessonPlace, getState().fieldsRoadmap.slice(1)];
  };
  expect(press(LessonPlace.AT_TEACHER)).toEqual([3, ['TravelDistanceOfThePupil']]);
  dispatch({ type: 'SET_TRAVEL_DISTANCE_OF_THE_PUPIL', payload: { travelDistanceOfThePupil: 'полчаса' } });
  expect(press(LessonPlace.AT_TEACHER)).toEqual([1, ['PupilAddress']]);
  expect(press(LessonPlace.AT_TEACHER)).toEqual([3, ['TravelDistanceOfThePupil']]);
  expect(property('travelDistanceOfThePupil')?.value).toBe('');
  expect(getState()).toMatchObject({ field: 'LessonPlaceDistrict', fieldIndex: 0 });
});

it('a changed property keeps its place among those of the server', () => {
  load('Comments');
  dispatch({ type: 'SET_COMMENTS', payload: { comments: 'Громкий' } });
  expect(property('comments')).toEqual({ id: 7, name: 'comments', value: 'Громкий', ordinal: 3, propertyGroup: 2 });
});

it('offers nothing of the former region, and keeps all when the same one is chosen again', () => {
  load('Area');
  const metro = districtOf(41, 'Аннино');
  dispatch({
    type: 'LOADING_DISTRICTS_SUCCESS',
    payload: { districts: [districtOf(42, 'Арбат', DistrictType.CityDistrict), metro] },
  });
  expect(getState().districts?.map(({ id }) => id)).toEqual([41, 42]);
  dispatch({ type: 'SET_DISTRICT', payload: { district: metro } });
  dispatch({ type: 'SET_AREA', payload: { area: areaOf(1, 'Москва') } });
  expect(getState()).toMatchObject({
    districtSearchTerm: 'Аннино',
    editableOrderParams: { districtId: 41 },
    districts: [{}, {}],
  });
  dispatch({ type: 'SET_AREA', payload: { area: areaOf(2, 'Санкт-Петербург') } });
  expect(getState()).toMatchObject({
    areaSearchTerm: 'Санкт-Петербург',
    districtSearchTerm: '',
    district: null,
    districts: null,
    editableOrderParams: { areaId: 2, districtId: null },
  });
});

it('offers nothing of the former pupil category or of another order', () => {
  const offer = () => {
    dispatch({ type: 'LOADING_ADDITIONS_SUCCESS', payload: { additions: [{ id: 1, name: 'ЕГЭ' }] } });
    dispatch({ type: 'LOADING_DIVISIONS_SUCCESS', payload: { divisions: [{ id: 9, name: 'Алгебра' }] } });
  };
  load('PupilCategory');
  offer();
  dispatch({ type: 'SET_PUPIL_CATEGORY_ID', payload: { pupilCategoryId: PupilCategoryId.SCHOOL_STUDENT_9 } });
  expect(getState()).toMatchObject({ additions: [{}], editableOrderParams: { subjectAdditionIds: [1] } });
  dispatch({ type: 'SET_PUPIL_CATEGORY_ID', payload: { pupilCategoryId: PupilCategoryId.ADULTS } });
  expect(getState()).toMatchObject({
    additions: null,
    divisions: null,
    editableOrderParams: { subjectAdditionIds: [] },
  });
  offer();
  load('PupilCategory', { id: 540006, subjectId: 9, pupilCategoryId: PupilCategoryId.ADULTS });
  expect(getState()).toMatchObject({ additions: null, divisions: null });
});

it.each<[string, EditorAction[]]>([
  [
    'category',
    [
      { type: 'SET_PUPIL_CATEGORY_ID', payload: { pupilCategoryId: PupilCategoryId.CHILDREN_4_5 } },
      { type: 'SET_PUPIL_CATEGORY_ID', payload: { pupilCategoryId: PupilCategoryId.SCHOOL_STUDENT_9 } },
    ],
  ],
  [
    'goal',
    [
      { type: 'SET_SUBJECT_ADDITION_ID', payload: { subjectAdditionId: 50 } },
      { type: 'SET_EXAM_PREPARATION_LEVEL', payload: { examPreparationLevel: ExamPreparationLevel.B1 } },
      { type: 'SET_SUBJECT_ADDITION_ID', payload: { subjectAdditionId: 50 } },
    ],
  ],
])('a %s pressed by mistake and taken back leaves the order as it was', (_what, presses) => {
  const tutee = { id: 8, name: 'clientIsTutee', value: '1', jsonValue: null, ordinal: 3, propertyGroup: 2 };
  load('PupilCategory', {
    subjectId: SUBJECTS_IDS.ENGLISH,
    subjectAdditionIds: [],
    subjectDivisionIds: [202],
    additionalProperties: [tutee],
  });
  const order = () => [getState().editableOrderParams, getState().editableOrderParamsAdditionalPropertiesObject];
  const before = order();
  presses.forEach(dispatch);
  expect(order()).toEqual(before);
});

it('after a save stands at the first field again, with what the server has stored', () => {
  load('LessonPlaceDistrict');
  dispatch({ type: 'NEXT_FIELD' });
  dispatch({ type: 'LOADING_EDIT_ORDER_START' });
  dispatch({
    type: 'LOADING_EDIT_ORDER_SUCCESS',
    payload: { editableOrderParams: { ...ORDER, lessonPlace: LessonPlace.AT_TEACHER } },
  });
  expect(getState()).toMatchObject({
    loadingEditingOrder: false,
    fieldsRoadmap: ['LessonPlaceDistrict', 'TravelDistanceOfThePupil'],
    field: 'LessonPlaceDistrict',
    fieldIndex: 0,
  });
});

it('presses hours of a day or of several, and empties one day', () => {
  load('DaysOfWeeksAndHours');
  const { MONDAY, FRIDAY } = DayOfWeek;
  const hours = () => {
    const week = property('daysOfWeeksAndHours')?.value as Record<DayOfWeek, { hours: number[] } | null>;
    return [week[MONDAY]?.hours, week[FRIDAY]?.hours];
  };
  dispatch({ type: 'SET_DAYS_OF_WEEKS_AND_HOURS', payload: { dayValue: MONDAY, dayHour: 9 } });
  dispatch({ type: 'SET_DAYS_OF_WEEKS_AND_HOURS', payload: { daysValues: [MONDAY, FRIDAY], dayHour: 18 } });
  expect(hours()).toEqual([[9, 18], [18]]);
  dispatch({ type: 'SET_DAYS_OF_WEEKS_AND_HOURS', payload: { dayValue: MONDAY, dayHour: 9 } });
  expect(hours()).toEqual([[18], [18]]);
  dispatch({ type: 'RESET_DAYS_OF_WEEKS_AND_HOURS', payload: { dayValue: MONDAY } });
  expect(hours()).toEqual([undefined, [18]]);
});

it('a typed institution is found by its own words, and no teachers nearby need no address', () => {
  load('EducationalInstitution');
  dispatch({ type: 'SET_EDUCATIONAL_INSTITUTION', payload: { educationalInstitution: 'МГУ' } });
  expect(getState()).toMatchObject({
    educationInstitutionSearchTerm: 'МГУ',
    editableOrderParamsAdditionalPropertiesObject: { educationalInstitution: { value: 'МГУ' } },
  });
  const address = { value: 'ул. Мира, 5', details: { city: '', street: '', house: '', block: '', building: '' } };
  dispatch({ type: 'SET_PUPIL_ADDRESS', payload: { pupilAddress: address } });
  expect([getState().addressSearchTerm, property('pupilAddress')?.value]).toEqual(['ул. Мира, 5', address]);
  dispatch({ type: 'SET_SHOW_TEACHERS_NEARBY_PUPIL', payload: { showTeachersNearbyPupil: YesNo.NO } });
  expect(property('pupilAddress')?.value).toBeNull();
});
