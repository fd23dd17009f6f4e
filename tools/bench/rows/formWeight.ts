import { FIRST_SCRIPT_LIMIT } from '../../firstScriptLimit';
import { openForm } from '../field';
import type { Row } from '../row';
import { weighScripts } from '../scripts';
import type { Stage } from '../stage';

/** Only what had been asked for before there was a field. */
const weigh = (name?: string) => async (stage: Stage) => {
  const page = await stage.letIn({ page: name });
  const weight = weighScripts(page);
  await openForm(page);
  const asked = await page.evaluate(() => {
    const [field] = performance.getEntriesByName('field');
    const requests = performance.getEntriesByType('resource');
    return requests.filter(({ startTime }) => field && startTime < field.startTime).map(({ name }) => name);
  });
  return { value: await weight((address) => asked.includes(address)) };
};

export default {
  what: 'Скрипты до формы входа, сжатые',
  unit: 'КБ',
  measure: weigh(),
  references: { 'пустая страница React': weigh('emptyPage'), 'сборка Metro': weigh('metro') },
  limit: FIRST_SCRIPT_LIMIT,
  tries: 1,
} satisfies Row;
