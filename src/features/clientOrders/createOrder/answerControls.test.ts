import { beforeEach, expect, test } from 'vitest';
import { createSandbox, type Sandbox } from '../../../../sandbox';
import { connect } from '../../../../sandbox/connect';
import { createPlainStore } from '../../../app/store';
import { DeadlineForExam, LessonPlace, PupilCategoryId, StudentCourse, YesNo } from '../../../enums';
import { SUBJECTS_IDS } from '../../../orderParams/constants';
import { createWizardControls } from './createOrder';
import { changeAnswers } from './inSight';
import { CREATE_ORDER_STATE, getStateAnew } from './state';

const { MATH, PHYSICS, CHEMISTRY } = SUBJECTS_IDS;
const DIVISIONS = '/api/subjects/divisions';

let sandbox: Sandbox;

beforeEach(() => {
  sandbox = createSandbox();
  connect(sandbox);
});

const found = {
  id: 7,
  name: 'ЕГЭ химия',
  subject: { id: CHEMISTRY },
  categoryIds: null,
  additionIds: null,
  divisionIds: null,
};

const openWizard = () => {
  const [getState, setState] = createPlainStore()(CREATE_ORDER_STATE, changeAnswers);
  const controls = createWizardControls(getState, setState);
  const loadDivisions = (subjectId: number) => {
    controls.searchSubjectControls.setSearchSubject({ ...found, subject: { id: subjectId } });
    return controls.subjectDivisionsControls.loadSubjectDivisions({ subjectId, pupilCategoryId: null });
  };
  const getProperty = <Name extends keyof typeof CREATE_ORDER_STATE.orderParamsAdditionalPropertiesObject>(
    name: Name,
  ) => getState().orderParamsAdditionalPropertiesObject[name].value;
  return { getState, setState, loadDivisions, getProperty, ...controls };
};

test('the divisions are asked only of a subject that has several', async () => {
  const { getState, loadDivisions } = openWizard();
  const isAsked = () => getState().stepsFilterFlags.withSubjectDivision;
  await loadDivisions(PHYSICS);
  expect([isAsked(), getState().orderParams.subjectDivisionIds]).toEqual([false, [106]]);

  // Whether the next subject has any isn't known: the question comes, with its retry.
  sandbox.next(DIVISIONS, { status: 500 });
  await loadDivisions(MATH);
  expect([isAsked(), getState().loadingDivisions, getState().divisions]).toEqual([true, false, []]);
  expect(getState().errorLoadingDivisions).toBeInstanceOf(Error);

  await loadDivisions(MATH);
  expect([isAsked(), getState().errorLoadingDivisions]).toEqual([true, null]);
  expect(getState().divisions.length).toBeGreaterThan(1);
});

test('what was asked before the search began anew is not taken', async () => {
  const { getState, setState, loadDivisions } = openWizard();
  const loading = loadDivisions(MATH);
  setState(getStateAnew);
  await loading;
  expect(getState()).toMatchObject({ divisions: [], loadingDivisions: true });
});

test('another subject or pupil is asked about anew', () => {
  const wizard = openWizard();
  const { studentCourseControls, deadlineForExamControls, contactNameControls, getState, getProperty } = wizard;
  const tell = () => {
    studentCourseControls.setStudentCourse(StudentCourse.SECOND);
    deadlineForExamControls.setDeadlineForExam(DeadlineForExam.MORE_THEN_ONE_YEAR);
    contactNameControls.setClientIsTutee(YesNo.YES);
  };
  const told = () => [getProperty('studentCourse'), getProperty('deadlineForExam'), getProperty('clientIsTutee')];
  const nothing = [StudentCourse.NOT_SET, DeadlineForExam.NOT_SET, YesNo.NOT_SET];

  tell();
  wizard.pupilCategoryControls.setPupilCategoryId(PupilCategoryId.STUDENTS);
  expect(told()).toEqual(nothing);
  tell();
  wizard.searchSubjectControls.setSearchSubject(found);
  expect(told()).toEqual(nothing);
  expect(getState().orderParams).toMatchObject({ subjectId: CHEMISTRY, pupilCategoryId: PupilCategoryId.NOT_SET });
});

test('the only division is chosen, also when the same subject is picked again, but not where there are others', async () => {
  const { getState, loadDivisions, searchSubjectControls, ...controls } = openWizard();
  await loadDivisions(PHYSICS);
  searchSubjectControls.setSearchSubject({ ...found, subject: { id: PHYSICS } });
  expect(getState().orderParams.subjectDivisionIds).toEqual([106]);

  sandbox.world.subjects.find(({ id }) => id === PHYSICS)?.divisions.push({ id: 107, name: 'оптика' });
  controls.pupilCategoryControls.setPupilCategoryId(PupilCategoryId.ADULTS);
  await controls.subjectDivisionsControls.loadSubjectDivisions(getState().orderParams);
  expect([getState().divisions.length, getState().orderParams.subjectDivisionIds]).toEqual([2, []]);

  searchSubjectControls.setSearchSubject(found);
  expect(getState().orderParams.subjectDivisionIds).toEqual([]);
});

test("the client's name is the pupil's while he learns himself", () => {
  const { getState, contactNameControls } = openWizard();
  const { setContactName, setClientIsTutee } = contactNameControls;
  const names = [
    () => setContactName('Анна'),
    () => setClientIsTutee(YesNo.YES),
    () => setContactName('Анна П'),
    () => setClientIsTutee(YesNo.NO),
  ].map((change) => {
    change();
    return getState().orderParams.studentName;
  });
  expect(names).toEqual(['', 'Анна', 'Анна П', '']);
});

test('another place makes the way there an open question', () => {
  const { setState, getState, getProperty, ...controls } = openWizard();
  const { setShowTeachersNearbyPupil } = controls.showTeachersNearbyPupilAddressControls;
  setState((state) => ({
    ...state,
    orderParams: { ...state.orderParams, districtId: 3 },
    districtSearchTerm: 'Сокол',
  }));
  setShowTeachersNearbyPupil(YesNo.YES);
  controls.travelDistanceToThePupilControls.setTravelDistanceOfThePupil('До 15 минут в пути');

  controls.lessonPlaceControls.setLessonPlace(LessonPlace.REMOTE);
  expect(getState()).toMatchObject({ orderParams: { districtId: null }, districtSearchTerm: '' });
  expect([getProperty('showTeachersNearbyPupil'), getProperty('travelDistanceOfThePupil')]).toEqual([
    YesNo.NOT_SET,
    '',
  ]);
});

test('what is pressed once more takes nothing away that stands below it', () => {
  const { getState, areaControls, districtControls, showTeachersNearbyPupilAddressControls: nearby } = openWizard();
  const [area] = sandbox.world.areas;
  const [district] = sandbox.world.districts;
  const [pupilAddress] = sandbox.world.addresses;
  if (!area || !district || !pupilAddress) throw new Error('no places');
  areaControls.setArea(area);
  districtControls.setDistrict(district);
  nearby.setShowTeachersNearbyPupil(YesNo.YES);
  nearby.setPupilAddress(pupilAddress);
  const answered = getState();
  nearby.setShowTeachersNearbyPupil(YesNo.YES);
  areaControls.setArea(area);
  expect(getState()).toEqual(answered);
});
