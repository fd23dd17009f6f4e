import { Linking } from 'react-native';

/** Opens an address outside the app; on the web in a new tab. */
export const openUrl = (url: string) => {
  Linking.openURL(url).catch((error) => console.error(error));
};
