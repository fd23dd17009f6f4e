import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { createSandbox, type Sandbox } from '../../../../sandbox';
import { connectAs } from '../../../../sandbox/connectAs';
import { byId } from '../../../../sandbox/find';
import { BORIS } from '../../../../sandbox/phones';
import { toLesson } from '../../../../sandbox/views/lessons';
import { getLessonCourseFullMW } from '../../../api';
import { dayjs } from '../../../app/dates';
import { AppEvents, emit, subscribe, TeacherLessonCoursesEvents } from '../../../app/events';
import { noteSignOut } from '../../../app/latest';
import { bindSessionService } from '../../../app/sessionService';
import { createPlainStore } from '../../../app/store';
import { HOUR } from '../../../app/utils';
import { createPupilProfileControls } from './pupilProfile';
import { type PupilProfileState, pupilProfileInitialState } from './state';

const UPDATE = '/api/teacher/lessonCourses/update';
const CARDS = '/api/teacher/lessonsByIds';
const FULL = '/api/teacher/lessonCourses/full';

/** Two pupils of the teacher; the first has lessons before and after the sandbox's day. */
const PUPIL = 200;
const OTHER = 204;
const now = '2026-03-10T12:00:00';

let sandbox: Sandbox;

const start = () => {
  const [getState, setState] = createPlainStore()<PupilProfileState>(pupilProfileInitialState);
  const groups = createPupilProfileControls(getState, setState);
  const { controls } = groups;
  return {
    ...groups,
    ...controls,
    getState,
    course: () => getState().lessonCourse,
    open: async (id: number) => {
      const close = controls.initialize(id);
      await vi.waitFor(() => expect(getState().lessonCourse?.id).toBe(id));
      controls.handleLessonIndexChange(getState().initialLessonIndex);
      return close;
    },
  };
};

const hearOf = (event: TeacherLessonCoursesEvents) => {
  const heard = vi.fn();
  stops.push(subscribe(event, heard));
  return heard;
};
let stops: (() => void)[] = [];

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(now) });
  sandbox = createSandbox({ now });
  connectAs(sandbox, BORIS);
});

afterEach(() => {
  for (const stop of stops) stop();
  stops = [];
  noteSignOut();
  vi.useRealTimers();
  vi.unstubAllEnvs();
  bindSessionService();
});

it('begins with the next lesson and loads the lessons around it', async () => {
  const profile = start();
  await profile.open(PUPIL);
  const { tinyLessons, initialLessonIndex } = profile.getState();
  const isToCome = ({ dateFrom }: { dateFrom: string }) => dayjs(dateFrom).isAfter(dayjs());
  expect(tinyLessons.map(isToCome).indexOf(true)).toBe(initialLessonIndex);
  const around = tinyLessons.slice(initialLessonIndex - 2, initialLessonIndex + 3).map(({ id }) => id);
  await vi.waitFor(() => expect([...profile.getState().displayedLessons.keys()]).toEqual(around));
});

it('ends with the cards in view, whichever reply comes last, and can load failed ones again', async () => {
  const profile = start();
  await profile.open(PUPIL);
  sandbox.next(CARDS, { overtaken: true });
  profile.handleLessonIndexChange(0);
  await profile.handleLessonIndexChange(7);
  await new Promise((resolve) => setTimeout(resolve, 50));
  const shown = profile.getState().tinyLessons[7]?.id ?? 0;
  expect(profile.getState().displayedLessons.has(shown)).toBe(true);
  sandbox.next(CARDS, { status: 500 });
  await profile.handleLessonIndexChange(1);
  expect(profile.getState().loadingError).toBe(true);
  await profile.retry(PUPIL);
  await vi.waitFor(() => expect(profile.getState().displayedLessons.size).toBe(4));
  expect(profile.getState().loadingError).toBe(false);
});

