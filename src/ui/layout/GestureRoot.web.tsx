import type { ReactNode } from 'react';

/** A browser needs none. */
export const GestureRoot = ({ children }: { children: ReactNode }) => children;
