import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { mediaQueries, Palette, uiProperties } from '../../app/theme';
import { KeyboardAvoidingView } from '../Modal';
import { type Frame, useAnchor } from '../Modal/anchor';
import { ModalLayer } from '../Modal/ModalLayer';
import { PressCatcher } from '../Modal/PressCatcher';
import { useKeptHeight } from '../Modal/useKeptHeight';
import { useMediaQuery } from '../responsive';

type BaseDropdownProps = {
  /** What the panel belongs to and, on wide screens, covers. */
  renderButton: (controls: { openModal: () => void }) => ReactNode;
  renderModalContent: (controls: { closeModal: () => void }) => ReactNode;
  /** Opens the panel beside the element instead of over it. */
  showUnderElement?: boolean;
  onClose?: () => void;
  'aria-label'?: string;
};

const MAX_HEIGHT = 350;
const MARGIN = 10;

/** Where the panel may grow: down from the element's top edge, or up from its bottom edge where there is more room. */
const panelArea = ({ x, y, width, height }: Frame, windowHeight: number, isBeside: boolean): ViewStyle => {
  const roomBelow = windowHeight - y - height;
  const covered = isBeside ? height : 0;
  const isDownward = roomBelow >= MAX_HEIGHT || roomBelow >= y;
  return {
    position: 'absolute',
    left: x - MARGIN,
    width: width + 2 * MARGIN,
    ...(isDownward
      ? { top: y + covered - MARGIN, bottom: 0 }
      : { top: 0, height: y + height - covered + MARGIN, justifyContent: 'flex-end' }),
  };
};

const AnchoredPanel = ({ area, children }: { area: ViewStyle; children: ReactNode }) => {
  const { onLayout, minHeight } = useKeptHeight();
  return (
    <View pointerEvents="box-none" style={area}>
      <View onLayout={onLayout} style={[styles.panel, { minHeight }]}>
        {children}
      </View>
    </View>
  );
};

/** A panel in place of an element: over it on wide screens, over the whole screen on narrow ones. */
export const BaseDropdown = ({
  renderButton,
  renderModalContent,
  showUnderElement = false,
  onClose,
  ...names
}: BaseDropdownProps) => {
  const { element, frame, open, close } = useAnchor();
  const { desktop } = useMediaQuery(mediaQueries);
  const window = useWindowDimensions();
  const closeModal = () => {
    close();
    onClose?.();
  };

  const content = frame && renderModalContent({ closeModal });
  return (
    <>
      <View ref={element}>{renderButton({ openModal: open })}</View>
      {frame && (
        <ModalLayer active onRequestClose={closeModal} {...names}>
          {desktop ? (
            <>
              <PressCatcher onPress={closeModal} />
              <AnchoredPanel area={panelArea(frame, window.height, showUnderElement)}>{content}</AnchoredPanel>
            </>
          ) : (
            <KeyboardAvoidingView>
              <View style={styles.screen}>{content}</View>
            </KeyboardAvoidingView>
          )}
        </ModalLayer>
      )}
    </>
  );
};

const styles = StyleSheet.create({
  panel: {
    flexShrink: 1,
    maxHeight: MAX_HEIGHT,
    padding: MARGIN,
    paddingBottom: 0,
    overflow: 'hidden',
    borderRadius: uiProperties.roundness.formItem,
    backgroundColor: Palette.White(),
  },
  screen: { flex: 1, width: '100%', backgroundColor: Palette.White() },
});