it('tells a failed load from a pupil who is not there', async () => {
  const profile = start();
  sandbox.next(FULL, { status: 500 });
  profile.initialize(PUPIL);
  await vi.waitFor(() => expect(profile.getState()).toMatchObject({ loadingError: true, isMissing: false }));
  profile.initialize(1);
  await vi.waitFor(() => expect(profile.getState()).toMatchObject({ loadingError: true, isMissing: true }));
});

it.each([
  {
    what: 'a pause',
    call: '/api/teacher/LessonCourses/:id/suspend',
    event: TeacherLessonCoursesEvents.SUSPEND_LESSON_COURSE,
    act: (profile: ReturnType<typeof start>) => {
      profile.suspendLessonCourseControls.setSuspendTillDate(dayjs('2026-04-01'));
      return profile.suspendLessonCourseControls.suspendLessonCourse();
    },
    changed: { isSuspended: true, suspendTillDate: '2026-04-01T00:00:00Z' },
  },
  {
    what: 'an end',
    call: '/api/teacher/LessonCourses/:id/deactivate',
    event: TeacherLessonCoursesEvents.DEACTIVATE_LESSON_COURSE,
    act: (profile: ReturnType<typeof start>) => {
      profile.deactivateLessonCourseControls.toggleActionConfirmed();
      return profile.deactivateLessonCourseControls.deactivateLessonCourse();
    },
    changed: { isActive: false },
  },
  {
    what: 'a new contact',
    call: '/api/teacher/lessonCourses/userContact',
    event: TeacherLessonCoursesEvents.SAVE_LESSON_COURSE_USER_CONTACT,
    act: (profile: ReturnType<typeof start>) => {
      profile.lessonCourseUserContactControls.setUserContactAlias(' Папа ');
      profile.lessonCourseUserContactControls.setUserContactPhoneNumber('+79161234567');
      return profile.lessonCourseUserContactControls.saveLessonCourseUserContact();
    },
    changed: { contacts: expect.arrayContaining([expect.objectContaining({ alias: 'Папа' })]) },
  },
])('$what that is answered late belongs to its own pupil', async ({ call, event, act, changed }) => {
  const heard = hearOf(event);
  const profile = start();
  const close = await profile.open(PUPIL);
  const reply = sandbox.hold(call);
  const late = act(profile);
  close();
  await profile.open(OTHER);
  const other = profile.course();
  reply();
  await late;
  expect(heard).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ id: PUPIL, ...changed }));
  expect(profile.course()).toEqual(other);
});

it('shows no lesson to come after the end of a course', async () => {
  const profile = start();
  await profile.open(PUPIL);
  profile.deactivateLessonCourseControls.toggleActionConfirmed();
  expect(await profile.deactivateLessonCourseControls.deactivateLessonCourse()).toBe(true);
  await vi.waitFor(() => expect(profile.getState().tinyLessons.every(({ dateFrom }) => dateFrom < now)).toBe(true));
  expect(profile.course()?.stats.totalLessonsCount).toBe(profile.getState().tinyLessons.length);
});

it('leaves a form alone that was opened after the one that was sent', async () => {
  const profile = start();
  const { open, setSuspendTillDate, suspendLessonCourse } = profile.suspendLessonCourseControls;
  await profile.open(PUPIL);
  const close = open();
  setSuspendTillDate(dayjs('2026-04-01'));
  const reply = sandbox.hold('/api/teacher/LessonCourses/:id/suspend');
  const late = suspendLessonCourse();
  expect(await suspendLessonCourse()).toBe(false);
  open();
  close();
  setSuspendTillDate(dayjs('2026-05-01'));
  reply();
  expect(await late).toBe(false);
  expect(profile.getState().suspendLessonCourse).toMatchObject({
    request: false,
    suspendTillDate: '2026-05-01T00:00:00Z',
  });
});

