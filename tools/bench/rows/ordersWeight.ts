import type { Row } from '../row';
import { weighScripts } from '../scripts';
import type { Stage } from '../stage';

/** A teacher signs in and sees the first of his orders. */
const weigh = (name?: string) => async (stage: Stage) => {
  const page = await stage.letIn({ page: name });
  const weight = weighScripts(page);
  await page.goto('/');
  await page.getByRole('button', { name: 'с логином и паролем' }).click();
  await page.getByLabel('Логин').fill('+79000000002');
  await page.getByLabel('Пароль').fill('sandbox1');
  await page.getByRole('button', { name: 'Войти', exact: true }).click();
  await page.getByText(/№ \d/).first().waitFor();
  return { value: await weight() };
};

export default {
  what: 'Скрипты до первых заявок, сжатые',
  unit: 'КБ',
  measure: weigh(),
  references: { 'сборка Metro': weigh('metro') },
  limit: 330,
  tries: 1,
} satisfies Row;
