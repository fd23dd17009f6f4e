// The vocabulary of orders: records, ids, defaults, limits and texts. The functions are in `index.ts`.
export type * from '../api/records/orderParams';
export * from './bounds';
export * from './fieldByField/fieldKeys';
export * from './order/defaultProperties';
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
export * from './texts/searchListTexts';
