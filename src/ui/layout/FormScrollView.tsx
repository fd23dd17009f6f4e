import { ScrollView } from 'react-native';
import { KeyboardAvoidingView } from '../Modal';
import type { FormScrollViewProps } from './FormScrollView.types';

/** Scrolls a page with fields, all of it above the on-screen keyboard; with that open, a press still does its work. */
export const FormScrollView = (props: FormScrollViewProps) => (
  <KeyboardAvoidingView>
    <ScrollView keyboardShouldPersistTaps="handled" {...props} />
  </KeyboardAvoidingView>
);
