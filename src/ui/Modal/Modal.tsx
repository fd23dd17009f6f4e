import { createContext, type ReactNode, useId } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { AnimatedView, usePresence } from '../motion';
import { inAnimation, modalAnimationDuration, outAnimation } from './animation';
import { KeyboardAvoidingView } from './KeyboardAvoidingView';
import { ModalLayer } from './ModalLayer';
import { PressCatcher } from './PressCatcher';

export type ModalProps = {
  visible: boolean;
  /** A press beside the content, the back action or Escape: the caller clears `visible`. */
  onRequestClose: () => void;
  /** The layer has gone, its exit animation included. */
  onClose?: () => void;
  children?: ReactNode;
  contentContainerStyle?: StyleProp<ViewStyle>;
  animated?: boolean;
  /** The dialog's name for screen readers, where no `ModalBody` with a title gives it. */
  'aria-label'?: string;
};

/** The id that the title inside takes, so that the dialog is named after it. */
export const ModalTitleId = createContext<string | undefined>(undefined);

export const Modal = ({
  visible,
  onRequestClose,
  onClose,
  children,
  contentContainerStyle,
  animated = true,
  'aria-label': label,
}: ModalProps) => {
  const duration = animated ? modalAnimationDuration : 1;
  const isPresent = usePresence(visible, duration, onClose);
  const titleId = useId();
  if (!isPresent) return null;
  const motion = { animationName: visible ? inAnimation : outAnimation, animationDuration: duration };
  return (
    <ModalLayer active={visible} onRequestClose={onRequestClose} aria-label={label} aria-labelledby={titleId}>
      <AnimatedView style={[styles.fill, motion]}>
        <PressCatcher onPress={onRequestClose} />
        <KeyboardAvoidingView>
          <View pointerEvents="box-none" style={[styles.fill, contentContainerStyle]}>
            <ModalTitleId value={titleId}>{children}</ModalTitleId>
          </View>
        </KeyboardAvoidingView>
      </AnimatedView>
    </ModalLayer>
  );
};

const styles = StyleSheet.create({ fill: { flex: 1 } });
