export { selectVerification } from './selectors';
export { useVerification } from './verification';
