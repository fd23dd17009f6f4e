/*
 * Draws the frame around a field's content and, below it, the message. The frame is a `Touchable`
 * when `onPress` is given and a plain view otherwise, built from the same props. Border and
 * message are switched separately, by `invalid` and `invalidMessage`, so the caller has to keep
 * the two in step.
 */
import type { ReactNode, Ref } from 'react';
import { type PressableProps, type StyleProp, StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native';
import { mediaQueries, Palette, uiProperties } from '../../app/theme';
import { useFocusRing } from '../focus';
import { AnimatedView } from '../motion';
import { type StyleSets, useMediaQuery } from '../responsive';
import { Touchable } from '../Touchable';
import { FormFieldInvalidMessage } from './FormFieldInvalidMessage';

export type FormFieldUnderlayBaseProps = Omit<ViewProps, 'style'> & {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  appearance?: 'dark' | 'light';
  disabled?: boolean;
  /** Makes the whole frame a button. */
  onPress?: PressableProps['onPress'];
  invalid?: boolean;
  invalidMessage?: string;
  messageId?: string;
  ref?: Ref<View>;
};

const tall: ViewStyle = { minHeight: uiProperties.formItemHeightLg };
/**
 * `sm` and `md` have no entry of their own and keep the small height; from `lg` up the tall one
 * replaces it.
 */
const frames: StyleSets<ViewStyle> = {
  common: {
    minHeight: uiProperties.formItemHeightSm,
    borderRadius: uiProperties.roundness.formItem,
    justifyContent: 'center',
    overflow: 'hidden',
  },
  lg: tall,
  xlg: tall,
  xxlg: tall,
};

const fadeIn = { from: { opacity: 0 }, to: { opacity: 1 } };

/**
 * Lies over the content instead of being the frame's own border, so the layout doesn't shift when
 * it appears, and lets presses through to what is beneath.
 */
const InvalidFrame = () => (
  <AnimatedView
    pointerEvents="none"
    testID="invalidFrame"
    style={[
      StyleSheet.absoluteFill,
      {
        borderWidth: 2,
        borderColor: Palette.Danger(),
        borderRadius: uiProperties.roundness.formItem,
        animationName: fadeIn,
        animationDuration: 150,
      },
    ]}
  />
);

/** The rounded frame of every form field, with its red border and message. */
export const FormFieldUnderlayBase = ({
  children,
  style,
  appearance = 'dark',
  disabled = false,
  onPress,
  invalid = false,
  invalidMessage,
  messageId,
  ...props
}: FormFieldUnderlayBaseProps) => {
  const { select } = useMediaQuery(mediaQueries);
  const focusRing = useFocusRing(invalid ? 'invalid field' : 'field');
  // The background comes after the caller's `style`, which can override the height or the dimming
  // but not the colour.
  const frameProps = {
    ...props,
    ...focusRing,
    style: [
      select(frames),
      { opacity: disabled ? 0.5 : 1 },
      style,
      { backgroundColor: appearance === 'light' ? Palette.White() : Palette.Gray240() },
    ],
    children: (
      <>
        {children}
        {invalid && <InvalidFrame />}
      </>
    ),
  };
  // `disabled` reaches only the `Touchable`; a plain view is merely dimmed, and an input in it has
  // to be disabled by itself.
  return (
    <>
      {onPress ? <Touchable {...frameProps} onPress={onPress} disabled={disabled} /> : <View {...frameProps} />}
      <FormFieldInvalidMessage id={messageId}>{invalidMessage}</FormFieldInvalidMessage>
    </>
  );
};
