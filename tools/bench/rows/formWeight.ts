import { FIRST_SCRIPT_LIMIT } from '../../firstScriptLimit';
import { weighForm } from '../field';
import type { Row } from '../row';

export default {
  what: 'Скрипты до формы входа, сжатые',
  unit: 'КБ',
  measure: weighForm(),
  references: {
    'пустая страница React': weighForm({ page: 'emptyPage' }),
    'сборка Metro': weighForm({ page: 'metro' }),
  },
  limit: FIRST_SCRIPT_LIMIT,
  tries: 1,
} satisfies Row;
