import { mdiChevronDown, mdiChevronUp } from '@mdi/js';
import { useRef, useState } from 'react';
import type { StyleProp, View, ViewStyle } from 'react-native';
import { Palette } from '../../app/theme';
import { FormFieldUnderlay } from '../FormField';
import { type Frame, measureFrame } from '../Modal/anchor';
import { Text } from '../Text';
import { OptionList } from './OptionList';

type DropdownProps<Option> = {
  /** Missing while they are being loaded. */
  options: readonly Option[] | undefined;
  /** The position of the chosen option. */
  selected?: number;
  onSelect: (index: number, option: Option) => void;
  getTitle?: (option: Option) => string;
  label?: string;
  placeholder?: string;
  disabled?: boolean;
  invalid?: boolean;
  invalidMessage?: string;
  /** Laid over the style of the list; a `height` replaces that of up to four rows. */
  dropdownStyle?: StyleProp<ViewStyle>;
};

const opensList: object = { 'aria-haspopup': 'listbox' };

/** A field to pick one of a few options from a list that opens beside it. */
export const Dropdown = <Option,>({
  options,
  selected = -1,
  onSelect,
  getTitle = String,
  label,
  placeholder,
  dropdownStyle,
  ...field
}: DropdownProps<Option>) => {
  const frame = useRef<View>(null);
  const [openAt, setOpenAt] = useState<Frame>();
  const close = () => setOpenAt(undefined);
  const titles = options?.map(getTitle);
  const shown = selected < 0 ? placeholder : titles?.[selected];
  return (
    <>
      <FormFieldUnderlay
        {...field}
        {...opensList}
        ref={frame}
        label={label}
        aria-label={[label, shown].filter(Boolean).join(', ')}
        aria-expanded={Boolean(openAt)}
        onPress={() => measureFrame(frame.current, setOpenAt)}
        rightIcon={openAt ? mdiChevronUp : mdiChevronDown}
        centerContentVertically
      >
        <Text numberOfLines={1} color={selected < 0 ? Palette.Placeholder : undefined}>
          {shown}
        </Text>
      </FormFieldUnderlay>
      {openAt && (
        <OptionList
          aria-label={label ?? placeholder}
          titles={titles}
          selected={selected}
          field={openAt}
          style={dropdownStyle}
          onClose={close}
          onSelect={(index) => {
            const option = options?.[index];
            if (option !== undefined) onSelect(index, option);
            close();
          }}
        />
      )}
    </>
  );
};
