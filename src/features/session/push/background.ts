import { phonePush } from '../../../platform/push';
import { handleMessage } from './service';

/** Android starts the app without a screen for a message: its handler must be known as soon as the script has loaded. */
export const handleMessagesInBackground = () => {
  const phone = phonePush;
  phone?.onBackgroundMessage((data) => handleMessage(phone, data));
};
