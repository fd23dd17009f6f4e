import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { createSandbox, type Sandbox } from '../../../../sandbox';
import { connectAs, findPerson } from '../../../../sandbox/connectAs';
import { byId } from '../../../../sandbox/find';
import { BORIS } from '../../../../sandbox/phones';
import { type Certificate, type EditableEducation, type EditableTeacher, getTeacherEditInfoMW } from '../../../api';
import { AppEvents, emit, subscribe, TeacherProfileEvents } from '../../../app/events';
import { bindAlerts, bindToasts, type ToastOptions } from '../../../app/notices';
import { bindSessionService } from '../../../app/sessionService';
import { createPlainStore } from '../../../app/store';
import type { PickedFile } from '../../../platform/filePicker.types';
import { type TeacherEditState, teacherEditInitialState } from './state';
import { createTeacherEditControls } from './teacherEdit';

const INFO = '/api/teacher/edit/info';
const SAVE = 'POST /api/teacher/edit';
const PHOTO = '/api/teacher/edit/photo';
const CERTIFICATE = '/api/teacher/edit/certificate';

let sandbox: Sandbox;
let changed: () => void;
let stopListening: () => void;
let toasts: ToastOptions[];

const start = () => {
  const [getState, setState] = createPlainStore()<TeacherEditState>(teacherEditInitialState);
  const groups = createTeacherEditControls(getState, setState, () => {});
  const waitForLoad = () => vi.waitFor(() => expect(getState().teacherInfoRequest).toBe(false));
  return {
    ...groups,
    ...groups.controls,
    getState,
    teacher: () => getState().teacher as EditableTeacher,
    open: async () => {
      const close = groups.controls.initialize();
      await waitForLoad();
      return close;
    },
    waitForLoad,
  };
};

const stored = async () => (await getTeacherEditInfoMW()).teacher;
const saves = () => sandbox.requests(SAVE).map(({ body }) => body as EditableTeacher);

const picture = (): PickedFile => {
  const file = new File(['<svg/>'], 'я.svg', { type: 'image/svg+xml' });
  return { name: file.name, mimeType: file.type, size: file.size, imagePreview: 'blob:picture', file };
};

const crop = { x: 0, y: 0, width: 650, height: 1040, rotate: 0, originalWidth: 650, originalHeight: 1040 };

beforeEach(() => {
  sandbox = createSandbox({ now: '2026-03-10T12:00:00' });
  connectAs(sandbox, BORIS);
  changed = vi.fn();
  stopListening = subscribe(TeacherProfileEvents.CHANGE_PROFILE, () => changed());
  toasts = [];
  bindAlerts(() => {});
  bindToasts({
    showToast: (toast) => toasts.push(toast),
    deleteToast: (key) => {
      toasts = toasts.filter((toast) => toast.key !== key);
    },
  });
});

afterEach(() => {
  stopListening();
  bindAlerts();
  bindToasts();
  bindSessionService();
});

