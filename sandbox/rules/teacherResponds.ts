import { dayjs } from '../../src/app/dates';
import { TeacherRequestStatus } from '../../src/enums';
import { byId } from '../find';
import type { World } from '../world';
import { toMoment } from '../world/sample';
import { filterOf, findTeachers } from './matching';
import { changeRelation, relationOf, relationsOfOrder } from './relations';

/**
 * A teacher who had nothing to do with the order responds to it. The app compares minutes, so this comes at least one
 * after the order's last change.
 */
export const teacherResponds = (world: World, orderId: number) => {
  const order = byId(world.orders, orderId);
  const teacher = findTeachers(world, filterOf(order)).find(({ id }) => !relationOf(world, orderId, id));
  if (!teacher) throw new Error(`No teacher is left to respond to order ${orderId}`);
  const changes = relationsOfOrder(world, orderId).map(({ relevanceDate }) => relevanceDate);
  const now = world.clock.now();
  const afterAll = dayjs(changes.sort().at(-1) ?? order.date).add(1, 'minute');
  changeRelation(
    world,
    { orderId, teacherId: teacher.id },
    {
      relevanceDate: toMoment(afterAll.isAfter(now) ? afterAll : now),
      response: {
        id: world.newId(),
        status: TeacherRequestStatus.InProcess,
        comments: 'Здравствуйте! Готов помочь.',
        coef: order.coef,
        viewedDate: null,
      },
    },
  );
  return teacher.id;
};
