export { useBellMessages } from './bellMessages';
