import { use, useEffect } from 'react';
import { Modal, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Palette } from '../../app/theme';
import { GestureRoot } from '../layout/GestureRoot';
import { ignoreSecondPress } from '../secondPress';
import { areLayersHeld, TopOfLayer } from './aboveLayers';
import { LayerLine, useLayerTurn } from './layerLine';
import type { ModalLayerProps } from './ModalLayer.types';
import { IsPageOnTop } from './pageOnTop';

const OpenLayer = ({ children, active, onRequestClose, dimmed = true, ...names }: ModalLayerProps) => {
  const { top, bottom } = useSafeAreaInsets();
  const { isShown, lineWithin } = useLayerTurn(active);
  const isOpen = active && isShown;
  useEffect(() => {
    if (!isOpen) return;
    ignoreSecondPress();
    return ignoreSecondPress;
  }, [isOpen]);
  if (!isShown) return null;
  const requestClose = () => {
    if (!areLayersHeld()) onRequestClose();
  };
  return (
    <Modal
      visible
      transparent
      animationType="none"
      statusBarTranslucent
      navigationBarTranslucent
      onRequestClose={requestClose}
    >
      <GestureRoot>
        <View
          {...names}
          onAccessibilityEscape={requestClose}
          pointerEvents={active ? 'auto' : 'none'}
          style={[styles.layer, dimmed && styles.dimmed, { paddingTop: top, paddingBottom: bottom }]}
        >
          <LayerLine value={lineWithin}>{children}</LayerLine>
          <TopOfLayer active={active} />
        </View>
      </GestureRoot>
    </Modal>
  );
};

/** A layer over the whole window, status and navigation bars included; its content keeps clear of them. */
export const ModalLayer = (props: ModalLayerProps) => use(IsPageOnTop) && <OpenLayer {...props} />;

const styles = StyleSheet.create({
  layer: { flex: 1 },
  dimmed: { backgroundColor: Palette.ModalOverlay },
});
