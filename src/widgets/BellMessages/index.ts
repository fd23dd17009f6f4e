export { BellMessages } from './BellMessages';
