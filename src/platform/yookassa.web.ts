import { askForCard, askForConfirmation } from './paymentWindow';
import type { YookassaSdk } from './yookassa.types';

/** A browser has no SDK: a window of our own takes its place, and pays by card only. */
export const Yookassa: YookassaSdk = {
  startTokenize: askForCard,
  startConfirmation: askForConfirmation,
  dismiss: async () => {},
};
