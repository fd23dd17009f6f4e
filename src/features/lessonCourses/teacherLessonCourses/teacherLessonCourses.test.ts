import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { createSandbox, type Sandbox } from '../../../../sandbox';
import { connectAs, findPerson } from '../../../../sandbox/connectAs';
import { byId } from '../../../../sandbox/find';
import { BORIS, OLGA } from '../../../../sandbox/phones';
import { createLessonCourseMW, getInvitesForUserMW } from '../../../api';
import { bindAlerts } from '../../../app/notices';
import { bindSessionService } from '../../../app/sessionService';
import { createPlainStore } from '../../../app/store';
import { type TeacherLessonCoursesState, teacherLessonCoursesInitialState } from './state';
import { createTeacherLessonCoursesControls } from './teacherLessonCourses';

const LIST = '/api/teacher/LessonCourses/';
const CREATE = '/api/teacher/lessonCourses';

let sandbox: Sandbox;

const start = () => {
  const [getState, setState] = createPlainStore()<TeacherLessonCoursesState>(teacherLessonCoursesInitialState);
  const controls = createTeacherLessonCoursesControls(getState, setState);
  return {
    ...controls,
    getState,
    shownIds: () => getState().lessonCourses.map(({ id }) => id),
    load: async (isActive: boolean) => {
      const close = controls.initializeList({ isActive });
      await vi.waitFor(() => expect(getState()).toMatchObject({ loading: false, isActive }));
      return close;
    },
    typePupil: () => {
      controls.setNewLessonCourseFirstName('Ольга ');
      controls.setNewLessonCoursePhone({ phoneNumber: OLGA });
      controls.setNewLessonCourseSubjectId(1);
      return getState().newLessonCourse;
    },
  };
};

beforeEach(() => {
  sandbox = createSandbox({ now: '2026-03-10T12:00:00' });
  connectAs(sandbox, BORIS);
});

afterEach(() => {
  bindAlerts();
  bindSessionService();
});

it('shows pupils without a lesson first, the newest ahead, then by the next lesson', async () => {
  const pupils = start();
  await pupils.load(true);
  const dates = pupils.getState().lessonCourses.map(({ nextLessonDate }) => nextLessonDate);
  const planned = dates.filter((date) => date !== null);
  expect(planned.length).toBeGreaterThan(2);
  expect(dates).toEqual([...dates.filter((date) => date === null), ...planned.toSorted()]);
  const unplanned = pupils.shownIds().slice(0, dates.length - planned.length);
  expect(unplanned).toEqual(unplanned.toSorted((one, other) => other - one));
});

it('finds a pupil by the name that the teacher gave him', async () => {
  const pupils = start();
  await pupils.load(true);
  const [course] = pupils.getState().allLessonCourses;
  if (!course) throw new Error('The teacher has no pupils');
  pupils.updateLessonCourse({ ...course, teacherComments: 'Ёжик', studentName: 'Вениамин' });
  pupils.setSearchTerm('ЁЖ');
  expect(pupils.shownIds()).toEqual([course.id]);
  pupils.setSearchTerm('вениамин');
  expect(pupils.shownIds()).toEqual([]);
  expect(pupils.getState().isEmpty).toBe(false);
});

it('moves a finished pupil from one list to the other', async () => {
  const pupils = start();
  await pupils.load(true);
  const [course] = pupils.getState().allLessonCourses;
  if (!course) throw new Error('The teacher has no pupils');
  const finished = { ...course, isActive: false };
  pupils.toggleIsActive(finished);
  expect(pupils.shownIds()).not.toContain(course.id);
  await pupils.load(false);
  pupils.toggleIsActive(finished);
  expect(pupils.shownIds()).toContain(course.id);
});

it('shows the list that was asked for last, and its failure', async () => {
  const pupils = start();
  sandbox.next(LIST, { overtaken: true });
  pupils.initializeList({ isActive: true });
  await vi.waitFor(() => expect(sandbox.requests(LIST)).toHaveLength(1));
  await pupils.load(false);
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(new Set(pupils.getState().lessonCourses.map(({ isActive }) => isActive))).toEqual(new Set([false]));
  sandbox.next(LIST, { status: 500 });
  await pupils.reloadLessonCourses();
  expect(pupils.getState()).toMatchObject({ error: true, loading: false });
});

it('adds a pupil once, on top, who then finds the invitation', async () => {
  const pupils = start();
  await pupils.load(true);
  pupils.initializeNewLessonCourse();
  const pupil = pupils.typePupil();
  expect(await Promise.all([pupils.createNewLessonCourse(pupil), pupils.createNewLessonCourse(pupil)])).toEqual([
    true,
    false,
  ]);
  expect(sandbox.requests(CREATE)).toHaveLength(1);
  expect(pupils.getState().lessonCourses[0]?.studentName).toBe('Ольга');
  expect(pupils.getState().newLessonCourse.firstName).toBe('');
  connectAs(sandbox, OLGA);
  expect(await getInvitesForUserMW()).toMatchObject([{ teacherName: 'Образцовым Борисом Борисовичем' }]);
});

