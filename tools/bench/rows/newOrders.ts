import { byId } from '../../../sandbox/find';
import { isOpenTo } from '../../../sandbox/rules/newOrders';
import type { World } from '../../../sandbox/world';
import { pick, repeat } from '../../../sandbox/world/sample';
import type { Row } from '../row';
import type { Stage } from '../stage';
import { workOfScrolling } from '../work';

const TEACHER = 2;
const ORDER = /№ \d/;

/** Five hundred more, like those that he may ask for. */
const offerOrders = (world: World) => {
  const teacher = byId(world.teachers, TEACHER);
  const open = world.orders.filter((order) => isOpenTo(world, order, teacher));
  world.orders.push(...repeat(500, (position) => ({ ...pick(open, position), id: world.newId() })));
};

const openFeed = async (stage: Stage) => {
  const page = await stage.letIn({ as: TEACHER, fill: offerOrders });
  await page.goto('/teacher/neworders');
  await page.getByText(ORDER).first().hover();
  return page;
};

export default {
  what: 'Самая долгая задача при прокрутке новых заявок, когда загружено 400',
  unit: 'мс',
  measure: async (stage) => {
    const page = await openFeed(stage);
    let asked = 0;
    page.on('request', (request) => {
      if (request.url().includes('/api/teacher/orders?')) asked += 1;
    });
    while (asked < 20) {
      await page.mouse.wheel(0, 900);
      await page.waitForTimeout(50);
    }
    return workOfScrolling(page, ORDER);
  },
  references: {
    'в начале списка': async (stage) => workOfScrolling(await openFeed(stage), ORDER),
  },
  limit: 50,
} satisfies Row;
