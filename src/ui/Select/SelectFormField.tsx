import { mdiChevronRight } from '@mdi/js';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Palette, uiProperties } from '../../app/theme';
import { AnimateIcon, FormFieldUnderlay } from '../FormField';
import { Icon } from '../Icon';
import { Touchable } from '../Touchable';

type SelectFormFieldProps = {
  label?: string;
  children?: ReactNode;
  onPress: () => void;
  /** In a field for several items: whether there are chips, which have buttons of their own. */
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
  hasSelected,
  onPress,
  disabled,
  'aria-label': name,
  ...field
}: SelectFormFieldProps) => {
  // Without chips too: the focus has to find the same button again when the list closes.
  const isForSeveral = hasSelected !== undefined;
  return (
    <FormFieldUnderlay
      {...field}
      {...(isForSeveral && aroundButtons)}
      aria-haspopup={isForSeveral ? undefined : 'dialog'}
      aria-label={isForSeveral ? field.label : name}
      onPress={onPress}
      disabled={disabled}
      centerContentVertically
      valueWrapperStyle={{ paddingLeft: hasSelected ? 5 : 0 }}
      rightIcon={isForSeveral ? undefined : mdiChevronRight}
      rightComponent={
        isForSeveral && (
          <Touchable
            aria-haspopup="dialog"
            aria-label={name}
            onPress={onPress}
            disabled={disabled}
            style={styles.arrow}
          >
            <AnimateIcon>
              <Icon path={mdiChevronRight} color={Palette.Primary()} />
            </AnimateIcon>
          </Touchable>
        )
      }
    />
  );
};

const styles = StyleSheet.create({ arrow: { marginRight: uiProperties.inputHorizontalIndent } });
