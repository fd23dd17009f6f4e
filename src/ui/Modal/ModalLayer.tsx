import { use, useEffect, useState } from 'react';
import { Modal, Platform, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Palette } from '../../app/theme';
import { GestureRoot } from '../layout/GestureRoot';
import { ignoreSecondPress } from '../secondPress';
import { areLayersHeld, TopOfLayer } from './aboveLayers';
import { LayerLine, useLayerTurn } from './layerLine';
import type { ModalLayerProps } from './ModalLayer.types';
import { IsPageOnTop } from './pageOnTop';

/**
 * A layer over the whole window, status and navigation bars included; its content keeps clear of them. While its page is
 * covered the phone has no window of it, but what was typed in it stays.
 */
export const ModalLayer = ({ children, active, onRequestClose, dimmed = true, ...names }: ModalLayerProps) => {
  const { top, bottom } = useSafeAreaInsets();
  const { width, height } = useWindowDimensions();
  const { isShown, lineWithin } = useLayerTurn(active, use(IsPageOnTop));
  const [wasShown, setWasShown] = useState(isShown);
  if (isShown && !wasShown) setWasShown(true);
  // An iPhone opens a layer only within one that is open already.
  const [hasWindow, setHasWindow] = useState(false);
  if (hasWindow && !isShown) setHasWindow(false);

  const isOpen = active && isShown;
  useEffect(() => {
    if (!isOpen) return;
    ignoreSecondPress();
    return ignoreSecondPress;
  }, [isOpen]);
  if (!wasShown) return null;
  const requestClose = () => {
    if (!areLayersHeld()) onRequestClose();
  };
  return (
    // An iPhone closes the window of what isn't displayed. Android closes only that of what is clipped away, and what
    // isn't displayed has no size left.
    <View
      removeClippedSubviews={Platform.OS === 'android'}
      pointerEvents="box-none"
      style={isShown ? [styles.place, { width, height }] : styles.hidden}
    >
      <Modal
        visible
        transparent
        animationType="none"
        statusBarTranslucent
        navigationBarTranslucent
        onShow={() => setHasWindow(true)}
        onRequestClose={requestClose}
      >
        <GestureRoot>
          <View
            {...names}
            onAccessibilityEscape={requestClose}
            pointerEvents={active ? 'auto' : 'none'}
            style={[styles.layer, dimmed && styles.dimmed, { paddingTop: top, paddingBottom: bottom }]}
          >
            <IsPageOnTop value={hasWindow}>
              <LayerLine value={lineWithin}>{children}</LayerLine>
            </IsPageOnTop>
            <TopOfLayer active={isOpen} />
          </View>
        </GestureRoot>
      </Modal>
    </View>
  );
};

const styles = StyleSheet.create({
  place: { position: 'absolute' },
  hidden: { display: 'none' },
  layer: { flex: 1 },
  dimmed: { backgroundColor: Palette.ModalOverlay },
});
