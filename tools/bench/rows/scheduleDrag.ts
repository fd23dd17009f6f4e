import { onSlowPhone, openBusySchedule } from '../busySchedule';
import type { Row } from '../row';
import { workDuring } from '../work';

const FRAME = 1000 / 60;

export default {
  what: 'Самая долгая задача, пока страница расписания едет за пальцем',
  unit: 'мс',
  measure: async (stage) => {
    const page = await openBusySchedule(stage);
    await page.mouse.move(700, 400);
    await page.mouse.down();
    await page.mouse.move(690, 400);
    const work = await workDuring(page, async () => {
      for (const direction of [-1, 1, -1, 1]) {
        for (let step = 1; step <= 20; step++) {
          await page.mouse.move(690 + direction * step * 8, 400);
          await page.waitForTimeout(20);
        }
      }
    });
    return onSlowPhone(work);
  },
  limit: FRAME,
} satisfies Row;
