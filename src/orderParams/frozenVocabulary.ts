import * as vocabulary from './constants';

const freezeDeep = (value: unknown) => {
  if (typeof value !== 'object' || value === null || Object.isFrozen(value)) return;
  Object.freeze(value);
  Object.values(value).forEach(freezeDeep);
};

// For tests: importing this file makes every change to a shared default fail at the line that makes it.
Object.values(vocabulary).forEach(freezeDeep);
