import type { Row } from '../row';
import type { Stage } from '../stage';
import { workDuring } from '../work';

const CHANGES = 500;

const change = (store: 'app' | 'smallest') => async (stage: Stage) => {
  const page = await stage.letIn({ page: 'storePage' });
  await page.goto(`/?${store}`);
  const run = () => page.evaluate((count) => Reflect.get(globalThis, 'change')(count), CHANGES);
  await run();
  const { total } = await workDuring(page, run);
  return { value: total / CHANGES };
};

export default {
  what: 'Одно изменение хранилища при 200 подписанных компонентах',
  unit: 'мс',
  measure: change('app'),
  references: { 'наименьшее возможное хранилище': change('smallest') },
} satisfies Row;
