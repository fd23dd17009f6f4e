import { beforeEach, expect, it, vi } from 'vitest';
import { createSandbox, type Sandbox } from '../../../../sandbox';
import { connectAs } from '../../../../sandbox/connectAs';
import { BORIS } from '../../../../sandbox/phones';
import { VerifyingDocumentType } from '../../../api';
import { createPlainStore } from '../../../app/store';
import { DocumentVerificationStatus } from '../../../enums';
import { FilePicker, type PickedFile } from '../../../platform/filePicker';
import { initialState } from './state';
import { createVerificationControls } from './verification';

const SEND = '/api/teacher/verify/document';
const { Person, Education } = VerifyingDocumentType;
const { NotSet, InProcess, Approved } = DocumentVerificationStatus;

let sandbox: Sandbox;

const file = new File(['<svg/>'], 'passport.svg', { type: 'image/svg+xml' });
const photo: PickedFile = { name: file.name, mimeType: file.type, size: file.size, imagePreview: 'blob:photo', file };

const open = async () => {
  const [getState, setState] = createPlainStore()(initialState);
  const controls = createVerificationControls(getState, setState);
  const close = controls.initialize();
  await vi.waitFor(() => expect(getState().initialized).toBe(true));
  const pick = async (document: Parameters<typeof controls.attachDocument>[0]) => {
    controls.attachDocument(document);
    await vi.waitFor(() => expect(getState().file).toBe(photo));
  };
  return { ...controls, getState, close, pick };
};

beforeEach(() => {
  sandbox = createSandbox();
  connectAs(sandbox, BORIS);
  vi.spyOn(FilePicker, 'openDocumentPickerWeb').mockResolvedValue([photo]);
});

it('marks the diploma that was sent, and no other document', async () => {
  const { getState, pick, verifyDocument } = await open();
  const before = getState().educations.map(({ verificationState }) => verificationState);
  await pick({ type: Education, educationId: getState().educations[1]?.id });
  await Promise.all([verifyDocument(), verifyDocument()]);
  expect(getState()).toMatchObject({ documentSuccessfullyUploaded: true, personVerificationState: Approved });
  expect(getState().educations.map(({ verificationState }) => verificationState)).toEqual(before.with(1, InProcess));
  expect(sandbox.requests(SEND)).toHaveLength(1);
});

it('says nothing over the next photo of one that was closed while it was sent, but marks its document', async () => {
  const { getState, pick, verifyDocument, resetDocument } = await open();
  await pick({ type: Person });
  const sending = verifyDocument();
  resetDocument();
  await pick({ type: Education, educationId: getState().educations[0]?.id });
  await sending;
  expect(getState()).toMatchObject({
    personVerificationState: InProcess,
    documentSuccessfullyUploaded: false,
    documentUploading: false,
    file: photo,
  });
});

it.each([
  [{ status: 500 }, ''],
  [{ refuse: { errorMessage: 'Фото размыто.' } }, 'Фото размыто.'],
])('says why, and opens the next photo, after %j', async (effect, documentRefusal) => {
  const { getState, pick, verifyDocument, resetDocument } = await open();
  sandbox.next(SEND, effect);
  await pick({ type: Person });
  await verifyDocument();
  expect(getState()).toMatchObject({
    documentUploadingError: true,
    documentRefusal,
    personVerificationState: Approved,
  });
  resetDocument();
  await pick({ type: Person });
  expect(getState()).toMatchObject({ documentUploadingError: false, documentUploading: false });
});

it('has forgotten all when its tab has closed, whatever was on its way', async () => {
  const { getState, attachDocument, close } = await open();
  attachDocument({ type: Person });
  close();
  await new Promise((resolve) => setTimeout(resolve));
  expect(getState()).toEqual(initialState);
});

it('loads again after a failure', async () => {
  sandbox.next('/api/teacher/myInfo', { status: 500 });
  const [getState, setState] = createPlainStore()(initialState);
  const { initialize, retryLoading } = createVerificationControls(getState, setState);
  initialize();
  await vi.waitFor(() => expect(getState().loadingError).toBe(true));
  expect(getState().personVerificationState).toBe(NotSet);
  await retryLoading();
  expect(getState()).toMatchObject({ loadingError: false, initialized: true, personVerificationState: Approved });
});
