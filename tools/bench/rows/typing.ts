import { openForm } from '../field';
import type { Row } from '../row';
import type { Stage } from '../stage';
import { workDuring } from '../work';

const type = (name?: string) => async (stage: Stage) => {
  const page = await stage.letIn({ page: name });
  await openForm(page);
  await page.locator('input').first().focus();
  await page.waitForLoadState('networkidle');
  return workDuring(page, () => page.keyboard.type('9000000002', { delay: 50 }));
};

export default {
  what: 'Самая долгая задача при вводе телефона',
  unit: 'мс',
  measure: type(),
  references: { 'поле пустой страницы': type('emptyPage') },
  limit: 50,
} satisfies Row;
