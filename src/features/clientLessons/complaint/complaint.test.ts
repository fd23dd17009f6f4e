import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { createSandbox, type Sandbox } from '../../../../sandbox';
import { connectAs } from '../../../../sandbox/connectAs';
import { ComplaintObjectType } from '../../../api';
import { bindToasts } from '../../../app/notices';
import { bindSessionService } from '../../../app/sessionService';
import { createPlainStore } from '../../../app/store';
import { createComplaintControls, initialState } from './complaint';

const COMPLAINT = '/api/complaint';
const answer = { objectType: ComplaintObjectType.Review, objectId: 7, commentsHeader: 'Жалоба на ответ на отзыв.' };

let sandbox: Sandbox;
const showToast = vi.fn();

const start = () => {
  const [getState, setState] = createPlainStore()(initialState);
  const controls = createComplaintControls(getState, setState);
  controls.initialize(answer);
  return { ...controls, getState };
};

beforeEach(() => {
  sandbox = createSandbox();
  connectAs(sandbox);
  bindToasts({ showToast, deleteToast: () => {} });
});

afterEach(() => {
  bindToasts();
  bindSessionService();
});

it('needs a reason, and sends it as it was typed', async () => {
  const { setComments, createComplaint, getState } = start();
  setComments(' \n\t');
  createComplaint();
  expect(getState()).toMatchObject({ invalidMessage: 'Укажите причину', request: false });
  setComments(' Грубость ');
  expect(getState().invalidMessage).toBe('');
  createComplaint();
  await vi.waitFor(() => expect(getState()).toMatchObject({ successfullyRequested: true, request: false }));
  expect(sandbox.requests(COMPLAINT)).toMatchObject([
    { body: { objectType: 6, objectId: 7, comments: 'Жалоба на ответ на отзыв.\n\n Грубость ', reason: '' } },
  ]);
});

it('keeps the text of a refused complaint', async () => {
  const { setComments, createComplaint, getState } = start();
  setComments('Грубость');
  sandbox.next(COMPLAINT, { refuse: {} });
  createComplaint();
  await vi.waitFor(() => expect(showToast).toHaveBeenCalled());
  expect(getState()).toMatchObject({ comments: 'Грубость', request: false, successfullyRequested: false });
});

it('shows nothing of a complaint whose form was left', async () => {
  const { setComments, createComplaint, reset, getState } = start();
  setComments('Грубость');
  createComplaint();
  reset();
  await vi.waitFor(() => expect(sandbox.requests(COMPLAINT)).toHaveLength(1));
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(getState()).toEqual(initialState);
});
