import { mdiClose } from '@mdi/js';
import { type ReactNode, type Ref, use } from 'react';
import { ScrollView, type StyleProp, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { mediaQueries, Palette, uiProperties } from '../../app/theme';
import { Icon } from '../Icon';
import { type StyleSets, useMediaQuery } from '../responsive';
import { Text } from '../Text';
import { Touchable } from '../Touchable';
import { ModalTitleId } from './Modal';
import { PressCatcher } from './PressCatcher';

export type ModalBodyProps = {
  headingTitle?: string;
  /** Between the title and the close icon. */
  besideTitle?: ReactNode;
  /** Replaces the whole heading row. */
  renderHeading?: () => ReactNode;
  /** Adds a close icon to the heading row. */
  onRequestClose?: () => void;
  /** Laid over the card's style. */
  style?: StyleProp<ViewStyle>;
  contentContainerStyle?: StyleProp<ViewStyle>;
  /** For content that may be taller than the window. */
  scrollable?: boolean;
  scrollViewRef?: Ref<ScrollView>;
  children?: ReactNode;
};

type HeadingProps = Pick<ModalBodyProps, 'besideTitle' | 'onRequestClose'> & { title: string };

const Heading = ({ title, besideTitle, onRequestClose }: HeadingProps) => {
  const { select } = useMediaQuery(mediaQueries);
  return (
    <View style={select(headingStyles)}>
      <Text
        id={use(ModalTitleId)}
        role="heading"
        fontSize={20}
        fontStyle="medium"
        numberOfLines={1}
        style={styles.title}
      >
        {title}
      </Text>
      {besideTitle && <View style={styles.beside}>{besideTitle}</View>}
      {onRequestClose && (
        <Touchable aria-label="Закрыть" hitSlop={10} onPress={onRequestClose} style={select(closeStyles)}>
          <Icon path={mdiClose} size={28} color={Palette.Primary()} />
        </Touchable>
      )}
    </View>
  );
};

/** The white card of a dialog. */
export const ModalBody = ({
  headingTitle,
  besideTitle,
  renderHeading,
  onRequestClose,
  style,
  contentContainerStyle,
  scrollable = false,
  scrollViewRef,
  children,
}: ModalBodyProps) => {
  const { select } = useMediaQuery(mediaQueries);
  const { height: windowHeight } = useWindowDimensions();
  const { minHeight } = StyleSheet.flatten(style) ?? {};
  // A least height wins over the greatest one: in a low window the end of the card would be out of reach.
  const isTooHigh = !scrollable && typeof minHeight === 'number' && minHeight > windowHeight;
  const card = (
    <View
      style={[select(cardStyles), !scrollable && styles.insideWindow, style, isTooHigh && { minHeight: windowHeight }]}
    >
      {renderHeading?.() ??
        (headingTitle ? (
          <Heading title={headingTitle} besideTitle={besideTitle} onRequestClose={onRequestClose} />
        ) : null)}
      <View style={[select(contentStyles), contentContainerStyle]}>{children}</View>
    </View>
  );
  if (!scrollable) return card;
  return (
    <ScrollView
      ref={scrollViewRef}
      keyboardShouldPersistTaps="always"
      style={styles.scroll}
      contentContainerStyle={styles.scrollContent}
    >
      <PressCatcher onPress={onRequestClose} />
      {card}
    </ScrollView>
  );
};

const cardStyles: StyleSets<ViewStyle> = {
  common: { maxWidth: '100%', backgroundColor: Palette.White(), overflow: 'hidden' },
  desktop: { borderRadius: uiProperties.roundness.modal, margin: 'auto' },
  mobile: { width: '100%' },
};

const headingStyles: StyleSets<ViewStyle> = {
  common: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    alignItems: 'center',
    paddingVertical: 20,
    paddingHorizontal: 30,
    borderBottomWidth: 1,
    borderBottomColor: Palette.Gray240(),
  },
  mobile: { paddingVertical: 15, paddingHorizontal: 25 },
};

const closeStyles: StyleSets<ViewStyle> = { desktop: { marginRight: -8 }, mobile: { marginRight: -5 } };

// Not `flex: 1`: on phones that leaves a card without a height of its own no room for its content.
const contentStyles: StyleSets<ViewStyle> = {
  common: { padding: 30, flexGrow: 1, flexShrink: 1 },
  mobile: { padding: 25 },
};

const styles = StyleSheet.create({
  title: { flexShrink: 1 },
  beside: { marginLeft: 30, marginRight: 'auto', marginVertical: -11 },
  insideWindow: { maxHeight: '100%' },
  scroll: { width: '100%' },
  scrollContent: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
});
