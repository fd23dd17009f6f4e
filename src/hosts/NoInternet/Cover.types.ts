import type { ReactNode } from 'react';

export type CoverProps = {
  /** Read aloud when the cover appears. */
  name: string;
  children: ReactNode;
};
