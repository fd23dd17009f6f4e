/*
 * Builds a whole form field: an optional label, then the frame with icons and components on either
 * side of the value. It decides whether the field is wrong and passes the result to the base,
 * which draws the border and the message, and to `useField`, which makes the ids and handlers that
 * tie the parts together. Children can reach the field's state through `FieldContext`.
 */
import type { ReactNode } from 'react';
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { Palette, uiProperties } from '../../app/theme';
import { Icon } from '../Icon';
import { AnimateIcon } from './AnimateIcon';
import { FormFieldUnderlayBase, type FormFieldUnderlayBaseProps } from './FormFieldUnderlayBase';
import { Label } from './Label';
import { FieldContext, useField } from './useField';

export type FormFieldUnderlayProps = Omit<FormFieldUnderlayBaseProps, 'style' | 'messageId'> & {
  leftIcon?: string;
  rightIcon?: string;
  leftComponent?: ReactNode;
  rightComponent?: ReactNode;
  /** The frame's style. */
  boxStyle?: StyleProp<ViewStyle>;
  valueWrapperStyle?: StyleProp<ViewStyle>;
  label?: string;
  labelStyle?: StyleProp<TextStyle>;
  /** Otherwise the icons stay beside the first line of a tall field. */
  centerContentVertically?: boolean;
};

const indent = uiProperties.inputHorizontalIndent;
const centredIcon: ViewStyle = { alignItems: 'center', justifyContent: 'center' };
/**
 * The box fills the field's height but stops at the large item height, and the automatic margin
 * takes up the rest below it. In a field 120 high, with a limit of 55, the icon is centred in the
 * top 55.
 */
const firstLineIcon: ViewStyle = {
  ...centredIcon,
  minHeight: uiProperties.formItemHeightSm,
  maxHeight: uiProperties.formItemHeightLg,
  height: '100%',
  marginBottom: 'auto',
};

export const FormFieldUnderlay = ({
  children,
  leftIcon,
  rightIcon,
  leftComponent,
  rightComponent,
  boxStyle,
  valueWrapperStyle,
  label,
  labelStyle,
  centerContentVertically = false,
  invalid,
  invalidMessage,
  ...props
}: FormFieldUnderlayProps) => {
  // A message is enough to mark the field as wrong, and an empty string counts as none.
  const isInvalid = invalid || Boolean(invalidMessage);
  const { field, forInput, describedBy, messageId } = useField({
    invalid: isInvalid,
    hasMessage: Boolean(invalidMessage),
  });
  const iconStyle = centerContentVertically ? centredIcon : firstLineIcon;
  const drawIcon = (path: string, side: ViewStyle) => (
    <AnimateIcon style={[iconStyle, side]}>
      <Icon path={path} color={Palette.Primary()} />
    </AnimateIcon>
  );
  // A frame with `onPress` is itself the button that gets the focus, so it takes the description.
  // Otherwise a press on it, as on the label, focuses the input inside.
  return (
    <FieldContext value={field}>
      {label ? (
        <Label {...forInput} style={labelStyle}>
          {label}
        </Label>
      ) : null}
      <FormFieldUnderlayBase
        {...(props.onPress ? describedBy : forInput)}
        {...props}
        style={boxStyle}
        invalid={isInvalid}
        invalidMessage={invalidMessage}
        messageId={messageId}
      >
        <View style={{ flexDirection: 'row', flex: 1, alignItems: centerContentVertically ? 'center' : 'stretch' }}>
          {leftIcon && drawIcon(leftIcon, { marginLeft: indent })}
          {leftComponent}
          <View style={[{ flex: 1, paddingHorizontal: indent }, valueWrapperStyle]}>{children}</View>
          {rightComponent}
          {rightIcon && drawIcon(rightIcon, { marginRight: indent })}
        </View>
      </FormFieldUnderlayBase>
    </FieldContext>
  );
};
