/** What screens share, at one place. */
export { BellMessages } from './BellMessages';
export { CardAppearanceAnimation } from './CardAppearanceAnimation';
export { ClientOrderState } from './ClientOrderState';
export { EventDateTimeSelect } from './EventDateTimeSelect';
export { InAppWebView } from './InAppWebView';
export { dvlOrders } from './icons';
export { LoadingOrError } from './LoadingOrError';
export { LoginFormContainer } from './LoginFormContainer';
export { Logo } from './Logo';
export {
  LessonPlaceInfo,
  OrderFullInfo,
  OrderLayout,
  OrderListItemInfo,
  OrderPriceInfo,
  OrderSubjectName,
} from './OrderForTeacher';
export { PagedList } from './PagedList';
export { ChangePhone, LoginWithPhone } from './PhoneConfirmation';
export { PupilContacts } from './PupilContacts';
export { ResultView } from './ResultView';
