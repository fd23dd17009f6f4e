import { byId } from '../../../sandbox/find';
import type { World } from '../../../sandbox/world';
import { repeat, toDay } from '../../../sandbox/world/sample';
import type { Row } from '../row';
import type { Stage } from '../stage';
import { workOfScrolling } from '../work';

const CLIENT = 5;
const LESSON_OF_CLIENT = 100_005;
const MONTH = / \d{4} г\., /;

/** Five hundred more, one a day, half of them over. */
const planLessons = (world: World) => {
  const sample = byId(world.lessons, LESSON_OF_CLIENT);
  world.lessons.push(
    ...repeat(500, (position) => ({
      ...sample,
      id: world.newId(),
      date: toDay(world.clock.now().add(position - 250, 'day')),
    })),
  );
};

const openLessons = async (stage: Stage) => {
  const page = await stage.letIn({ as: CLIENT, fill: planLessons });
  await page.goto('/client/lessons');
  await page.getByText(MONTH).first().hover();
  return page;
};

export default {
  what: 'Самая долгая задача при прокрутке занятий, когда загружено 500',
  unit: 'мс',
  measure: async (stage) => {
    const page = await openLessons(stage);
    let loaded = 0;
    page.on('response', async (response) => {
      if (response.url().includes('/api/client/lessons?')) loaded += (await response.json()).length;
    });
    for (const [step, enough] of [
      [900, 240],
      [-900, 480],
    ] as const) {
      while (loaded < enough) {
        await page.mouse.wheel(0, step);
        await page.waitForTimeout(50);
      }
    }
    return workOfScrolling(page, MONTH);
  },
  references: {
    'сразу после открытия': async (stage) => workOfScrolling(await openLessons(stage), MONTH),
  },
  limit: 50,
} satisfies Row;
