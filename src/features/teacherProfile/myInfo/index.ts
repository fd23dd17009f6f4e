export { useMyInfo } from './myInfo';
export { selectMyInfo, selectReviewResponse } from './selectors';
