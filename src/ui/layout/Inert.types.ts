/*
 * Props shared by the native and the web `Inert`, which must stay interchangeable.
 */
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export type InertProps = { when: boolean; style?: StyleProp<ViewStyle>; children?: ReactNode };
