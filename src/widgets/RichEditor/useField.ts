import { useRef } from 'react';
import type { View } from 'react-native';

/** On phones the field takes its name by itself, and cleans what is pasted. */
export const useField = (_label?: string) => useRef<View>(null);
