import type { ComponentProps } from 'react';
import { mediaQueries } from '../../app/theme';
import { Modal, ModalBody, useMediaQuery } from '../../ui';

type Body = ComponentProps<typeof ModalBody>;

type DialogProps = Pick<Body, 'besideTitle' | 'contentContainerStyle' | 'scrollable' | 'scrollViewRef' | 'children'> & {
  visible: boolean;
  onRequestClose: () => void;
  title: string;
  /** On wide windows; narrow ones it fills. */
  width: number;
  /** On wide windows too; otherwise it is as high as its content. */
  height?: number;
};

/** A titled card over the screen, in which something is chosen or filled in. What it holds goes when it has closed. */
export const Dialog = ({ visible, onRequestClose, title, width, height, ...body }: DialogProps) => {
  const { desktop } = useMediaQuery(mediaQueries);
  return (
    <Modal visible={visible} onRequestClose={onRequestClose}>
      <ModalBody
        {...body}
        headingTitle={title}
        onRequestClose={onRequestClose}
        style={desktop ? { width, height } : { flexGrow: 1 }}
      />
    </Modal>
  );
};
