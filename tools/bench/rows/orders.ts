import { byId } from '../../../sandbox/find';
import type { World } from '../../../sandbox/world';
import { pick, repeat } from '../../../sandbox/world/sample';
import type { Row } from '../row';
import { workOfScrolling } from '../work';

const TEACHER = 2;
const ORDER = /№ \d/;

/** Five hundred more, like those that he has. */
const giveOrders = (world: World) => {
  const taken = world.relations.filter(({ teacherId, taken }) => teacherId === TEACHER && taken);
  const added = repeat(500, (position) => ({ ...pick(taken, position), orderId: world.newId() }));
  world.orders.push(
    ...added.map(({ orderId }, position) => ({
      ...byId(world.orders, pick(taken, position).orderId),
      id: orderId,
    })),
  );
  world.relations.push(...added);
};

export default {
  what: 'Самая долгая задача при прокрутке 500 заявок',
  unit: 'мс',
  measure: async (stage) => {
    const page = await stage.letIn({ as: TEACHER, fill: giveOrders });
    await page.goto('/teacher/myorders');
    return workOfScrolling(page, ORDER);
  },
  references: {
    '500 строк текста': async (stage) => {
      const page = await stage.letIn({ page: 'emptyPage' });
      await page.goto('/list');
      return workOfScrolling(page, ORDER);
    },
  },
  limit: 50,
} satisfies Row;