it('asks for the subjects anew until there are some', async () => {
  const { profile } = byId(sandbox.world.teachers, findPerson(sandbox, BORIS).id);
  const subjects = profile.teachingSubjects.splice(0);
  const pupils = start();
  await pupils.loadTeachingSubjects();
  expect(pupils.getState().teachingSubjects).toEqual([]);
  profile.teachingSubjects.push(...subjects);
  for (const _visit of [2, 3]) await pupils.loadTeachingSubjects();
  expect(pupils.getState().teachingSubjects).toHaveLength(subjects.length);
  expect(sandbox.requests('/api/teacher/teachingSubjects')).toHaveLength(2);
});

it('leaves the form alone that was opened before the reply', async () => {
  const pupils = start();
  const close = pupils.initializeNewLessonCourse();
  const reply = sandbox.hold(CREATE);
  const late = pupils.createNewLessonCourse(pupils.typePupil());
  close();
  pupils.initializeNewLessonCourse();
  pupils.setNewLessonCourseFirstName('Пётр');
  reply();
  expect(await late).toBe(false);
  expect(pupils.getState()).toMatchObject({
    newLessonCourse: { firstName: 'Пётр' },
    loadingCreateNewLessonCourse: false,
  });
});

it('is emptied by a reply that comes after it was closed, and closes nothing else', async () => {
  const pupils = start();
  const close = pupils.initializeNewLessonCourse();
  const late = pupils.createNewLessonCourse(pupils.typePupil());
  close();
  expect(await late).toBe(false);
  expect(pupils.getState().newLessonCourse.firstName).toBe('');
});

it('keeps what was typed when the server refuses the pupil, and says why', async () => {
  const showAlert = vi.fn();
  bindAlerts(showAlert);
  const pupils = start();
  sandbox.next(CREATE, { refuse: { errorMessage: 'Такой ученик уже есть' } });
  expect(await pupils.createNewLessonCourse(pupils.typePupil())).toBe(false);
  expect(pupils.getState().newLessonCourse.firstName).toBe('Ольга ');
  expect(showAlert).toHaveBeenCalledWith(expect.objectContaining({ message: 'Такой ученик уже есть' }));
});

it('knows the new pupil though the answer gets lost, and an older one with his number', async () => {
  const showAlert = vi.fn();
  bindAlerts(showAlert);
  const pupils = start();
  await pupils.load(true);
  pupils.initializeNewLessonCourse();
  sandbox.next(CREATE, { lost: true, status: 504 });
  expect(await pupils.createNewLessonCourse(pupils.typePupil())).toBe(true);
  expect(pupils.getState().lessonCourses[0]?.studentName).toBe('Ольга');
  expect(await pupils.createNewLessonCourse(pupils.typePupil())).toBe(false);
  expect(showAlert).toHaveBeenCalledExactlyOnceWith(
    expect.objectContaining({ message: 'У вас уже есть ученик с таким номером телефона' }),
  );
});

it.each(['its answer gets lost', 'the browser asks twice'])(
  'knows the new pupil at the second press, though %s and he has come into the list since',
  async (fault) => {
    const pupils = start();
    await pupils.load(true);
    pupils.initializeNewLessonCourse();
    if (fault === 'the browser asks twice') {
      await createLessonCourseMW({ firstName: 'Ольга', lastName: '', phoneNumber: OLGA, subjectId: 1 });
    } else sandbox.next(CREATE, { lost: true, status: 504 });
    sandbox.next('/api/teacher/LessonCourses/', { status: 500 });
    expect(await pupils.createNewLessonCourse(pupils.typePupil())).toBe(false);
    await pupils.load(true);
    expect(await pupils.createNewLessonCourse(pupils.typePupil())).toBe(true);
  },
);

it('knows the new pupil at the second press, though she was created only after the look for her', async () => {
  const pupils = start();
  await pupils.load(true);
  pupils.initializeNewLessonCourse();
  sandbox.next(CREATE, { status: 504 });
  expect(await pupils.createNewLessonCourse(pupils.typePupil())).toBe(false);
  await createLessonCourseMW({ firstName: 'Ольга', lastName: '', phoneNumber: OLGA, subjectId: 1 });
  await pupils.load(true);
  expect(await pupils.createNewLessonCourse(pupils.typePupil())).toBe(true);
});

it('shows a new pupil once whom the list has brought before the answer', async () => {
  const pupils = start();
  await pupils.load(true);
  let answer = () => {};
  sandbox.next(CREATE, { lost: true, status: 504 });
  sandbox.next('/api/teacher/LessonCourses/', { until: new Promise<void>((resolve) => (answer = resolve)) });
  const creating = pupils.createNewLessonCourse(pupils.typePupil());
  await vi.waitFor(() => expect(sandbox.requests('/api/teacher/LessonCourses/')).toHaveLength(2));
  await pupils.load(true);
  answer();
  await creating;
  expect(pupils.shownIds()).toHaveLength(new Set(pupils.shownIds()).size);
});
