export * from './envelope';
export * from './orderParams';
export * from './reference';
export * from './session';