it('begins with a contact as it was saved last, not as the page was given it', async () => {
  const profile = start();
  const { initialize, setUserContactAlias, setUserContactPhoneNumber, saveLessonCourseUserContact } =
    profile.lessonCourseUserContactControls;
  await profile.open(PUPIL);
  initialize();
  setUserContactAlias('Папа');
  setUserContactPhoneNumber('+79161234567');
  await saveLessonCourseUserContact();
  const contact = profile.course()?.contacts.at(-1);
  initialize(contact);
  setUserContactAlias('Бабушка');
  await saveLessonCourseUserContact();
  initialize(contact);
  expect(profile.getState().editLessonCourseUserContact.alias).toBe('Бабушка');
});

it('knows a contact that was saved or deleted though the answer gets lost, and an older one with his number', async () => {
  const CONTACT = '/api/teacher/lessonCourses/userContact';
  const profile = start();
  const form = profile.lessonCourseUserContactControls;
  const savePapa = () => {
    form.initialize();
    form.setUserContactAlias('Папа');
    form.setUserContactPhoneNumber('+79161234567');
    return form.saveLessonCourseUserContact();
  };
  await profile.open(PUPIL);
  const before = profile.course()?.contacts ?? [];
  sandbox.next(CONTACT, { lost: true, status: 504 });
  expect(await savePapa()).toBe(true);
  expect(profile.course()?.contacts).toHaveLength(before.length + 1);
  expect(await savePapa()).toBe(false);
  form.initialize(profile.course()?.contacts.at(-1));
  sandbox.next(CONTACT, { lost: true, status: 504 });
  expect(await form.deleteLessonCourseUserContact()).toBe(false);
  expect(await form.deleteLessonCourseUserContact()).toBe(true);
  expect(profile.course()?.contacts).toEqual(before);
});

it('saves a note at closing, and shows it when the pupil is opened again at once', async () => {
  const profile = start();
  const close = await profile.open(PUPIL);
  profile.setDraftNotes('Любит шахматы');
  sandbox.next(UPDATE, { delay: 50 });
  close();
  await profile.open(PUPIL);
  expect(profile.getState().draftNotes).toBe('Любит шахматы');
  expect(sandbox.requests(UPDATE)).toHaveLength(1);
  expect(byId(sandbox.world.courses, PUPIL).teacherNotes).toBe('Любит шахматы');
});

it('sends a failed save again at closing, and never loses the note', async () => {
  const profile = start();
  const close = await profile.open(PUPIL);
  profile.setDraftNotes('Любит шахматы');
  sandbox.next(UPDATE, { status: 500 });
  profile.saveNotes();
  await vi.waitFor(() => expect(sandbox.requests(UPDATE)).toHaveLength(1));
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(profile.hasUnsavedNotes()).toBe(true);
  sandbox.next(UPDATE, { status: 500 });
  close();
  const closeAgain = await profile.open(PUPIL);
  expect(profile.getState().draftNotes).toBe('Любит шахматы');
  closeAgain();
  await vi.waitFor(() => expect(byId(sandbox.world.courses, PUPIL).teacherNotes).toBe('Любит шахматы'));
  expect(sandbox.requests(UPDATE)).toHaveLength(3);
  await vi.waitFor(() => expect(profile.hasUnsavedNotes()).toBe(false));
});

it('stores a note once that is corrected after a failed save and again after one whose answer got lost', async () => {
  const heard = hearOf(TeacherLessonCoursesEvents.CHANGE_LESSON_COURSE);
  const profile = start();
  const close = await profile.open(PUPIL);
  const save = async (note: string, effect: object) => {
    const before = sandbox.requests(UPDATE).length;
    sandbox.next(UPDATE, effect);
    profile.setDraftNotes(note);
    profile.saveNotes();
    await vi.waitFor(() => expect(sandbox.requests(UPDATE)).toHaveLength(before + 1));
    await new Promise((resolve) => setTimeout(resolve, 20));
  };
  await save('Готовимся к ОГЕ', { status: 500 });
  await save('Готовимся к ЕГЭ', { status: 502, lost: true });
  close();
  await vi.waitFor(() => expect(profile.hasUnsavedNotes()).toBe(false));
  expect(byId(sandbox.world.courses, PUPIL).teacherNotes).toBe('Готовимся к ЕГЭ');
  expect(heard).toHaveBeenLastCalledWith(expect.objectContaining({ teacherNotes: 'Готовимся к ЕГЭ' }));
});