describe('the profile', () => {
  it('is saved whole after every change, and told to the rest of the app when the editor has closed', async () => {
    const editor = start();
    const close = await editor.open();
    const { teachingSubjects, ...rest } = editor.teacher();
    await editor.saveLessonDuration(45);
    const free = { price: 0, priceExternal: 0, priceRemote: 0 };
    expect(saves()).toEqual([
      { ...rest, lessonDuration: 45, teachingSubjects: teachingSubjects.map((subject) => ({ ...subject, ...free })) },
    ]);
    expect(editor.getState().validationResult?.valid).toBe(false);
    expect(changed).not.toHaveBeenCalled();
    close();
    await vi.waitFor(() => expect(changed).toHaveBeenCalledOnce());
    expect(editor.getState()).toEqual(teacherEditInitialState);
  });

  it('that could not be loaded is loaded again, and nothing is sent before', async () => {
    sandbox.next(INFO, { status: 500 });
    const editor = start();
    await editor.open();
    expect(editor.getState().loadingError).toBe(true);
    await editor.saveLessonFormat({ isHomeLessons: false });
    expect(saves()).toEqual([]);
    await editor.retryLoading();
    expect(editor.getState()).toMatchObject({ loadingError: false, teacher: { lastName: 'Образцов' } });
  });

  it('whose editor has closed meanwhile is not taken over', async () => {
    const editor = start();
    const reply = sandbox.hold(INFO);
    const close = editor.initialize();
    await vi.waitFor(() => expect(sandbox.requests(INFO)).toHaveLength(1));
    close();
    reply();
    await new Promise((resolve) => setTimeout(resolve, 20));
    expect(editor.getState()).toEqual(teacherEditInitialState);
  });

  it('takes the last change of a screen that closes after the editor', async () => {
    const editor = start();
    const close = await editor.open();
    close();
    await editor.saveTeacherInformation('новый');
    expect((await stored()).information).toBe('новый');
    expect(changed).toHaveBeenCalledOnce();
  });

  it('is never overtaken by an older one, and opens again with what is still to be sent', async () => {
    const editor = start();
    const close = await editor.open();
    const reply = sandbox.hold(SAVE);
    editor.saveTeacherInformation('первый');
    await vi.waitFor(() => expect(saves()).toHaveLength(1));
    editor.saveTeacherInformation('второй');
    editor.saveTeacherInformation('третий');
    close();
    await editor.open();
    expect(editor.teacher().information).toBe('третий');
    expect(editor.getState().saveRequest).toBe(true);
    expect(editor.isUnsaved()).toBe(true);
    reply();
    await vi.waitFor(() => expect(editor.getState().saveRequest).toBe(false));
    expect(saves().map(({ information }) => information)).toEqual(['первый', 'третий']);
    expect(editor.isUnsaved()).toBe(false);
  });
});

