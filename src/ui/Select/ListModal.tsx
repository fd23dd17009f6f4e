import type { ReactNode } from 'react';
import { Platform, StyleSheet, View, type ViewStyle } from 'react-native';
import { mediaQueries, Palette, uiProperties } from '../../app/theme';
import { useRowKeys } from '../ListRow';
import { Modal } from '../Modal';
import { useKeptHeight } from '../Modal/useKeptHeight';
import { type StyleSets, useMediaQuery } from '../responsive';
import { panelPadding } from './List';

const narrow = { sm: mediaQueries.sm };
const wholeScreen: ViewStyle = { flex: 1, width: '100%' };
const panel: StyleSets<ViewStyle> = {
  common: { padding: panelPadding, backgroundColor: Palette.White(), overflow: 'hidden' },
  sm: wholeScreen,
  default:
    Platform.OS === 'web'
      ? { width: 700, maxHeight: 400, flexShrink: 1, borderRadius: uiProperties.roundness.modal }
      : wholeScreen,
};

/** The white panel of a list. */
export const ListContainer = ({ children }: { children?: ReactNode }) => {
  const { sm, select } = useMediaQuery(narrow);
  const { onLayout, minHeight } = useKeptHeight();
  return (
    <View {...useRowKeys()} onLayout={onLayout} style={[select(panel), !sm && { minHeight }]}>
      {children}
    </View>
  );
};

type ListModalProps = {
  visible: boolean;
  onRequestClose: () => void;
  children?: ReactNode;
  'aria-label'?: string;
};

export const ListModal = ({ children, ...props }: ListModalProps) => (
  <Modal {...props} contentContainerStyle={styles.centred}>
    <ListContainer>{children}</ListContainer>
  </Modal>
);

const styles = StyleSheet.create({ centred: { alignItems: 'center', justifyContent: 'center' } });
