export * from './envelope';
export * from './reference';
export * from './session';