describe('what was done elsewhere meanwhile', () => {
  const profile = () => byId(sandbox.world.teachers, 2).profile;
  const first = <Entry>([entry]: Entry[]) => entry as Entry;
  const someId = () => sandbox.world.newId();

  /** On his phone; on this page, where he saw nothing of it; and what has come of both. */
  const cases: [string, () => void, (editor: ReturnType<typeof start>) => unknown, () => unknown, unknown][] = [
    [
      'an address beside a text',
      () => profile().teachingPlaces.push({ ...first(profile().teachingPlaces), id: someId(), comments: 'с телефона' }),
      ({ saveTeacherInformation }) => saveTeacherInformation('отсюда'),
      () => [profile().teachingPlaces.at(-1)?.comments, profile().information],
      ['с телефона', 'отсюда'],
    ],
    [
      'an education beside another one',
      () => profile().educations.push({ ...first(profile().educations), id: someId(), comments: 'с телефона' }),
      ({ teacher, saveEducation }) => {
        const { id: _id, ...education } = first(teacher().educations);
        return saveEducation({ ...education, comments: 'отсюда' });
      },
      () =>
        profile()
          .educations.map(({ comments }) => comments)
          .slice(-2),
      ['с телефона', 'отсюда'],
    ],
    [
      "a subject's price beside its remark",
      () => {
        first(profile().teachingSubjects).price = 4321;
      },
      ({ teacher, saveSubject, subjectEditControls: { openSubjectEditor } }) => {
        const subject = first(teacher().teachingSubjects);
        openSubjectEditor(subject);
        return saveSubject({ ...subject, pureComments: 'отсюда' });
      },
      () => first(profile().teachingSubjects),
      expect.objectContaining({ price: 4321, pureComments: 'отсюда' }),
    ],
    [
      'a deletion of what is being edited',
      () => profile().educations.splice(0, 1),
      ({ teacher, saveEducation, educationEditControls: { openEducationEditor } }) => {
        const education = first(teacher().educations);
        openEducationEditor(education);
        return saveEducation({ ...education, comments: 'отсюда' });
      },
      () => profile().educations.filter(({ comments }) => comments === 'отсюда').length,
      1,
    ],
    [
      'a deletion beside another one',
      () => profile().certificates.splice(0, 1),
      ({ teacher, deleteCertificate }) => deleteCertificate(teacher().certificates[1]?.id ?? 0),
      () => profile().certificates.length,
      1,
    ],
  ];

  const idsOf = ({ teachingSubjects, educations, teachingPlaces, certificates }: EditableTeacher) =>
    [teachingSubjects, educations, teachingPlaces, certificates].map((list) => list.map(({ id }) => id));

  it.each(cases)('stays: %s', async (_what, onPhone, here, read, expected) => {
    const editor = start();
    const close = await editor.open();
    onPhone();
    await here(editor);
    expect(read()).toEqual(expected);
    expect(idsOf(editor.teacher())).toEqual(idsOf(await stored()));
    close();
  });

  it.each([
    ['answered', {}],
    ['lost', { lost: true }],
    ['failed', { status: 500 }],
  ])('a new entry is stored once, whatever becomes of it next, when its save was %s', async (_how, effect) => {
    const editor = start();
    const close = await editor.open();
    const { length } = profile().educations;
    const { id: _id, ...education } = first(editor.teacher().educations);
    sandbox.next(SAVE, effect);
    await editor.saveEducation({ ...education, graduationYear: 1999 });
    const added = editor.teacher().educations.at(-1) as EditableEducation;
    editor.educationEditControls.openEducationEditor(added);
    await editor.saveTeacherInformation('дальше');
    await editor.saveEducation({ ...added, comments: 'очно' });
    expect(profile().educations).toHaveLength(length + 1);
    expect(profile().educations.at(-1)).toMatchObject({ graduationYear: 1999, comments: 'очно' });
    close();
  });

  it('a new entry is stored once, also when what was asked for before it is answered after it', async () => {
    const editor = start();
    const close = await editor.open();
    const { length } = profile().educations;
    const { id: _id, ...education } = first(editor.teacher().educations);
    sandbox.next(INFO, { overtaken: true });
    const saved = editor.saveEducation({ ...education, graduationYear: 1999 });
    await vi.waitFor(() => expect(sandbox.requests(INFO)).toHaveLength(2));
    const added = editor.teacher().educations.at(-1) as EditableEducation;
    const reply = sandbox.hold(INFO);
    emit(AppEvents.BACKGROUND_STATE);
    await vi.waitFor(() => expect(sandbox.requests(INFO)).toHaveLength(3));
    // Lets the older answer go.
    await stored();
    await new Promise((resolve) => setTimeout(resolve, 50));
    reply();
    await saved;
    await editor.saveEducation({ ...added, comments: 'очно' });
    expect(profile().educations).toHaveLength(length + 1);
    close();
  });

  it.each([
    ['an entry', undefined],
    ['a new entry', 1999],
  ])('%s stays deleted, whatever became of its earlier saves', async (_what, graduationYear) => {
    const editor = start();
    const close = await editor.open();
    const { length } = profile().educations;
    const { id, ...education } = first(editor.teacher().educations);
    sandbox.next(SAVE, { status: 500 });
    await editor.saveEducation(graduationYear ? { ...education, graduationYear } : { id, ...education, comments: 'а' });
    sandbox.next(SAVE, { status: 502, lost: true });
    const changed = editor.teacher().educations.at(graduationYear ? -1 : 0) as EditableEducation;
    await editor.saveEducation({ ...changed, comments: 'б' });
    sandbox.next(SAVE, { status: 502, lost: true });
    await editor.deleteEducation(changed.id);
    await editor.saveTeacherInformation('дальше');
    expect(profile().educations).toHaveLength(graduationYear ? length : length - 1);
    expect(idsOf(editor.teacher())).toEqual(idsOf(await stored()));
    close();
  });

  it('is seen at the return, with what is still to be saved from here', async () => {
    const editor = start();
    const close = await editor.open();
    sandbox.next(SAVE, { status: 500 });
    await editor.saveTeacherInformation('отсюда');
    profile().lessonDuration = 90;
    emit(AppEvents.FOREGROUND_STATE);
    await vi.waitFor(() => expect(editor.teacher()).toMatchObject({ information: 'отсюда', lessonDuration: 90 }));
    close();
  });
});

