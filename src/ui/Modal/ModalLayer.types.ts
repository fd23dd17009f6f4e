import type { ReactNode } from 'react';

export type ModalLayerProps = {
  children?: ReactNode;
  /** False while the content is leaving: it is still seen, but takes no presses and has lost the focus. */
  active: boolean;
  /** Asked for by the back action of the phone and by the Escape key. */
  onRequestClose: () => void;
  /** Whether the screen behind is darkened. */
  dimmed?: boolean;
  'aria-label'?: string;
  'aria-labelledby'?: string;
};
