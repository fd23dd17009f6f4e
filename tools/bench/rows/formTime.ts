import { openForm } from '../field';
import type { Row } from '../row';
import type { Stage } from '../stage';
import { workDuring } from '../work';

/** A cheap phone against the machine that measures. */
const SLOWER = 4;

const time = (name?: string) => async (stage: Stage) => {
  const page = await stage.letIn({ page: name });
  const { total } = await workDuring(page, () => openForm(page));
  return { value: total * SLOWER + stage.waited() };
};

export default {
  what: 'До ввода в форму входа: работа вчетверо более слабого процессора и ожидание сервера',
  unit: 'мс',
  measure: time(),
  references: { 'пустая страница React': time('emptyPage') },
  // Just above what it is: the form stands on the app's core and navigation, and waits for one answer of the server.
  limit: (emptyPage) => 5 * emptyPage,
  tries: 7,
} satisfies Row;
