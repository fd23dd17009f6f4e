import { weighForm } from '../field';
import type { Row } from '../row';

export default {
  what: 'Скрипты до первого вопроса о репетиторе, сжатые',
  unit: 'КБ',
  measure: weighForm({ address: '/createorder/quiz' }),
  references: { 'до формы входа': weighForm() },
  // Just above what it is: all questions come with the first, so that none waits for a script.
  limit: 280,
  tries: 1,
} satisfies Row;
