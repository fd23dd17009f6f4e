import { afterEach, beforeEach, expect, it, onTestFinished, vi } from 'vitest';
import { createSandbox, type Sandbox } from '../../../../sandbox';
import { connectAs } from '../../../../sandbox/connectAs';
import { DARIA } from '../../../../sandbox/phones';
import { AppEvents, emit } from '../../../app/events';
import { bindAlerts } from '../../../app/notices';
import { bindSessionService } from '../../../app/sessionService';
import { createPlainStore } from '../../../app/store';
import { createClientReviewControls } from './clientReview';
import { USE_CLIENT_REVIEW_INITIAL_STATE } from './state';

const REVIEW = '/api/client/review';
const COURSE = '/api/client/lessonCourse';
const ANNA = 1;
const ORDER_OF_ANNA = 540_001;

let sandbox: Sandbox;

const start = () => {
  const [getState, setState] = createPlainStore()(USE_CLIENT_REVIEW_INITIAL_STATE);
  const controls = createClientReviewControls(getState, setState);
  const fillIn = () => {
    controls.setTeacherCommunicationSkills(5);
    controls.setTeacherPunctuality(4);
    controls.setTeachingSkills(4);
    controls.toggleDoNotValidateGoalAchievement();
    controls.setReview('Очень довольны');
  };
  return { ...controls, fillIn, getState };
};

beforeEach(() => {
  sandbox = createSandbox();
  connectAs(sandbox, DARIA);
});

afterEach(() => {
  bindAlerts();
  bindSessionService();
});

it('asks for every grade, until that grade is given', () => {
  const { checkValidity, setTeachingSkills, toggleDoNotValidateGoalAchievement, getState } = start();
  const send = vi.fn();
  checkValidity(send);
  expect(send).not.toHaveBeenCalled();
  const messages = () => Object.values(getState().editableReviewValidity).filter((one) => typeof one === 'string');
  expect(messages().filter(Boolean)).toHaveLength(5);
  setTeachingSkills(3);
  toggleDoNotValidateGoalAchievement();
  expect(messages().filter(Boolean)).toHaveLength(3);
});

it('takes a grade back when it is given again; a graded goal can be judged', () => {
  const { setTeachingSkills, setGoalAchievement, toggleDoNotValidateGoalAchievement, getState } = start();
  setTeachingSkills(3);
  setTeachingSkills(3);
  setGoalAchievement(4);
  toggleDoNotValidateGoalAchievement();
  expect(getState()).toMatchObject({
    doNotValidateGoalAchievement: true,
    editableReview: { teachingSkills: 0, goalAchievement: 0 },
  });
  setGoalAchievement(2);
  expect(getState()).toMatchObject({ doNotValidateGoalAchievement: false, editableReview: { goalAchievement: 2 } });
});

it('keeps a refused review and tells why; then it is sent once', async () => {
  const alert = vi.fn();
  bindAlerts(alert);
  const { fillIn, createReview, isUnsaved, getState } = start();
  fillIn();
  const { editableReview } = getState();
  sandbox.next(REVIEW, { refuse: { errorMessage: 'Слишком часто' } });
  await createReview(ANNA, ORDER_OF_ANNA);
  expect(alert).toHaveBeenCalledWith({ message: 'Слишком часто', actions: [{ title: 'Ок' }] });
  expect(getState()).toMatchObject({ editableReview, reviewSent: false, loadingCreateReview: false });
  expect(isUnsaved()).toBe(true);

  await Promise.all([createReview(ANNA, ORDER_OF_ANNA), createReview(ANNA, ORDER_OF_ANNA)]);
  expect(getState().reviewSent).toBe(true);
  expect(isUnsaved()).toBe(false);
  expect(sandbox.requests(REVIEW)).toHaveLength(2);
  expect(sandbox.requests(REVIEW)[1]).toMatchObject({ body: { teacherPunctuality: 4, goalAchievement: null } });
});

it('opens the next review as if there had been none before it', async () => {
  const { fillIn, createReview, loadLessonCourse, reset, getState } = start();
  fillIn();
  sandbox.next(COURSE, { status: 500 });
  const late = [createReview(ANNA, ORDER_OF_ANNA), loadLessonCourse(ORDER_OF_ANNA)];
  reset();
  await Promise.all(late);
  expect(getState()).toEqual(USE_CLIENT_REVIEW_INITIAL_STATE);
  await loadLessonCourse(ORDER_OF_ANNA);
  expect(getState()).toMatchObject({
    lessonCourse: { teacherId: ANNA },
    lessonCourseReview: { review: 'Очень довольны' },
  });
});

it('loads a course again only when asked to', async () => {
  const { loadLessonCourse, retryLoadLessonCourse, getState } = start();
  sandbox.next(COURSE, { status: 500 });
  await loadLessonCourse(ORDER_OF_ANNA);
  await loadLessonCourse(ORDER_OF_ANNA);
  expect(getState()).toMatchObject({ lessonCourse: undefined, errorLoadingLessonCourse: expect.any(Error) });
  await retryLoadLessonCourse(ORDER_OF_ANNA);
  expect(getState()).toMatchObject({ lessonCourse: { teacherId: ANNA }, errorLoadingLessonCourse: undefined });
});

it('shows who comes back the review that he has sent from his phone, but leaves alone what he writes', async () => {
  const { loadLessonCourse, resetLessonCourseReview, reset, getState } = start();
  onTestFinished(reset);
  await loadLessonCourse(ORDER_OF_ANNA);
  expect(getState().lessonCourseReview).toBeUndefined();
  const phone = start();
  phone.fillIn();
  await phone.createReview(ANNA, ORDER_OF_ANNA);
  emit(AppEvents.FOREGROUND_STATE);
  await vi.waitFor(() => expect(getState().lessonCourseReview?.review).toBe('Очень довольны'));

  resetLessonCourseReview();
  const { lessonCourse } = getState();
  emit(AppEvents.FOREGROUND_STATE);
  await vi.waitFor(() => expect(getState().lessonCourse).not.toBe(lessonCourse));
  expect(getState().lessonCourseReview).toBeUndefined();
});
