export { Screens } from '../app/navigation';
