import { createContext } from 'react';
import type { View } from 'react-native';

type Show = (view: View | null) => void;

/** For the steps, each of which begins at its top. */
export const StepScroll = createContext<{
  /** Brings into sight what came with an answer. */
  scrollToView: Show;
  /** The same for the answer that a step opens with, if it lies below the edge. */
  showFromTop: Show;
}>({ scrollToView: () => {}, showFromTop: () => {} });
