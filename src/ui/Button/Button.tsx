/*
 * Draws a button as two layers: a frame that takes the presses and holds the place in the layout,
 * and a view inside it with the background, the padding and the text or spinner. One style prop
 * feeds both layers, so it is flattened first and then split. The height comes from the window's
 * width unless the style gives one. The appearance supplies the colours of background, text and
 * spinner.
 */
import { cloneElement, isValidElement, type ReactNode } from 'react';
import { type PressableProps, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { mediaQueries, Palette, uiProperties } from '../../app/theme';
import { type StyleSets, useMediaQuery } from '../responsive';
import { Spinner } from '../Spinner';
import { Text, TextOrNode, type TextProps } from '../Text';
import { PressFrame } from './PressFrame';

export type ButtonProps = Pick<PressableProps, 'onPress' | 'aria-label' | 'testID'> & {
  appearance?: keyof typeof appearances;
  /** Shows a spinner in place of the children and ignores presses. */
  loading?: boolean;
  disabled?: boolean;
  /** Size and margins place the button; the other keys style its content. */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/**
 * Colours are worked out once, when the module loads. The keys are also the allowed values of the
 * appearance prop, so a new entry here extends the prop's type.
 */
const appearances = {
  primary: { background: Palette.Primary(), text: Palette.White(), spinner: Palette.White() },
  secondary: { background: Palette.Secondary(), text: Palette.White(), spinner: Palette.White() },
  light: { background: Palette.Gray240(), text: Palette.PrimaryTextColor(), spinner: Palette.Primary() },
  transparent: { background: 'transparent', text: Palette.PrimaryTextColor(), spinner: Palette.Primary() },
};

const tall = uiProperties.formItemHeightLg;
const heights: StyleSets<number> = { default: uiProperties.formItemHeightSm, lg: tall, xlg: tall, xxlg: tall };

const centred: ViewStyle = {
  alignItems: 'center',
  justifyContent: 'center',
  borderRadius: uiProperties.roundness.formItem,
  overflow: 'hidden',
};

/** What would place or fade the content once more within its own button. */
const withoutPlace = ({
  width,
  margin,
  marginLeft,
  marginTop,
  marginRight,
  marginBottom,
  marginVertical,
  marginHorizontal,
  position,
  top,
  right,
  bottom,
  left,
  zIndex,
  opacity,
  transform,
  ...look
}: ViewStyle): ViewStyle => look;

/** Two lines have room in a button; a longer text ends in dots. */
const withLook = (children: ReactNode, color: string) => {
  // An element of Text is not wrapped in another one: it gets the defaults itself, so that its own
  // props and style can still win. Other children, such as a plain string, take the look from the
  // wrapper.
  if (!isValidElement<TextProps>(children) || children.type !== Text) {
    return (
      <TextOrNode numberOfLines={2} textAlign="center" color={color}>
        {children}
      </TextOrNode>
    );
  }
  const { numberOfLines = 2, textAlign = 'center', style } = children.props;
  // Later styles win, so the text's own style comes last. A red given in its style therefore
  // shows, while a red given as its color prop yields to the appearance.
  return cloneElement(children, { numberOfLines, style: [{ color, textAlign }, style] });
};

/**
 * While loading, the button is named "Загрузка" unless the caller passes a name: the caller's
 * props are spread after that default and replace it.
 */
export const Button = ({
  appearance = 'primary',
  loading = false,
  disabled = false,
  onPress,
  style,
  children,
  ...props
}: ButtonProps) => {
  const height = useMediaQuery(mediaQueries).select(heights);
  const colours = appearances[appearance];
  // Flattening turns nested arrays, and a missing style, into one plain object that can be taken
  // apart by key.
  const given = StyleSheet.flatten(style) ?? {};
  const inner = withoutPlace(given);
  // Horizontal padding is kept from the frame and left to the content; on both layers, 30 would
  // move the text in by 60.
  const { paddingHorizontal, ...outer } = given;
  // With no height given, the maximum equals the frame's minimum, so the button keeps its usual
  // height whatever it holds. A given 40 sets the frame's height, minimum and maximum alike.
  const exactHeight = { height: given.height, maxHeight: given.height ?? height };
  return (
    <PressFrame
      aria-label={loading ? 'Загрузка' : undefined}
      {...props}
      onPress={onPress}
      disabled={disabled}
      busy={loading}
      style={[
        outer,
        centred,
        exactHeight,
        { minHeight: given.height ?? height },
        (disabled || loading) && { opacity: 0.8 },
      ]}
    >
      <View
        style={[
          { minHeight: height, width: '100%', paddingHorizontal: 15, backgroundColor: colours.background },
          centred,
          inner,
          exactHeight,
        ]}
      >
        {loading ? <Spinner size="small" color={colours.spinner} /> : withLook(children, colours.text)}
      </View>
    </PressFrame>
  );
};
