export type PlainAlert = {
  title?: string;
  message: string;
  /** One that only closes the dialog, when there are none. */
  buttons?: { text: string; onPress?: () => void }[];
  /** By a press beside the dialog or the back action. */
  cancelable?: boolean;
};
