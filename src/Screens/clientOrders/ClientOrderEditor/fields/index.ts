/** The input of each field of an order. */
export * from './listFields';
export { SubjectAdditionField } from './SubjectAdditionField';
export * from './selectFields';
