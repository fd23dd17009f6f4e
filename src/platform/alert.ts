import { Alert } from 'react-native';
import type { PlainAlert } from './alert.types';

/** The system's own dialog: it works before any screen of ours is drawn. */
export const plainAlert = ({ title = '', message, buttons, cancelable = true }: PlainAlert) =>
  Alert.alert(title, message, buttons, { cancelable });
