export { Avatar } from './Avatar';
export { useSilenceOnLeave } from './useSilenceOnLeave';
