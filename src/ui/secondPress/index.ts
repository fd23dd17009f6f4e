export { ignoreSecondPress, isSecondPress } from './secondPress';
