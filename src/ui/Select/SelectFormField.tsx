import { mdiChevronRight } from '@mdi/js';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Palette, uiProperties } from '../../app/theme';
import { FormFieldUnderlay } from '../FormField';
import { Icon } from '../Icon';
import { Touchable } from '../Touchable';

type SelectFormFieldProps = {
  label?: string;
  children?: ReactNode;
  onPress: () => void;
  /** The field holds chips, which have buttons of their own. */
  hasSelected?: boolean;
  disabled?: boolean;
  invalid?: boolean;
  invalidMessage?: string;
  'aria-label'?: string;
};

/** A button can hold no buttons: around chips the frame serves the pointer, and its arrow is the button for the others. */
const aroundButtons = { role: 'group', tabIndex: -1, accessible: false } as const;

/** The closed select. */
export const SelectFormField = ({
  hasSelected = false,
  onPress,
  disabled,
  'aria-label': name,
  ...field
}: SelectFormFieldProps) => (
  <FormFieldUnderlay
    {...field}
    {...(hasSelected && aroundButtons)}
    aria-haspopup={hasSelected ? undefined : 'dialog'}
    aria-label={hasSelected ? field.label : name}
    onPress={onPress}
    disabled={disabled}
    centerContentVertically
    valueWrapperStyle={{ paddingLeft: hasSelected ? 5 : 0 }}
    rightIcon={hasSelected ? undefined : mdiChevronRight}
    rightComponent={
      hasSelected && (
        <Touchable aria-haspopup="dialog" aria-label={name} onPress={onPress} disabled={disabled} style={styles.arrow}>
          <Icon path={mdiChevronRight} color={Palette.Primary()} />
        </Touchable>
      )
    }
  />
);

const styles = StyleSheet.create({ arrow: { marginRight: uiProperties.inputHorizontalIndent } });
