import { weighForm } from '../field';
import type { Row } from '../row';

export default {
  what: 'Скрипты до первого вопроса о репетиторе, сжатые',
  unit: 'КБ',
  measure: weighForm({ address: '/createorder/quiz' }),
  references: { 'до формы входа': weighForm() },
  limit: (form) => 1.35 * form,
  tries: 1,
} satisfies Row;
