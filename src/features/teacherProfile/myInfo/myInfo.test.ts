import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { createSandbox, type Sandbox } from '../../../../sandbox';
import { connectAs } from '../../../../sandbox/connectAs';
import { byId } from '../../../../sandbox/find';
import { BORIS } from '../../../../sandbox/phones';
import { bindToasts } from '../../../app/notices';
import { bindSessionService } from '../../../app/sessionService';
import { createPlainStore } from '../../../app/store';
import { createMyInfoControls, initialState } from './myInfo';

const ANSWER = '/api/teacher/review/response';

let sandbox: Sandbox;
const showToast = vi.fn();

const start = () => {
  const [getState, setState] = createPlainStore()(initialState);
  const controls = createMyInfoControls(getState, setState);
  return { ...controls, getState };
};

const open = async () => {
  const slice = start();
  const close = slice.initialize();
  await vi.waitFor(() => expect(slice.getState().loading).toBe(false));
  const [review, other] = slice.getState().myInfo?.clientReviews.filter(({ canEditResponse }) => canEditResponse) ?? [];
  if (!review || !other) throw new Error('The teacher has no two reviews to answer');
  const responseTo = (id: number) => slice.getState().myInfo?.clientReviews.find((one) => one.id === id)?.response;
  return { ...slice, close, review, other, responseTo };
};

beforeEach(() => {
  sandbox = createSandbox();
  connectAs(sandbox, BORIS);
  bindToasts({ showToast, deleteToast: () => {} });
});

afterEach(() => {
  bindToasts();
  bindSessionService();
});

it.each([
  ['/api/teacher/myInfo', { refuse: {} }],
  ['/api/teacher/rating', { refuse: {} }],
  ['/api/teacher/rating', { status: 500 }],
])('fails as a whole without %s, until asked again: %j', async (call, failure) => {
  const { initialize, retryLoading, getState } = start();
  sandbox.next(call, failure);
  initialize();
  await vi.waitFor(() => expect(getState()).toMatchObject({ loading: false, loadingError: true, myInfo: undefined }));
  await retryLoading();
  expect(getState()).toMatchObject({ loadingError: false, myInfo: { id: 2 }, teacherRating: { coef: 1.1 } });
});

it('shows what the editor has changed, and meanwhile the profile as it was', async () => {
  const { refresh, close, getState } = await open();
  byId(sandbox.world.teachers, 2).profile.information = 'Новое';
  refresh();
  expect(getState()).toMatchObject({ loading: false, myInfo: { id: 2 } });
  await vi.waitFor(() => expect(getState().myInfo?.information).toBe('Новое'));

  close();
  refresh();
  expect(sandbox.requests('/api/teacher/myInfo')).toHaveLength(2);
  expect(getState()).toEqual(initialState);
});

it('sends an answer without the spaces around it, and puts it under its review', async () => {
  const slice = await open();
  slice.initializeReviewResponse({ reviewId: slice.review.id });
  slice.setReviewResponse(' \n');
  slice.saveReviewResponse();
  expect(slice.getState().reviewResponse).toMatchObject({ request: false, invalidMessage: 'Напишите ответ' });

  slice.setReviewResponse(' Спасибо! ');
  expect(slice.getState().reviewResponse.invalidMessage).toBe('');
  sandbox.next(ANSWER, { refuse: {} });
  slice.saveReviewResponse();
  await vi.waitFor(() => expect(showToast).toHaveBeenCalled());
  expect(slice.getState().reviewResponse).toMatchObject({ text: ' Спасибо! ', request: false });

  slice.saveReviewResponse();
  await vi.waitFor(() => expect(slice.getState().reviewResponse.successfulRequest).toBe(true));
  expect(slice.responseTo(slice.review.id)).toBe('Спасибо!');
  expect(slice.responseTo(slice.other.id)).toBe(slice.other.response);
});

it('a form that opened after another was closed in the middle of sending stays as it is', async () => {
  const slice = await open();
  const closeFirst = slice.initializeReviewResponse({ reviewId: slice.review.id, text: 'Первый' });
  slice.saveReviewResponse();
  slice.initializeReviewResponse({ reviewId: slice.other.id, text: 'Второй' });
  closeFirst();
  await vi.waitFor(() => expect(slice.responseTo(slice.review.id)).toBe('Первый'));
  expect(slice.getState().reviewResponse).toEqual({
    reviewId: slice.other.id,
    text: 'Второй',
    invalidMessage: '',
    request: false,
    successfulRequest: false,
  });
  expect(slice.responseTo(slice.other.id)).toBe(slice.other.response);
});
