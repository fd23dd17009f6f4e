import { ScrollView } from 'react-native';
import { KeyboardAvoidingView } from '../Modal';
import type { FormScrollViewProps } from './FormScrollView.types';

/** Scroll views of this system know nothing of the keyboard, and the window keeps its height. */
export const FormScrollView = (props: FormScrollViewProps) => (
  <KeyboardAvoidingView>
    <ScrollView keyboardShouldPersistTaps="handled" {...props} />
  </KeyboardAvoidingView>
);
