/*
 * The props that the native and web views share.
 */
import type { ReactNode } from 'react';

export type KeyboardAvoidingViewProps = { children?: ReactNode };
