export { Failure as Error, Success } from './marks';
export { Progress } from './Progress';
export { Result, ResultHeader, ResultMessage } from './Result';
