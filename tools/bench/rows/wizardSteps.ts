import { answerQuestions } from '../../answerQuestions';
import type { Row } from '../row';
import { workDuring } from '../work';

export default {
  what: 'Самая долгая задача при ответах на вопросы о репетиторе',
  unit: 'мс',
  measure: async (stage) => {
    const page = await stage.letIn();
    await page.goto('/createorder/quiz');
    await page.getByRole('button', { name: 'Математика', exact: true }).waitFor();
    return workDuring(page, () => answerQuestions(page));
  },
  limit: 50,
} satisfies Row;
