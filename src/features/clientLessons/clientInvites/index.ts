export { useClientInvites } from './clientInvites';
export { selectClientInvites } from './selectors';
