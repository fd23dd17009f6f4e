import type { RefObject } from 'react';
import type { TextInput } from 'react-native';

/** A phone's multi-line input is as high as its text by itself. */
export const useContentHeight = (_input: RefObject<TextInput | null>, _grows: boolean, _value?: string) => {};
