// The vocabulary of orders: records, ids, defaults, limits and texts. The functions are in `index.ts`.
export type * from '../api/records/orderParams';
export * from './bounds';
export * from './form/fieldKeys';
export * from './form/searchListTexts';
export * from './order/additionalProperties';
export * from './order/defaults';
export * from './places/areas';
export * from './places/lessonPlaceTexts';
export * from './pupils/pupilTexts';
export * from './purposes/purposes';
export * from './schedule/lessonTexts';
export * from './schedule/weekDays';
export * from './subjects/examTexts';
export * from './subjects/subjectAdditions';
export * from './subjects/subjectDivisions';
export * from './subjects/subjectIds';
export * from './teachers/catalogueFilter';
export * from './teachers/teacherTexts';
