import { ScrollView } from 'react-native';
import type { FormScrollViewProps } from './FormScrollView.types';

/** An iPhone's scroll view makes room for the keyboard by itself, and brings the field into it. */
export const FormScrollView = (props: FormScrollViewProps) => (
  <ScrollView automaticallyAdjustKeyboardInsets keyboardShouldPersistTaps="handled" {...props} />
);
