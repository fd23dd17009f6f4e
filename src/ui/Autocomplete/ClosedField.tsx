/*
 * Shows a form field that announces a dialog and takes a press handler instead of typed text.
 * Whatever is not title, placeholder or children goes on to `FormFieldUnderlay`, the error state
 * and `onPress` included. An empty title gives way to the placeholder, and children replace both.
 */
import { mdiChevronDown } from '@mdi/js';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { mediaQueries, Palette } from '../../app/theme';
import { FormFieldUnderlay } from '../FormField';
import { useMediaQuery } from '../responsive';
import { Text } from '../Text';

type ClosedFieldProps = {
  /**
   * Still part of the `aria-label` when children replace it on screen: the label "City" and the
   * title "Paris" give "City, Paris".
   */
  title: string;
  placeholder: string;
  /** Replaces the title. */
  children?: ReactNode;
  label?: string;
  invalid?: boolean;
  invalidMessage?: string;
  disabled?: boolean;
  onPress: () => void;
};

const paddings = { desktop: 15, mobile: 10 };

export const ClosedField = ({ title, placeholder, children, ...field }: ClosedFieldProps) => {
  const paddingVertical = useMediaQuery(mediaQueries).select(paddings);
  return (
    <FormFieldUnderlay
      {...field}
      aria-haspopup="dialog"
      aria-label={[field.label, title || placeholder].filter(Boolean).join(', ')}
      centerContentVertically
      rightIcon={mdiChevronDown}
    >
      {children || (
        <View style={[styles.value, { paddingVertical }]}>
          {title ? (
            <Text lineHeight={22}>{title}</Text>
          ) : (
            <Text lineHeight={22} color={Palette.Placeholder} numberOfLines={1}>
              {placeholder}
            </Text>
          )}
        </View>
      )}
    </FormFieldUnderlay>
  );
};

const styles = StyleSheet.create({ value: { flex: 1, justifyContent: 'center' } });
