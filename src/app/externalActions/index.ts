export { ExternalActions } from './ExternalActions';
export { type ExternalActionCallbacks, type ExternalActionRecord, useExternalActions } from './useExternalActions';