it('still knows of a note that was not taken when that of another pupil was', async () => {
  const profile = start();
  await profile.open(PUPIL);
  profile.setDraftNotes('Любит шахматы');
  sandbox.next(UPDATE, { status: 500 });
  await profile.open(OTHER);
  profile.setDraftNotes('Любит музыку');
  sandbox.next(UPDATE, { status: 500 });
  profile.saveNotes();
  await vi.waitFor(() => expect(byId(sandbox.world.courses, OTHER).teacherNotes).toBe('Любит музыку'));
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(profile.hasUnsavedNotes()).toBe(true);
});

it('shows what was done elsewhere when the page comes back, but for what is being typed, and saves no older text', async () => {
  const profile = start();
  await profile.open(PUPIL);
  const stored = byId(sandbox.world.courses, PUPIL);
  const { tinyLessons, initialLessonIndex } = profile.getState();
  const inView = tinyLessons[initialLessonIndex]?.id;
  const past = tinyLessons[0]?.id;
  sandbox.world.lessons = sandbox.world.lessons.filter(({ id }) => id !== past);
  stored.teacherNotes = 'Любит шахматы';
  emit(AppEvents.FOREGROUND_STATE);
  await vi.waitFor(() => expect(profile.getState().draftNotes).toBe('Любит шахматы'));
  const now = profile.getState();
  expect(now.tinyLessons).toHaveLength(tinyLessons.length - 1);
  expect(now.tinyLessons[now.initialLessonIndex]?.id).toBe(inView);
  expect(now.displayedLessons.has(inView ?? 0)).toBe(true);

  profile.setDraftPupilName('Даша');
  Object.assign(stored, { teacherComments: 'Дарья', teacherNotes: 'Любит музыку' });
  emit(AppEvents.FOREGROUND_STATE);
  await vi.waitFor(() => expect(profile.getState().draftNotes).toBe('Любит музыку'));
  expect(profile.getState().draftPupilName).toBe('Даша');
  stored.teacherNotes = 'Любит танцы';
  profile.saveNotes();
  await vi.waitFor(() => expect(stored).toMatchObject({ teacherComments: 'Даша', teacherNotes: 'Любит танцы' }));
});

it('adds what is typed to what was added to the note elsewhere, also while it is being saved', async () => {
  const stored = byId(sandbox.world.courses, PUPIL);
  stored.teacherNotes = 'Любит шахматы.';
  const profile = start();
  const close = await profile.open(PUPIL);
  profile.setDraftNotes('Любит шахматы. Купить учебник.');
  stored.teacherNotes = 'Любит шахматы. Перенёс на среду.';
  const reply = sandbox.hold(UPDATE);
  profile.saveNotes();
  await vi.waitFor(() => expect(sandbox.requests(UPDATE)).toHaveLength(1));
  profile.setDraftNotes('Любит шахматы. Купить учебник. И мел.');
  reply();
  await vi.waitFor(() => expect(stored.teacherNotes).toBe('Любит шахматы. Перенёс на среду.\nКупить учебник.'));
  expect(profile.getState().draftNotes).toBe('Любит шахматы. Купить учебник. И мел.');
  await new Promise((resolve) => setTimeout(resolve, 20));
  close();
  await vi.waitFor(() => expect(stored.teacherNotes).toBe('Любит шахматы. Перенёс на среду.\nКупить учебник.\nИ мел.'));
});

