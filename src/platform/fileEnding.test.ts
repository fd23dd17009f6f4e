import { expect, it } from 'vitest';
import { getFileEnding } from './fileEnding';

it.each([
  ['report.final.PDF', 'application/pdf', 'PDF'],
  ['Задание #2.pdf', 'application/pdf', 'pdf'],
  ['вопросы? ответы.txt ', 'text/plain', 'txt'],
  ['../../databases/store', 'application/pdf', 'pdf'],
  ['store./../../databases', 'image/jpeg', 'jpeg'],
  ['без точки', 'application/vnd.openxmlformats-officedocument.wordprocessingml.document', 'docx'],
  ['без точки', 'application/x-unknown', ''],
])('a file "%s" of type %s ends with "%s"', (name, mimeType, ending) => {
  expect(getFileEnding(name, mimeType)).toBe(ending);
});
