export { LessonPlaceInfo } from './LessonPlaceInfo';
export { OrderFullInfo } from './OrderFullInfo';
export { OrderLayout } from './OrderLayout';
export { OrderListItemInfo } from './OrderListItemInfo';
export { OrderPriceInfo } from './OrderPriceInfo';
export { OrderSubjectName } from './OrderSubjectName';
