/*
 * Checks that the generated sample data is consistent and rich enough to fill the screens. One
 * world is created at a fixed time and shared by the tests, which only read it. The first two
 * tests look for repeated ids and for records that views can't be built from. The others pin down
 * amounts: lists of the busy teachers, subjects among teachers, and the orders, courses and
 * lessons of the sample client. A change to the generators that shifts these amounts shows up
 * here.
 */
import { describe, expect, it } from 'vitest';
import { LessonPaymentStatus, OrderState } from '../src/enums';
import { createSandbox } from '.';
import { byId } from './find';
import { filterOf, findTeachers } from './rules/matching';
import { isOpenTo } from './rules/newOrders';
import { toClientLessonCourse, toLesson, toLessonCourseFull } from './views/lessons';
import { balanceOf } from './views/money';
import { toOrderForClient, toOrderForTeacher } from './views/orders';
import { toEditableTeacher, toMyInfo, toOrderRelatedTeacher, toTeacherFull } from './views/teachers';
import { contactOf, isCourseOf } from './world';
import { BUSY_ORDER } from './world/clientOrders';
import { BUSY_TEACHERS, CLIENT } from './world/people';
import { CHESS, JAPANESE, MATHS } from './world/subjects';

/**
 * The clock is fixed because the date window below is written out for this day. A test that
 * changed this world would affect those after it.
 */
const { world } = createSandbox({ now: '2026-03-10T12:00:00' });
const client = byId(world.people, CLIENT);

/**
 * A key that never occurs has no entry, so get returns undefined for it, not 0.
 */
const counted = <Item>(items: Item[], key: (item: Item) => number) => {
  const counts = new Map<number, number>();
  for (const item of items) counts.set(key(item), (counts.get(key(item)) ?? 0) + 1);
  return counts;
};

describe('the sample world', () => {
  it('names every record once', () => {
    // Responses sit inside relations, so they are collected into a list of their own to have their
    // ids checked too. Relations without one contribute nothing.
    const lists = { ...world, responses: world.relations.flatMap(({ response }) => response ?? []) };
    for (const [name, list] of Object.entries(lists)) {
      if (!Array.isArray(list) || name === 'messages') continue;
      const ids = list.flatMap((item: unknown) =>
        typeof item === 'object' && item !== null && 'id' in item ? [item.id] : [],
      );
      // The name is on both sides only so that a failure tells which list has the repeated id. A
      // list whose items carry no ids compares 0 with 0.
      expect({ name, ids: new Set(ids).size }).toEqual({ name, ids: ids.length });
    }
  });

  it('refers only to what is there: every view can be made', () => {
    // The results are dropped: building a view without throwing is the whole check.
    for (const teacher of world.teachers) {
      toTeacherFull(world, teacher);
      toMyInfo(world, teacher);
      toEditableTeacher(world, teacher);
    }
    for (const order of world.orders) {
      toOrderForClient(world, order);
      toOrderForTeacher(world, order, byId(world.teachers, 1));
    }
    for (const { orderId, teacherId } of world.relations)
      toOrderRelatedTeacher(world, byId(world.teachers, teacherId), orderId);
    for (const lesson of world.lessons) toLesson(world, lesson);
    for (const course of world.courses) toLessonCourseFull(world, course);
    // Beyond being found, each lesson named by an incoming payment must be marked as paid.
    for (const { lessonIds } of world.incomingPayments)
      for (const id of lessonIds) expect(byId(world.lessons, id).paymentStatus).toBe(LessonPaymentStatus.Paid);
  });

  it('has lists longer than a page for each busy teacher', () => {
    // The window reaches 42 days to either side of 10 March. Dates are compared as text, which
    // works because year, month and day stand in that order.
    const inSixWeeks = world.lessons.filter(({ date }) => date >= '2026-01-27' && date <= '2026-04-21');
    for (const teacherId of BUSY_TEACHERS) {
      const own = world.relations.filter((relation) => relation.teacherId === teacherId);
      const courses = world.courses.filter((course) => course.teacherId === teacherId);
      // The amounts are compared as one object, so a failure shows them all together. Taken
      // relations are kept out of the requests and counted separately below.
      expect({
        requests: own.filter(({ response, taken }) => response && !taken).length,
        courses: courses.filter(({ isActive }) => isActive).length,
        finished: courses.filter(({ isActive }) => !isActive).length,
        lessons: inSixWeeks.filter(({ courseId }) => courses.some(({ id }) => id === courseId)).length,
        payments: world.incomingPayments.filter((payment) => payment.teacherId === teacherId).length,
      }).toEqual({ requests: 45, courses: 12, finished: 5, lessons: 60, payments: 45 });
      expect(own.filter(({ taken }) => taken).length).toBeGreaterThanOrEqual(45);
      const teacher = byId(world.teachers, teacherId);
      expect(world.orders.filter((order) => isOpenTo(world, order, teacher)).length).toBeGreaterThanOrEqual(45);
      expect(balanceOf(world, teacher)).toBeGreaterThan(0);
    }
  });

  it('shares the subjects among the teachers', () => {
    const taught = counted(
      world.teachers.flatMap(({ profile }) => profile.teachingSubjects),
      ({ subject }) => subject.id,
    );
    // No teacher offers chess, hence undefined.
    expect([world.teachers.length, taught.get(MATHS), taught.get(JAPANESE), taught.get(CHESS)]).toEqual([
      60,
      33,
      6,
      undefined,
    ]);
    // The busy order matches as many teachers as there are maths entries above, so its conditions
    // must stay loose enough to exclude none of them.
    expect(findTeachers(world, filterOf(byId(world.orders, BUSY_ORDER)))).toHaveLength(33);
    // A teacher cannot add a subject without choosing a division.
    expect(world.subjects.filter(({ divisions }) => !divisions.length).map(({ id }) => id)).toEqual([CHESS]);
  });

  it('gives the client a full cabinet', () => {
    const states = counted(
      world.orders.filter(({ clientId }) => clientId === CLIENT),
      ({ state }) => state,
    );
    expect([...states.keys()].sort()).toEqual([OrderState.New, OrderState.InProgress, OrderState.Finished]);
    const courses = world.courses.filter((course) => isCourseOf(course, client));
    expect(courses).toHaveLength(5);
    // Comparing with false matters: a course where the client has no contact gives undefined and
    // must not be counted.
    expect(world.courses.filter((course) => contactOf(course, client)?.isConfirmed === false)).toHaveLength(2);
    expect(world.lessons.filter(({ courseId }) => courses.some(({ id }) => id === courseId))).toHaveLength(60);
    // The order follows world.courses. Undefined stands for a course with no review to show, false
    // for a review not yet confirmed.
    expect(courses.map((course) => toClientLessonCourse(world, course, client).review?.isConfirmed)).toEqual([
      undefined,
      true,
      false,
      undefined,
      undefined,
    ]);
  });
});
