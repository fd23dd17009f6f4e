/** What screens and slices need of the core and of the request layer, at one place and under the same names. */
export {
  AbortRequestError,
  asDeleted,
  CacheExpirationTime,
  getServerReason,
  isMissingRecord,
  isRefused,
  lookBeforeFailing,
  requestNew,
  takeBackWords,
  tellFailedPress,
  tellRefusal,
  urlWithParams,
} from './api/request';
export { CreateOrderEvent } from './app/analytics';
export { getCaptchaToken } from './app/captcha';
export { createBus } from './app/events';
export { ExternalActions, useExternalActions } from './app/externalActions';
export { deleteToast, showAlert, showToast, showToastAfterSignOut } from './app/notices';
export { isSentQuietly, keepTone, quietly } from './app/quietly';
export { Captcha } from './hosts/Captcha';
export { Toasts } from './hosts/Toasts';
