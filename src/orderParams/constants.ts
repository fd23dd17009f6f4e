// The vocabulary of orders: records, ids, defaults, limits and texts. The functions are in `index.ts`.
export type * from '../api/records/orderParams';
export * from './additionalProperties';
export * from './areas';
export * from './bounds';
export * from './catalogueFilter';
export * from './defaults';
export * from './examTexts';
export * from './fieldKeys';
export * from './lessonTexts';
export * from './pupilTexts';
export * from './purposes';
export * from './searchListTexts';
export * from './subjectAdditions';
export * from './subjectDivisions';
export * from './subjects';
export * from './teacherTexts';
export * from './weekDays';
