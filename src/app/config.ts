import { Platform } from 'react-native';
import identity from './identity.json';

/**
 * What a deployment sets when it builds the app. Each name is read literally, since the bundlers put the value in its
 * place. On the web the page's own address serves as the cabinet's server unless a setting names another.
 */
const pageAddress = Platform.OS === 'web' && typeof location === 'object' ? location.origin : '';

export const HOST = process.env.EXPO_PUBLIC_HOST || pageAddress;
export const SITE_URL = process.env.EXPO_PUBLIC_SITE_URL || HOST;
/** Where teachers read how they pay for orders. */
export const PAYMENT_SCHEME_URL = process.env.EXPO_PUBLIC_PAYMENT_SCHEME_URL || SITE_URL;
/** A path belongs to the cabinet's server. */
const toAddress = (given: string) => (given.startsWith('/') ? HOST + given : given);
/** Where users read how the service works. */
export const HELP_URL = toAddress(process.env.EXPO_PUBLIC_HELP_URL || SITE_URL);
export const WS_URL = process.env.EXPO_PUBLIC_WS_HOST || '';
/** The user's token goes nowhere else. */
export const isOurServer = (address: string) =>
  [HOST, SITE_URL, WS_URL].some((server) => server && address.startsWith(`${server}/`));
export const APP_STORE_ID = process.env.EXPO_PUBLIC_APP_STORE_ID || '';
export const ANDROID_PACKAGE = process.env.EXPO_PUBLIC_ANDROID_PACKAGE || '';
/** The site's top-level domain with its point, as the logo shows it. */
export const LOGO_DOMAIN = process.env.EXPO_PUBLIC_LOGO_DOMAIN || '.ru';
/** Without it the cabinet offers no support chat. */
export const SUPPORT_CHAT_URL = toAddress(process.env.EXPO_PUBLIC_SUPPORT_CHAT_URL || '');
/** The payment provider's script that takes a card for payouts in the page, and our account there. */
export const PAYOUTS_SCRIPT_URL = process.env.EXPO_PUBLIC_PAYOUTS_SCRIPT_URL || '';
export const PAYOUTS_ACCOUNT_ID = process.env.EXPO_PUBLIC_PAYOUTS_ACCOUNT_ID || '';
/** The payment provider's script that turns a card into a payment token in the page. */
export const CHECKOUT_SCRIPT_URL = process.env.EXPO_PUBLIC_CHECKOUT_SCRIPT_URL || '';

/** By this address a bank's app leads back to this one. */
export const APP_SCHEME = `${Platform.OS === 'ios' ? identity.scheme.ios : identity.scheme.android}://`;

export const apiVersion = '2.0';
export const { version } = identity;
const buildVersions: Record<string, number> = identity.buildVersion;
export const buildVersion = buildVersions[Platform.OS] ?? 0;
export const versionWithBuild = `${version} (${buildVersion})`;

export const getAppInfo = () => `${versionWithBuild} ${apiVersion} ${Platform.OS.charAt(0)}`;