it('keeps what was added to the note elsewhere, though the page was left before that had been read', async () => {
  const stored = byId(sandbox.world.courses, PUPIL);
  const profile = start();
  await profile.open(PUPIL);
  const before = stored.teacherNotes;
  profile.setDraftNotes(`${before}Отсюда.`);
  stored.teacherNotes = 'Оттуда.';
  sandbox.next(FULL, { overtaken: true });
  profile.saveNotes();
  await vi.waitFor(() => expect(sandbox.requests(FULL)).toHaveLength(2));
  emit(AppEvents.BACKGROUND_STATE);
  await vi.waitFor(() => expect(stored.teacherNotes).toBe(`${before}Отсюда.`));
  await getLessonCourseFullMW({ lessonCourseId: PUPIL });
  await vi.waitFor(() => expect(stored.teacherNotes).toBe('Оттуда.\nОтсюда.'));
});

it('keeps a contact that was saved while the page came back', async () => {
  const profile = start();
  const close = await profile.open(PUPIL);
  const before = profile.course()?.contacts.length ?? 0;
  sandbox.next(FULL, { overtaken: true });
  emit(AppEvents.FOREGROUND_STATE);
  await vi.waitFor(() => expect(sandbox.requests(FULL)).toHaveLength(2));
  const form = profile.lessonCourseUserContactControls;
  form.initialize();
  form.setUserContactAlias('Папа');
  form.setUserContactPhoneNumber('+79161234567');
  expect(await form.saveLessonCourseUserContact()).toBe(true);
  await getLessonCourseFullMW({ lessonCourseId: PUPIL });
  await vi.waitFor(() => expect(sandbox.requests(FULL)).toHaveLength(4));
  expect(profile.course()?.contacts).toHaveLength(before + 1);
  close();
});

it('keeps what is being typed when a lesson was created or deleted', async () => {
  const profile = start();
  await profile.open(PUPIL);
  profile.setDraftPupilName('Даша');
  sandbox.world.lessons = sandbox.world.lessons.filter(({ id }) => id !== profile.getState().tinyLessons[0]?.id);
  const before = profile.getState().tinyLessons.length;
  await profile.reload();
  expect(profile.getState()).toMatchObject({ draftPupilName: 'Даша', tinyLessons: { length: before - 1 } });
});

it('keeps a note that was saved while the lessons were loaded again', async () => {
  const profile = start();
  await profile.open(PUPIL);
  // The record is read before the note is saved, and waits for the list.
  const reply = sandbox.hold('/api/teacher/lessons/tiny');
  const reloaded = profile.reload();
  await vi.waitFor(() => expect(sandbox.requests(FULL)).toHaveLength(2));
  profile.setDraftNotes('Любит шахматы');
  profile.saveNotes();
  await vi.waitFor(() => expect(profile.course()?.teacherNotes).toBe('Любит шахматы'));
  reply();
  await reloaded;
  expect(profile.getState().draftNotes).toBe('Любит шахматы');
  expect(profile.course()?.teacherNotes).toBe('Любит шахматы');
});

it.each(['Asia/Vladivostok', 'Europe/Moscow', 'America/Los_Angeles'])('follows a moved lesson in %s', async (zone) => {
  vi.stubEnv('TZ', zone);
  const profile = start();
  await profile.open(PUPIL);
  const record = byId(sandbox.world.lessons, profile.getState().tinyLessons[0]?.id ?? 0);
  Object.assign(record, { date: '2026-12-31', timeFrom: 9 * HOUR, timeTo: 10 * HOUR });
  const reloaded = profile.editLesson(toLesson(sandbox.world, record));
  expect(profile.getState().displayedLessons.get(record.id)?.date).toBe('2026-12-31T00:00:00Z');
  // A pager that begins elsewhere says so.
  profile.handleLessonIndexChange(profile.getState().initialLessonIndex);
  await reloaded;
  const { tinyLessons, initialLessonIndex } = profile.getState();
  expect(tinyLessons.at(-1)).toEqual({ id: record.id, dateFrom: '2026-12-31T09:00:00' });
  expect(initialLessonIndex).toBe(tinyLessons.length - 1);
  await vi.waitFor(() => expect(profile.getState().displayedLessons.size).toBe(3));
});
