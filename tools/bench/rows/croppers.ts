import type { Page } from 'playwright';
import type { Row } from '../row';
import type { Stage } from '../stage';
import { workDuring } from '../work';

const FRAME = 1000 / 60;

/** There and back by a few pixels a frame. */
const drag = async (page: Page, x: number, y: number) => {
  const { mouse } = page;
  await mouse.move(x, y);
  await mouse.down();
  for (let step = 0; step < 100; step++) {
    const way = 2 * Math.min(step, 100 - step);
    await mouse.move(x + way, y + way);
    await page.waitForTimeout(FRAME);
  }
  await mouse.up();
};

const openPage = async (stage: Stage, address: string) => {
  const page = await stage.letIn({ page: 'cropperPage' });
  await page.goto(address);
  await page.locator('img').last().waitFor({ state: 'attached' });
  // The photo has been drawn once.
  await page.waitForTimeout(1000);
  return page;
};

export default {
  what: 'Самая долгая задача, пока кадрируют фото 4000 × 3000',
  unit: 'мс',
  measure: async (stage) => {
    const page = await openPage(stage, '/');
    return workDuring(page, async () => {
      // The first cropper's picture, nearer and nearer, and then a corner of the second one's rectangle.
      await drag(page, 100, 100);
      for (let turn = 0; turn < 30; turn++) {
        await page.mouse.wheel(0, -20);
        await page.waitForTimeout(FRAME);
      }
      await drag(page, 100, 100);
      await drag(page, 8, 478);
    });
  },
  references: {
    'одно фото, которое следует за мышью': async (stage) => {
      const page = await openPage(stage, '/?alone');
      return workDuring(page, () => drag(page, 100, 100));
    },
  },
  limit: FRAME,
} satisfies Row;
