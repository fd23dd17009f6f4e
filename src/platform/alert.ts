import { Alert } from 'react-native';

export type AlertButton = { text: string; onPress?: () => void };
type PlainAlert = { title?: string; message: string; buttons?: AlertButton[]; cancelable?: boolean };

/** The system's own dialog: it works before any screen of ours is drawn. */
export const plainAlert = ({ title = '', message, buttons, cancelable = true }: PlainAlert) =>
  Alert.alert(title, message, buttons, { cancelable });
