import { Linking } from 'react-native';

/** Opens an address outside the app: a page, a call, a letter. */
export const openUrl = (url: string) => {
  Linking.openURL(url).catch((error) => console.error(error));
};

/** Opens an address that is still to come, if it does. */
export const openUrlWhenKnown = async (getUrl: () => Promise<string | undefined>) => {
  const url = await getUrl();
  if (url) openUrl(url);
};

const copyOnly = () => {};

/** Props that make a touchable the link to such an address. A long press is left to copying its text. */
export const linkTo = (url: string): object => ({
  role: 'link',
  onPress: () => openUrl(url),
  onLongPress: copyOnly,
});
