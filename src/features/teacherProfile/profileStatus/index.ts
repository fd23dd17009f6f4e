export { useProfileStatus } from './profileStatus';
export { selectProfileStatus, selectProfileStatusButton } from './selectors';
