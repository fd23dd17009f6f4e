export { LessonPlaceInfo } from './LessonPlaceInfo';
export { OrderFullInfo } from './OrderFullInfo';
export { OrderLayout } from './OrderLayout';
export { OrderListItemInfo } from './OrderListItemInfo';
export { OrderPriceInfo } from './OrderPriceInfo';
export { OrderStateCard } from './OrderStateCard';
export { OrderSubjectName } from './OrderSubjectName';
