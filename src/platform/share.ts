import { Platform, Share } from 'react-native';

type Shared = { url: string; title?: string; message?: string };

/** Opens the system's share sheet. Whether something was shared is nobody's business, so this never fails. */
export const share = async ({ url, title = '', message = '' }: Shared) => {
  // Android shares one text only and would leave the address out.
  const text = Platform.OS === 'android' ? [message, url].filter(Boolean).join('\n') : message;
  try {
    console.log(await Share.share({ url, title, message: text }));
  } catch (error) {
    if (error) console.log(error);
  }
};
