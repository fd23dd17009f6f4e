import { requireNativeModule } from 'expo';
import { Platform } from 'react-native';
import type { YookassaSdk } from './yookassa.types';

/** The module of `native/yookassa`. */
const sdk = requireNativeModule<YookassaSdk>('Yookassa');

export const Yookassa: YookassaSdk = {
  startTokenize: (options) => sdk.startTokenize(options),
  startConfirmation: (options) => sdk.startConfirmation(options),
  dismiss: async () => {
    if (Platform.OS === 'ios') await sdk.dismiss();
  },
};
