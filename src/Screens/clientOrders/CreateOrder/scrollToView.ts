import { createContext } from 'react';
import type { View } from 'react-native';

/** For a step that grows with an answer: brings what came to it into sight. */
export const ScrollToView = createContext<(view: View | null) => void>(() => {});
