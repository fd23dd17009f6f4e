export { AddressSelect } from './AddressSelect';
export { AreaSelect } from './AreaSelect';
export { SubjectSelect } from './SubjectSelect';
