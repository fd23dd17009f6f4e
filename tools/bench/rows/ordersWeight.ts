import type { Row } from '../row';
import { weighScripts } from '../scripts';
import type { Stage } from '../stage';

/** A teacher comes back and sees the first of his orders. */
const weigh = (name?: string) => async (stage: Stage) => {
  const page = await stage.letIn({ page: name, as: 2 });
  const weight = weighScripts(page);
  await page.goto('/');
  await page.getByText(/№ \d/).first().waitFor();
  return { value: await weight() };
};

export default {
  what: 'Скрипты до первых заявок вернувшегося репетитора, сжатые',
  unit: 'КБ',
  measure: weigh(),
  references: { 'сборка Metro': weigh('metro') },
  // Just above what it is: the cabinet with its tabs, and the list with what a teacher can do in it.
  limit: 332,
  tries: 1,
} satisfies Row;
