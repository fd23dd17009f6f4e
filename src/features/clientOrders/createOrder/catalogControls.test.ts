import { beforeEach, expect, test, vi } from 'vitest';
import { createSandbox, type Sandbox } from '../../../../sandbox';
import { connect } from '../../../../sandbox/connect';
import { createPlainStore } from '../../../app/store';
import { LessonPlace, Sex } from '../../../enums';
import { SUBJECTS_IDS } from '../../../orderParams/constants';
import { createWizardControls } from './createOrder';
import { changeAnswers, getInvitedTeachers } from './inSight';
import { CREATE_ORDER_STATE, type CreateOrderState } from './state';

const IDS = '/api/search/teachers/ids';
const CARDS = '/api/search/teachers/short';
const COUNTS = '/api/search/resultsNumber';
const PRICES = '/api/search/resultsNumberByPrice';

let sandbox: Sandbox;

beforeEach(() => {
  sandbox = createSandbox();
  connect(sandbox);
});

const openWizard = () => {
  const [getState, setState] = createPlainStore()(CREATE_ORDER_STATE, changeAnswers);
  const { catalogControls, numberOfTeachersControls } = createWizardControls(getState, setState);
  const answer = (orderParams: Partial<CreateOrderState['orderParams']>) =>
    setState((state) => ({ ...state, orderParams: { ...state.orderParams, ...orderParams } }));
  const getShownIds = () => getState().catalogTeachers.map(({ id }) => id);
  return { getState, answer, getShownIds, ...catalogControls, ...numberOfTeachersControls };
};

const bodies = (path: string) => sandbox.requests(path).map(({ body }) => body);

test('the cards come in pages, each teacher once, until all are there', async () => {
  const { getState, getShownIds, loadTeachersIds, loadTeachersIdsPage } = openWizard();
  await loadTeachersIds();
  const { teachersIds } = getState();
  const pages = Math.ceil(teachersIds.length / 16);
  expect(pages).toBeGreaterThan(2);
  for (let page = 0; page <= pages; page++) await loadTeachersIdsPage();
  expect(getShownIds()).toEqual(teachersIds);
  expect(sandbox.requests(CARDS)).toHaveLength(pages);
});

test('answers given while the teachers are searched for count too', async () => {
  const { getState, answer, loadTeachersIds } = openWizard();
  const searching = loadTeachersIds();
  answer({ subjectId: SUBJECTS_IDS.ENGLISH, districtId: 5 });
  await loadTeachersIds();
  expect(getState()).toMatchObject({ loadingTeachersIds: true, teachersIds: [] });
  await searching;
  expect(bodies(IDS)).toMatchObject([
    { subjectId: null, closestDistrictIds: [] },
    { subjectId: SUBJECTS_IDS.ENGLISH, closestDistrictIds: [5] },
  ]);
  const all = sandbox.world.teachers.length;
  expect(getState().teachersIds.length).toBeLessThan(all);
  expect(getState().loadingTeachersIds).toBe(false);
});

test('cards of an earlier search do not come into the new one', async () => {
  const { getState, answer, getShownIds, loadTeachersIds, loadTeachersIdsPage } = openWizard();
  await loadTeachersIds();
  sandbox.next(CARDS, { overtaken: true });
  const late = loadTeachersIdsPage();
  answer({ subjectId: SUBJECTS_IDS.PHYSICS });
  await loadTeachersIds();
  await loadTeachersIdsPage();
  await late;
  expect(getShownIds()).toEqual(getState().teachersIds.slice(0, 16));
});

test('a failed search waits for the retry, which asks by the answers of then', async () => {
  const { getState, answer, loadTeachersIds, retryLoadTeachersIds } = openWizard();
  sandbox.next(IDS, { status: 500 });
  await loadTeachersIds();
  answer({ subjectId: SUBJECTS_IDS.PHYSICS });
  await loadTeachersIds();
  expect(getState()).toMatchObject({ teachersIdsLoaded: false, loadingTeachersIds: false });
  expect(sandbox.requests(IDS)).toHaveLength(1);
  await retryLoadTeachersIds();
  expect(bodies(IDS)[1]).toMatchObject({ subjectId: SUBJECTS_IDS.PHYSICS });
  expect(getState()).toMatchObject({ teachersIdsLoaded: true, errorLoadingTeachersIds: null });
});

