import { beforeEach, expect, it } from 'vitest';
import { createSandbox, type Sandbox } from '../../sandbox';
import { connectAs } from '../../sandbox/connectAs';
import { ANNA } from '../../sandbox/phones';
import {
  activateTeacherLessonCourseMW,
  createLessonCourseMW,
  deactivateTeacherLessonCourseMW,
  deleteTeacherLessonCourseUserContactMW,
  editLessonCourseMW,
  getLessonCourseFullMW,
  getLessonCoursesForTeacherMW,
  getLessonCoursesMW,
  saveTeacherLessonCourseUserContactMW,
  suspendTeacherLessonCourseMW,
  UserContactType,
  unsuspendTeacherLessonCourseMW,
} from './lessonCourses';
import { getTinyLessonsMW } from './schedule';

let sandbox: Sandbox;

beforeEach(() => {
  sandbox = createSandbox({ now: '2026-03-10T12:00:00' });
  connectAs(sandbox, ANNA);
});

const createPupil = async () => {
  const pupil = { firstName: 'Нина', lastName: '', phoneNumber: '+79005550011', subjectId: 8 };
  const { result } = await createLessonCourseMW(pupil);
  if (!result) throw new Error('No pupil was created');
  return { pupil, course: result };
};

it('lists active, finished and all courses', async () => {
  const active = await getLessonCoursesForTeacherMW({ isActive: true });
  const finished = await getLessonCoursesForTeacherMW({ isActive: false });
  const all = await getLessonCoursesMW({ isActive: null });
  expect([active.length, finished.length, all.length]).toEqual([12, 5, 17]);
  expect(sandbox.requests('/api/teacher/LessonCourses/').at(-1)?.query).toBe('?isActive=');
});

it('adds a pupil once a phone number, with a private name and note', async () => {
  const { pupil, course } = await createPupil();
  expect(await createLessonCourseMW(pupil)).toMatchObject({ success: false, errorMessage: expect.stringMatching(/./) });
  await editLessonCourseMW({ lessonCourse: { id: course.id, teacherComments: 'Нина, 5 класс' } });
  await editLessonCourseMW({ lessonCourse: { id: course.id, teacherNotes: 'Звонить после 18' } });
  expect(await getLessonCourseFullMW({ lessonCourseId: course.id })).toMatchObject({
    studentName: 'Нина',
    teacherComments: 'Нина, 5 класс',
    teacherNotes: 'Звонить после 18',
    stats: { totalLessonsCount: 0 },
  });
});

it('saves, replaces and deletes a contact that the teacher added', async () => {
  const { course } = await createPupil();
  const contacts = async () => (await getLessonCourseFullMW({ lessonCourseId: course.id })).contacts;
  const { result: saved } = await saveTeacherLessonCourseUserContactMW({
    userContact: {
      id: 0,
      lessonCourseId: course.id,
      contactType: UserContactType.LessonCourseAdditional,
      alias: 'Мама',
      name: 'Мама',
      phoneNumber: '+79005550012',
      email: '',
    },
  });
  if (!saved) throw new Error('The contact was not saved');
  await saveTeacherLessonCourseUserContactMW({ userContact: { ...saved, alias: 'Бабушка' } });
  expect((await contacts()).map(({ alias }) => alias)).toEqual(['', 'Бабушка']);
  await deleteTeacherLessonCourseUserContactMW({ id: saved.id });
  expect(await contacts()).toHaveLength(1);

  sandbox.next('DELETE /api/teacher/lessonCourses/userContact', { status: 500 });
  await expect(deleteTeacherLessonCourseUserContactMW({ id: 15 })).rejects.toMatchObject({
    message: 'Произошла ошибка удаления контакта',
    cause: { params: { id: 15 }, response: { status: 500 } },
  });
});

it('pauses until the day as it is written, and resumes', async () => {
  const [course] = await getLessonCoursesForTeacherMW({ isActive: true });
  const id = course?.id ?? 0;
  await suspendTeacherLessonCourseMW({ id, suspendTillDate: '2026-04-01T00:00:00Z' });
  expect(await getLessonCourseFullMW({ lessonCourseId: id })).toMatchObject({
    isSuspended: true,
    suspendTillDate: '2026-04-01T00:00:00Z',
  });
  await unsuspendTeacherLessonCourseMW({ id });
  expect(await getLessonCourseFullMW({ lessonCourseId: id })).toMatchObject({ isSuspended: false });
});

it('loses the coming lessons when it is finished, and keeps the others when it is opened again', async () => {
  const [course] = await getLessonCoursesForTeacherMW({ isActive: true });
  const id = course?.id ?? 0;
  const lessons = await getTinyLessonsMW({ lessonCourseId: id });
  await deactivateTeacherLessonCourseMW({ id });
  expect((await getLessonCoursesForTeacherMW({ isActive: false })).map((one) => one.id)).toContain(id);
  await activateTeacherLessonCourseMW({ id });
  const past = lessons.filter(({ dateFrom }) => dateFrom < '2026-03-10T12:00:00');
  expect(past.length).toBeLessThan(lessons.length);
  expect(await getTinyLessonsMW({ lessonCourseId: id })).toEqual(past);
  expect(await getLessonCourseFullMW({ lessonCourseId: id })).toMatchObject({ isActive: true, nextLessonDate: null });
});
