export { ChangePhone } from './ChangePhone';
export { LoginWithPhone } from './LoginWithPhone';
