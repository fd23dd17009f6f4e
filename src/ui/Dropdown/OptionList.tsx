import { useRef } from 'react';
import { ScrollView, type StyleProp, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { Palette, uiProperties } from '../../app/theme';
import type { Frame } from '../Modal/anchor';
import { ModalLayer } from '../Modal/ModalLayer';
import { PressCatcher } from '../Modal/PressCatcher';
import { Spinner } from '../Spinner';
import { Text } from '../Text';
import { Touchable } from '../Touchable';
import { listFrame, listHeight, ROW_HEIGHT } from './listFrame';
import { useOptionKeys } from './useOptionKeys';

type OptionListProps = {
  /** Missing while they are being loaded. */
  titles: readonly string[] | undefined;
  selected: number;
  /** The position of the option that is in sight and has the focus at first. */
  startAt: number;
  /** The field that the list belongs to. */
  field: Frame;
  style?: StyleProp<ViewStyle>;
  onSelect: (index: number) => void;
  onClose: () => void;
  'aria-label'?: string;
};

/** The list cuts off what stands out of its rows. */
const ringInside: ViewStyle = { outlineOffset: -2 };

/** The framework's types know the options of a list, not the list. */
const listRole: object = { role: 'listbox' };

const Options = ({
  titles,
  selected,
  startAt,
  onSelect,
}: { titles: readonly string[] } & Pick<OptionListProps, 'selected' | 'startAt' | 'onSelect'>) => {
  const list = useRef<View>(null);
  const handleKey = useOptionKeys(list, startAt);
  return (
    <View ref={list} {...listRole}>
      {titles.map((title, index) => (
        <Touchable
          // biome-ignore lint/suspicious/noArrayIndexKey: titles may repeat, and the list does not change while open
          key={index}
          role="option"
          aria-selected={index === selected}
          onPress={() => onSelect(index)}
          onKeyDown={handleKey}
          style={[styles.row, ringInside]}
        >
          <Text numberOfLines={1}>{title}</Text>
        </Touchable>
      ))}
    </View>
  );
};

/** The options over the page, beside their field. */
export const OptionList = ({
  titles,
  selected,
  startAt,
  field,
  style,
  onSelect,
  onClose,
  ...names
}: OptionListProps) => {
  const window = useWindowDimensions();
  const given = StyleSheet.flatten(style) ?? {};
  const height = typeof given.height === 'number' ? given.height : listHeight(titles?.length ?? 0);
  const frame = listFrame(field, height, window.height);
  return (
    <ModalLayer active onRequestClose={onClose} dimmed={false} {...names}>
      <PressCatcher onPress={onClose} />
      <View style={[styles.panel, given, { left: frame.x, top: frame.y, width: frame.width, height: frame.height }]}>
        {titles ? (
          <ScrollView keyboardShouldPersistTaps="handled" contentOffset={{ x: 0, y: (startAt - 1) * ROW_HEIGHT }}>
            <Options titles={titles} selected={selected} startAt={startAt} onSelect={onSelect} />
          </ScrollView>
        ) : (
          <Spinner size="small" />
        )}
      </View>
    </ModalLayer>
  );
};

const styles = StyleSheet.create({
  panel: {
    position: 'absolute',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: uiProperties.roundness.formItem,
    backgroundColor: Palette.White(),
    boxShadow: `0 2px 3.84px ${Palette.Black(0.25)}`,
  },
  row: {
    height: ROW_HEIGHT,
    justifyContent: 'center',
    paddingHorizontal: 15,
    borderRadius: uiProperties.roundness.formItem,
  },
});
