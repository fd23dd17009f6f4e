import { afterEach, beforeEach, expect, it } from 'vitest';
import { createSandbox, type Sandbox } from '../../../../sandbox';
import { connectAs } from '../../../../sandbox/connectAs';
import { DARIA } from '../../../../sandbox/phones';
import { bindSessionService } from '../../../app/sessionService';
import { createPlainStore } from '../../../app/store';
import { createClientLessonCoursesControls, USE_CLIENT_LESSON_COURSES_INITIAL_STATE } from './clientLessonCourses';
import { getFilteredByTeacherNameLessonCourses } from './selectors';

const COURSES = '/api/client/lessonCourses';

let sandbox: Sandbox;

const start = () => {
  const [getState, setState] = createPlainStore()(USE_CLIENT_LESSON_COURSES_INITIAL_STATE);
  return { ...createClientLessonCoursesControls(getState, setState), getState };
};

beforeEach(() => {
  sandbox = createSandbox();
  connectAs(sandbox, DARIA);
});

afterEach(() => bindSessionService());

it('finds teachers by a part of their short name', async () => {
  const { loadLessonCourses, getState } = start();
  await loadLessonCourses();
  const find = (text: string) =>
    getFilteredByTeacherNameLessonCourses(getState().lessonCourses, text).map(({ teacherName }) => teacherName);
  expect(find('  ')).toHaveLength(getState().lessonCourses.length);
  expect(find(' АННА а')).toEqual(['Анна Андреевна']);
  expect(find('Примерова')).toEqual([]);
});

it('reads one course anew, and adds one that is missing before the others', async () => {
  const { loadLessonCourses, updateLessonCourse, getState } = start();
  await loadLessonCourses();
  const [first, ...others] = getState().lessonCourses;
  const course = sandbox.world.courses.find(({ id }) => id === first?.id);
  if (!first || !course) throw new Error('The client has no courses');
  course.subjectId = 2;
  await updateLessonCourse(first.id);
  const changed = { ...first, subject: { name: sandbox.world.subjects.find(({ id }) => id === 2)?.name } };
  expect(getState().lessonCourses).toEqual([changed, ...others]);

  sandbox.next(COURSES, { status: 500 });
  await updateLessonCourse(first.id);
  expect(getState()).toMatchObject({
    errorLoadingLessonCourse: expect.any(Error),
    lessonCourses: [changed, ...others],
  });

  const other = start();
  await Promise.all([other.loadLessonCourse(others[0]?.id ?? 0), other.loadLessonCourse(first.id)]);
  expect(other.getState().lessonCourses).toHaveLength(2);
});

it('takes no notice of replies that come after the tab was left', async () => {
  const { loadLessonCourses, loadLessonCourse, reset, getState } = start();
  const late = [loadLessonCourses(), loadLessonCourse(100)];
  reset();
  await Promise.all(late);
  expect(getState()).toEqual(USE_CLIENT_LESSON_COURSES_INITIAL_STATE);
});
