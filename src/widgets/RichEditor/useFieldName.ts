import { useRef } from 'react';
import type { View } from 'react-native';

/** On phones the field takes its name by itself. */
export const useFieldName = (_label?: string) => useRef<View>(null);
