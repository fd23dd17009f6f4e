import { beforeEach, expect, test, vi } from 'vitest';
import type { AreaData, DistrictData } from '../../../api';
import { createPlainStore } from '../../../app/store';
import { LessonPlace, PupilCategoryId, YesNo } from '../../../enums';
import { withAnswer } from './answers';
import { createWizardControls } from './createOrder';
import { changeAnswers } from './inSight';
import { CREATE_ORDER_STATE, type CreateOrderState } from './state';
import { getSteps } from './stepList';
import { Step } from './steps';

beforeEach(() => {
  vi.useFakeTimers();
  return () => vi.useRealTimers();
});

const openWizard = (start: Partial<CreateOrderState> = {}) => {
  const [getState, setState] = createPlainStore()({ ...CREATE_ORDER_STATE, ...start }, changeAnswers);
  const getStep = () => getState().steps[getState().stepIndex];
  return { getState, setState, getStep, ...createWizardControls(getState, setState) };
};

const order = CREATE_ORDER_STATE.orderParams;
const flags = CREATE_ORDER_STATE.stepsFilterFlags;

const BEFORE_PLACE = [
  Step.SearchSubject,
  Step.PupilCategory,
  Step.ContactName,
  Step.SubjectDivisions,
  Step.SubjectAdditions,
];
const AFTER_PLACE = [Step.TeacherSex, Step.DaysOfWeeksAndHours, Step.MinMaxPrice, Step.Phone];

test.each([
  [LessonPlace.NOT_SET, []],
  [LessonPlace.REMOTE, [Step.Area]],
  [LessonPlace.AT_PUPIL, [Step.AreaDistrict, Step.ShowTeachersNearbyPupilAddress]],
  [LessonPlace.AT_PUPIL_AT_TEACHER, [Step.AreaDistrict, Step.TravelDistanceOfThePupil]],
  [LessonPlace.AT_PUPIL_REMOTE, [Step.AreaDistrict]],
  [LessonPlace.AT_TEACHER_REMOTE, [Step.AreaDistrict, Step.TravelDistanceOfThePupil]],
])('lessons at place %i ask for %j', (lessonPlace, steps) => {
  expect(getSteps({ orderParams: { ...order, lessonPlace }, stepsFilterFlags: flags })).toEqual([
    ...BEFORE_PLACE,
    Step.PlannedLessonNumber,
    Step.LessonPlace,
    ...steps,
    ...AFTER_PLACE,
  ]);
});

test.each([
  ['a student', { pupilCategoryId: PupilCategoryId.STUDENTS }, [Step.EducationalInstitution, Step.StudentCourse]],
  ['a foreign language', { subjectId: 2 }, [Step.KnowledgeLevel]],
  ['a language with a purpose', { subjectId: 2, subjectAdditionIds: [5] }, [Step.DeadlineForExam, Step.KnowledgeLevel]],
  ['an exam', { subjectId: 8, subjectAdditionIds: [1] }, [Step.DeadlineForExam]],
  ['another purpose', { subjectId: 8, subjectAdditionIds: [5] }, []],
])('%s is asked more', (_what, answers, more) => {
  const usual = getSteps({ orderParams: order, stepsFilterFlags: flags });
  const steps = getSteps({ orderParams: { ...order, ...answers }, stepsFilterFlags: flags });
  expect(steps.filter((step) => !usual.includes(step))).toEqual(more);
});

test('picks one after another make one move, from the last answers', () => {
  const { getState, setState, getStep, stepsControls } = openWizard({ stepIndex: 1 });
  stepsControls.setNextStep();
  vi.advanceTimersByTime(200);
  setState((state) =>
    withAnswer(state, { step: Step.PupilCategory, orderParams: { pupilCategoryId: PupilCategoryId.STUDENTS } }),
  );
  stepsControls.setNextStep();
  vi.advanceTimersByTime(299);
  expect(getState().stepIndex).toBe(1);
  vi.advanceTimersByTime(500);
  expect(getStep()).toBe(Step.EducationalInstitution);
});

test('who meets his teacher in person is offered lessons online once', () => {
  const { getState, getStep, stepsControls } = openWizard({
    orderParams: { ...order, lessonPlace: LessonPlace.AT_TEACHER },
    steps: [Step.SearchSubject, Step.PupilCategory, Step.ContactName, Step.SubjectDivisions, Step.SubjectAdditions],
    stepIndex: 6,
  });
  const goOn = () => {
    stepsControls.setNextStep();
    vi.runAllTimers();
  };
  goOn();
  expect([getStep(), getState().showRemoteLessonPlaceOffer]).toEqual([Step.LessonPlace, true]);
  goOn();
  expect(getStep()).toBe(Step.AreaDistrict);
});

test('a step says what is missing until it is answered or left', () => {
  const { getState, setState, stepsControls } = openWizard({ stepIndex: 2 });
  const onValid = vi.fn();
  stepsControls.checkStepValidity(onValid);
  const messages = () => getState().stepsValidity[Step.ContactName];
  expect(messages()).toEqual({
    contactName: 'Необходимо указать ваше имя',
    clientIsTutee: 'Необходимо указать, кто будет заниматься',
  });

  setState((state) =>
    withAnswer(state, { step: Step.ContactName, field: 'contactName', orderParams: { contactName: 'Анна' } }),
  );
  expect(messages()).toEqual({ clientIsTutee: 'Необходимо указать, кто будет заниматься' });
  expect(onValid).not.toHaveBeenCalled();

  setState((state) =>
    withAnswer(state, { step: Step.ContactName, field: 'clientIsTutee', properties: { clientIsTutee: YesNo.NO } }),
  );
  stepsControls.checkStepValidity(onValid);
  expect(onValid).toHaveBeenCalledOnce();
  expect(getState().orderParamsAdditionalPropertiesObject.clientIsTutee).toMatchObject({ id: 0, value: YesNo.NO });

  stepsControls.setPrevStep();
  expect(messages()).toBeUndefined();
});

test.each([
  ['a region without districts', Step.AreaDistrict, { districts: [] }, true],
  ['a region with districts', Step.AreaDistrict, { districts: [{ id: 1 } as DistrictData] }, false],
  ['districts that have not come', Step.AreaDistrict, { errorLoadingDistricts: new Error() }, false],
  ['no usual prices', Step.MinMaxPrice, { priceRangesWithNumberOfTeachers: [] }, true],
  [
    'usual prices',
    Step.MinMaxPrice,
    { priceRangesWithNumberOfTeachers: [{ priceFrom: 0, priceTo: null, resultsNum: 9 }] },
    false,
  ],
])('%s: only what is offered has to be chosen', (_what, step, offered, letsGoOn) => {
  const orderParams = { ...order, areaId: 3, lessonPlace: LessonPlace.AT_PUPIL };
  const { stepsControls } = openWizard({ steps: [step], orderParams, ...offered });
  const onValid = vi.fn();
  stepsControls.checkStepValidity(onValid);
  expect(onValid).toHaveBeenCalledTimes(letsGoOn ? 1 : 0);
});

test('what was missing for the former answer is no longer said under another one', () => {
  const message = 'Необходимо указать';
  const { getState, areaControls, showTeachersNearbyPupilAddressControls } = openWizard({
    stepsValidity: {
      [Step.AreaDistrict]: { district: message },
      [Step.ShowTeachersNearbyPupilAddress]: { pupilAddress: message },
    },
  });
  areaControls.setArea({ id: 3 } as AreaData);
  showTeachersNearbyPupilAddressControls.setShowTeachersNearbyPupil(YesNo.NO);
  expect(JSON.stringify(getState().stepsValidity)).not.toContain(message);
});