test('of the profiles only the one opened last is shown, and none that was closed', async () => {
  const { getState, initializeTeacher } = openWizard();
  sandbox.next('/api/teachers/full/:id', { overtaken: true });
  const closeFirst = initializeTeacher({ id: 2 });
  const closeSecond = initializeTeacher({ id: 4 });
  closeFirst();
  await vi.waitFor(() => expect(getState().teacher?.id).toBe(4));
  // The first reply comes right after the second.
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect(getState().teacher?.id).toBe(4);
  closeSecond();
  expect(getState().teacher).toBeNull();
});

test("whoever doesn't teach the subject isn't invited for it, unless the page's address named him", async () => {
  const { getState, answer, ...controls } = openWizard();
  answer({ subjectId: SUBJECTS_IDS.MATH, teacherIds: [4] });
  await controls.loadTeachersIds();
  await controls.loadTeachersIdsPage();
  const [chosen = 0] = getState().teachersIds;
  controls.addTeacherToPreferred(chosen);
  expect(getInvitedTeachers(getState())).toEqual([4, chosen]);
  answer({ subjectId: SUBJECTS_IDS.MUSIC });
  expect(getInvitedTeachers(getState())).toEqual([4]);
  answer({ subjectId: SUBJECTS_IDS.MATH });
  expect(getInvitedTeachers(getState())).toEqual([4, chosen]);
});

test('a step counts the teachers for each of its answers, by all the other answers', async () => {
  const { getState, answer, ...controls } = openWizard();
  answer({ lessonPlace: LessonPlace.REMOTE, teacherSex: Sex.FEMALE, minPrice: 0, maxPrice: 2000 });
  await controls.loadNumberOfTeachersForLessonPlaces();
  await controls.loadNumberOfTeachersForSex();
  await controls.loadPriceRangesWithNumberOfTeachers();

  const others = { sex: Sex.FEMALE, maxPricePerHour: 2000 };
  expect(bodies(COUNTS)).toMatchObject([
    [
      { name: 'AtTeacherLessonPlace', filter: { ...others, lessonPlace: LessonPlace.AT_TEACHER } },
      { name: 'RemoteLessonPlace', filter: { ...others, lessonPlace: LessonPlace.REMOTE } },
      { name: 'AtPupilLessonPlace', filter: { ...others, lessonPlace: LessonPlace.AT_PUPIL } },
      { name: 'AtPupilAtTeacherRemote', filter: { ...others, lessonPlace: LessonPlace.AT_PUPIL_AT_TEACHER_REMOTE } },
    ],
    [
      { name: 'FemaleSex', filter: { lessonPlace: LessonPlace.REMOTE, sex: Sex.FEMALE } },
      { name: 'MaleSex', filter: { lessonPlace: LessonPlace.REMOTE, sex: Sex.MALE } },
    ],
  ]);
  const [priceFilter] = bodies(PRICES);
  expect(priceFilter).toMatchObject({ lessonPlace: LessonPlace.REMOTE, sex: Sex.FEMALE });
  expect(Object.keys(priceFilter as object).filter((name) => name.includes('Price'))).toEqual([]);
  expect(getState().numberOfTeachersForSex.map(({ name }) => name)).toEqual(['FemaleSex', 'MaleSex']);
});

test('after a failure there are no counts of earlier answers; they wait for the retry', async () => {
  const { getState, answer, loadNumberOfTeachersForSex, retryLoadNumberOfTeachersForSex } = openWizard();
  await loadNumberOfTeachersForSex();
  answer({ subjectId: SUBJECTS_IDS.PHYSICS });
  sandbox.next(COUNTS, { status: 500 });
  await loadNumberOfTeachersForSex();
  await loadNumberOfTeachersForSex();
  expect(getState()).toMatchObject({ numberOfTeachersForSex: [], loadingNumberOfTeachersForSex: false });
  expect(sandbox.requests(COUNTS)).toHaveLength(2);
  await retryLoadNumberOfTeachersForSex();
  expect(getState().numberOfTeachersForSex).toHaveLength(2);
});