describe('a refused save', () => {
  const refuse = () => sandbox.next(SAVE, { refuse: { errorMessage: 'Слишком низкая стоимость' } });

  it('keeps the change and the verdict, says why, and is repeated by a press', async () => {
    const editor = start();
    await editor.open();
    const { validationResult } = editor.getState();
    refuse();
    await editor.saveTeacherInformation('новый');
    expect(editor.getState()).toMatchObject({
      savingError: 'Последние изменения не сохранены. Слишком низкая стоимость',
      validationResult,
    });
    expect(editor.teacher().information).toBe('новый');
    editor.retrySaving();
    await vi.waitFor(() => expect(editor.getState().savingError).toBe(''));
    expect((await stored()).information).toBe('новый');
  });

  it('loses nothing when the editor closes: a toast repeats it, and the next opening shows the change', async () => {
    const editor = start();
    const close = await editor.open();
    refuse();
    refuse();
    await editor.saveTeacherInformation('новый');
    close();
    await vi.waitFor(() => expect(toasts).toHaveLength(1));
    const closeAgain = await editor.open();
    expect(editor.getState()).toMatchObject({
      savingError: 'Последние изменения не сохранены. Слишком низкая стоимость',
    });
    expect(editor.teacher().information).toBe('новый');
    expect(toasts).toEqual([]);

    refuse();
    closeAgain();
    await vi.waitFor(() => expect(toasts).toHaveLength(1));
    toasts[0]?.onPress?.();
    await vi.waitFor(() => expect(changed).toHaveBeenCalled());
    expect((await stored()).information).toBe('новый');
  });
});

describe('a photo', () => {
  const choose = ({ avatarEditControls }: ReturnType<typeof start>) => {
    avatarEditControls.openAvatarEditor();
    avatarEditControls.setFile(picture());
    avatarEditControls.setCropParams(crop);
    avatarEditControls.nextStep();
    avatarEditControls.setCropParams({ ...crop, height: 650 });
  };

  it('goes up with both crops and shows in the profile, whose verdict is read anew', async () => {
    findPerson(sandbox, BORIS).photo = '';
    const editor = start();
    await editor.open();
    expect(editor.getState().validationResult?.groups.photo?.valid).toBe(false);
    const before = editor.teacher().photoPathSquareLarge;
    choose(editor);
    editor.avatarEditControls.nextStep();
    editor.avatarEditControls.nextStep();
    await vi.waitFor(() => expect(editor.getState().editAvatar.uploadingComplete).toBe(true));
    expect(editor.getState().editAvatar.photoLoadingProgress).toBe(100);
    expect(sandbox.requests(PHOTO)).toMatchObject([
      { body: { rect: JSON.stringify(crop), square: JSON.stringify({ ...crop, height: 650 }) } },
    ]);
    expect(editor.teacher().photoPathSquareLarge).not.toBe(before);
    await vi.waitFor(() => expect(editor.getState().validationResult?.groups.photo?.valid).toBe(true));
  });

  it('on its way holds no save back, and what is edited then goes on being edited', async () => {
    const editor = start();
    const close = await editor.open();
    const before = editor.teacher().photoPathSquareLarge;
    choose(editor);
    const reply = sandbox.hold(PHOTO);
    editor.avatarEditControls.nextStep();
    await vi.waitFor(() => expect(sandbox.requests(PHOTO)).toHaveLength(1));
    const { id: _id, ...education } = editor.teacher().educations[0] as EditableEducation;
    await editor.saveEducation(education);
    const added = editor.teacher().educations.at(-1) as EditableEducation;
    expect(editor.isUnsaved()).toBe(true);
    reply();
    await vi.waitFor(() => expect(editor.teacher().photoPathSquareLarge).not.toBe(before));
    expect(editor.isUnsaved()).toBe(false);
    await editor.saveEducation({ ...added, comments: 'с отличием' });
    expect((await stored()).educations.at(-1)?.comments).toBe('с отличием');
    close();
    await vi.waitFor(() => expect(changed).toHaveBeenCalledOnce());
  });

  it('stays when a save ends that began before it', async () => {
    const editor = start();
    await editor.open();
    const before = editor.teacher().photoPathSquareLarge;
    const reply = sandbox.hold(SAVE);
    const saved = editor.saveTeacherInformation('новый');
    await vi.waitFor(() => expect(saves()).toHaveLength(1));
    choose(editor);
    editor.avatarEditControls.nextStep();
    await vi.waitFor(() => expect(editor.getState().editAvatar.uploadingComplete).toBe(true));
    sandbox.always(INFO, { status: 500 });
    reply();
    await saved;
    await vi.waitFor(() => expect(editor.teacher().photoPathSquareLarge).not.toBe(before));
  });

  it('that was refused tells why, can be sent again, and leaves an editor opened since alone', async () => {
    const editor = start();
    await editor.open();
    choose(editor);
    sandbox.next(PHOTO, { refuse: { errorMessage: 'На фото нет лица.' } });
    editor.avatarEditControls.nextStep();
    await vi.waitFor(() => expect(editor.getState().editAvatar.uploadingError).toMatch(/\. На фото нет лица\.$/));

    const reply = sandbox.hold(PHOTO);
    editor.avatarEditControls.retryUpload();
    editor.avatarEditControls.retryUpload();
    await vi.waitFor(() => expect(sandbox.requests(PHOTO)).toHaveLength(2));
    const before = editor.teacher().photoPathSquareLarge;
    editor.avatarEditControls.reset();
    editor.avatarEditControls.openAvatarEditor();
    reply();
    await vi.waitFor(() => expect(editor.teacher().photoPathSquareLarge).not.toBe(before));
    expect(editor.getState().editAvatar).toEqual({ ...teacherEditInitialState.editAvatar, editorVisibility: true });
  });
});

