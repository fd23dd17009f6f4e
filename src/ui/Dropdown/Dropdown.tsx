import { mdiChevronDown, mdiChevronUp } from '@mdi/js';
import type { StyleProp, ViewStyle } from 'react-native';
import { Palette } from '../../app/theme';
import { FormFieldUnderlay } from '../FormField';
import { useAnchor } from '../Modal/anchor';
import { Text } from '../Text';
import { OptionList } from './OptionList';

type DropdownProps<Option> = {
  /** Missing while they are being loaded. */
  options: readonly Option[] | undefined;
  /** The position of the chosen option. */
  selected?: number;
  /** The position of the option at which the list opens while none is chosen. */
  startAt?: number;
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

/** A field to pick one of a few options from a list that opens beside it. */
export const Dropdown = <Option,>({
  options,
  selected = -1,
  startAt = 0,
  onSelect,
  getTitle = String,
  label,
  placeholder,
  dropdownStyle,
  ...field
}: DropdownProps<Option>) => {
  const { element, frame, open, close } = useAnchor();
  const titles = options?.map(getTitle);
  const shown = selected < 0 ? placeholder : titles?.[selected];
  return (
    <>
      <FormFieldUnderlay
        {...field}
        aria-haspopup="listbox"
        ref={element}
        label={label}
        aria-label={[label, shown].filter(Boolean).join(', ')}
        aria-expanded={Boolean(frame)}
        onPress={open}
        rightIcon={frame ? mdiChevronUp : mdiChevronDown}
        centerContentVertically
      >
        <Text numberOfLines={1} color={selected < 0 ? Palette.Placeholder : undefined}>
          {shown}
        </Text>
      </FormFieldUnderlay>
      {frame && (
        <OptionList
          aria-label={label ?? placeholder}
          titles={titles}
          selected={selected}
          startAt={selected < 0 ? startAt : selected}
          field={frame}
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
