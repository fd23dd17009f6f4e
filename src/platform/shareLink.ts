import { share } from './share';
import type { SharedLink } from './shareLink.types';

/** Offers the link to the phone's other apps. */
export const shareLink = async ({ url, title, message }: SharedLink) => {
  const address = await url;
  if (address) await share({ url: address, title, message });
};
