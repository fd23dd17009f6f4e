import { type ReactNode, useEffect, useState } from 'react';
import { useNavigation } from '../../app/navigation';
import { Modal, ModalBody } from '../../ui';
import type { CabinetStackOptions } from './options';

const DELAY = 100;
const NO_PADDING = { padding: 0 };

type DesktopModalRouteProps = Pick<CabinetStackOptions, 'title' | 'modalProps'> & {
  isLeaving: boolean;
  children: ReactNode;
};

/**
 * A stack route as a dialog over the cabinet. It stays while other routes cover it, so that their dialogs lie above, and
 * goes when its route leaves the stack.
 */
export const DesktopModalRoute = ({ title, modalProps, isLeaving, children }: DesktopModalRouteProps) => {
  const navigation = useNavigation();
  const [isShown, setIsShown] = useState(false);

  useEffect(() => {
    const timer = setTimeout(() => setIsShown(true), DELAY);
    return () => clearTimeout(timer);
  }, []);

  const goBack = () => navigation.goBack();
  return (
    <Modal visible={isShown && !isLeaving} onRequestClose={goBack}>
      <ModalBody headingTitle={title} onRequestClose={goBack} contentContainerStyle={NO_PADDING} {...modalProps}>
        {children}
      </ModalBody>
    </Modal>
  );
};
