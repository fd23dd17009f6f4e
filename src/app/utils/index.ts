export { uuid } from '../../platform/uuid';
export { getAppInfo } from '../config';
export { checkVersionStatus } from '../versionStatus';
export * from './changes';
export * from './dateTexts';
export * from './days';
export * from './html';
export * from './navigationState';
export * from './values';
