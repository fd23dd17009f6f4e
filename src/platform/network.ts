import NetInfo from '@react-native-community/netinfo';

/** Tells at once and at every change whether the device is connected; null while that is not known. */
export const watchConnection = (listener: (isConnected: boolean | null) => void) =>
  NetInfo.addEventListener(({ isConnected }) => listener(isConnected));
