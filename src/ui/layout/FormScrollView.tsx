import { ScrollView } from 'react-native';
import type { FormScrollViewProps } from './FormScrollView.types';

/** Scrolls a page with fields, all of it above the on-screen keyboard; with that open, a press still does its work. */
export const FormScrollView = (props: FormScrollViewProps) => (
  <ScrollView automaticallyAdjustKeyboardInsets keyboardShouldPersistTaps="handled" {...props} />
);
