/** The widgets that screens share. Parts of screens, such as `PagedList`, come from their own folders beside this one. */
export { BellMessages } from './BellMessages';
export { ClientOrderState } from './ClientOrderState';
export { EventDateTimeSelect } from './EventDateTimeSelect';
export { InAppWebView } from './InAppWebView';
export { LoadingOrError } from './LoadingOrError';
export { ChangePhone, LoginWithPhone } from './PhoneConfirmation';
export { FiveGradeScaleSelect, StarRating } from './Rating';
export { SearchNewTeacherButton } from './SearchNewTeacherButton';
