import { type ReactNode, useEffect, useState } from 'react';
import { Modal, ModalBody } from '../../ui';
import type { CabinetStackOptions } from './options';

const DELAY = 100;
const NO_PADDING = { padding: 0 };

type DesktopModalRouteProps = {
  options: CabinetStackOptions;
  isLeaving: boolean;
  goBack: () => void;
  children: ReactNode;
};

/**
 * A stack route as a dialog over the cabinet. It stays while other routes cover it, so that their dialogs lie above, and
 * goes when its route leaves the stack.
 */
export const DesktopModalRoute = ({ options, isLeaving, goBack, children }: DesktopModalRouteProps) => {
  const [isShown, setIsShown] = useState(false);

  useEffect(() => {
    const timer = setTimeout(() => setIsShown(true), DELAY);
    return () => clearTimeout(timer);
  }, []);

  return (
    <Modal visible={isShown && !isLeaving} onRequestClose={goBack}>
      <ModalBody
        headingTitle={options.title}
        onRequestClose={goBack}
        contentContainerStyle={NO_PADDING}
        {...options.modalProps}
      >
        {children}
      </ModalBody>
    </Modal>
  );
};
