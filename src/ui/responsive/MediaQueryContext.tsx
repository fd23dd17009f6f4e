import { createContext, type ReactNode, useMemo } from 'react';

/** What a part of the tree says about its layout; the queries themselves always follow the window. */
export const MediaQueryContext = createContext({ responsive: true });

export const MediaQueryContextProvider = ({ responsive, children }: { responsive: boolean; children?: ReactNode }) => (
  <MediaQueryContext value={useMemo(() => ({ responsive }), [responsive])}>{children}</MediaQueryContext>
);
