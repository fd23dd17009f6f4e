// What is done with orders: rules, conversions and texts. Ids, defaults and limits are in `constants.ts`.
export * from './fieldValidity';