it('a certificate is not deleted by a save that began while it went up', async () => {
  const editor = start();
  await editor.open();
  const { certificateEditControls } = editor;
  const count = editor.teacher().certificates.length;
  certificateEditControls.initialize();
  certificateEditControls.setFile(picture());
  const onValid = vi.fn(certificateEditControls.uploadCertificate);
  certificateEditControls.checkValidity({ onValid });
  expect(onValid).not.toHaveBeenCalled();
  expect(editor.getState().editCertificate.validity.certificateName).not.toBe('');
  certificateEditControls.setCertificateName('Диплом');

  const reply = sandbox.hold(CERTIFICATE);
  certificateEditControls.checkValidity({ onValid });
  await vi.waitFor(() => expect(sandbox.requests(CERTIFICATE)).toHaveLength(1));
  const saved = editor.saveTeacherInformation('новый');
  reply();
  await saved;
  expect(editor.teacher().certificates.at(-1)).toMatchObject({ name: 'Диплом' });
  expect((await stored()).certificates).toHaveLength(count + 1);
});

it.each([
  ['as usual', {}],
  ['though its answer got lost', { status: 502, lost: true }],
])('a certificate that was uploaded %s and described anew at once is there once', async (_how, effect) => {
  const editor = start();
  await editor.open();
  const { certificateEditControls } = editor;
  const { length } = editor.teacher().certificates;
  certificateEditControls.initialize();
  certificateEditControls.setFile(picture());
  certificateEditControls.setCertificateName('Диплом');
  sandbox.next(CERTIFICATE, effect);
  sandbox.always(INFO, { delay: 200 });
  certificateEditControls.uploadCertificate();
  await vi.waitFor(() => expect(editor.getState().editCertificate.uploadingComplete).toBe(true), { interval: 5 });
  const added = editor.teacher().certificates.at(-1) as Certificate;
  await editor.saveCertificate({ ...added, name: 'Диплом с отличием' });
  const { certificates } = await stored();
  expect([certificates.length, certificates.at(-1)?.name]).toEqual([length + 1, 'Диплом с отличием']);
});

it.each([
  ['went up before it, though the profile could not be read since', false],
  ['was still going up', true],
])('a certificate that fails is not taken for one of the same name that %s', async (_what, isUnderWay) => {
  const editor = start();
  await editor.open();
  const { certificateEditControls } = editor;
  const upload = () => {
    certificateEditControls.initialize();
    certificateEditControls.setFile(picture());
    certificateEditControls.setCertificateName('Диплом');
    certificateEditControls.uploadCertificate();
  };
  const reply = sandbox.hold(CERTIFICATE);
  upload();
  if (!isUnderWay) {
    sandbox.next(INFO, { status: 500 });
    reply();
  }
  await vi.waitFor(() => expect(editor.getState().uploadRequest).toBe(isUnderWay));
  certificateEditControls.reset();
  sandbox.next(CERTIFICATE, { status: 500 });
  upload();
  reply();
  await vi.waitFor(() => expect(editor.getState().uploadRequest).toBe(false));
  expect(editor.getState().editCertificate.uploadingComplete).toBe(false);
});
