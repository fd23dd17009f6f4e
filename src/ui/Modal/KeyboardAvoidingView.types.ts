import type { ReactNode } from 'react';

export type KeyboardAvoidingViewProps = {
  children?: ReactNode;
  /** Height between the top of the safe area and this view. */
  keyboardVerticalOffset?: number;
};
