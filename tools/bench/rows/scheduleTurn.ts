import { onSlowPhone, openBusySchedule } from '../busySchedule';
import type { Row } from '../row';
import { workDuring } from '../work';

export default {
  what: 'Самая долгая задача при листании недель по 40 занятий',
  unit: 'мс',
  measure: async (stage) => {
    const page = await openBusySchedule(stage);
    const work = await workDuring(page, async () => {
      for (let week = 0; week < 4; week++) {
        await page.getByRole('button', { name: 'Следующая страница' }).click();
        await page.waitForTimeout(1500);
      }
    });
    return onSlowPhone(work);
  },
  limit: 50,
} satisfies Row;
