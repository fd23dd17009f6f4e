export { useChangeEmail } from './changeEmail';
export { useChangePassword } from './changePassword';
