/*
 * Shows a modal list of countries, searched by name or calling code. The list is worked out from
 * the search text on each draw, and a choice, made by pressing a row or submitting the search,
 * goes to the parent, which also decides whether the modal is visible.
 */
import { mdiClose, mdiMagnify } from '@mdi/js';
import type { CountryCode } from 'libphonenumber-js/min';
import { useState } from 'react';
import { FlatList, StyleSheet, View, type ViewStyle } from 'react-native';
import { nameMatches } from '../../app/names';
import { mediaQueries, Palette } from '../../app/theme';
import { EmptyView } from '../EmptyView';
import { Icon } from '../Icon';
import { Input } from '../Input';
import { hasKeyboard, ListRow, useRowKeys } from '../ListRow';
import { Modal } from '../Modal';
import { type StyleSets, useMediaQuery } from '../responsive';
import { Text } from '../Text';
import { Touchable } from '../Touchable';
import { countryNames } from './countryNames';
import { Flag } from './Flag';
import { callingCodeOf } from './phoneNumber';

export type CountryPickerProps = {
  visible: boolean;
  selected?: CountryCode;
  onSelect: (country: CountryCode) => void;
  onClose: () => void;
};

/**
 * The list takes this padding back with a negative margin and gives it to its content instead, so
 * the rows stay in line with the header while the list itself reaches the edges.
 */
const panelPadding = 25;
const panels: StyleSets<ViewStyle> = {
  common: { padding: panelPadding, paddingBottom: 0, margin: 'auto', backgroundColor: Palette.White() },
  sm: { width: '100%', height: '100%' },
  default: { width: 480, height: 600, maxHeight: '90%', borderRadius: 15 },
};

const matching = (search: string) => {
  // The digits may stand anywhere in the search: "+37 5" gives 375 and finds +375. A search
  // without digits leaves this empty, and the check below then goes by the name alone.
  const code = search.replace(/\D/g, '');
  // Until the numbering rules are loaded, callingCodeOf gives an empty text for countries other
  // than RU, so those can be found only by name.
  return countryNames.filter(
    ([country, name]) => nameMatches(name, search) || (code && callingCodeOf(country).startsWith(`+${code}`)),
  );
};

export const CountryPicker = ({ visible, selected, onSelect, onClose }: CountryPickerProps) => {
  const { select } = useMediaQuery(mediaQueries);
  // Emptied in the modal's onClose and not in onRequestClose, which merely passes the wish to
  // close on to the parent.
  const [search, setSearch] = useState('');
  // Keeps the order of countryNames. Submitting the search takes the first of these and does
  // nothing when none is left.
  const countries = matching(search);
  const choose = (country: CountryCode) => {
    onSelect(country);
    onClose();
  };
  return (
    <Modal visible={visible} onRequestClose={onClose} onClose={() => setSearch('')} aria-label="Выбор страны">
      <View {...useRowKeys()} style={select(panels)}>
        <View style={styles.header}>
          <View style={{ flex: 1 }}>
            <Input
              aria-label="Поиск страны"
              autoFocus={hasKeyboard()}
              placeholder="Страна или код"
              leftIcon={mdiMagnify}
              value={search}
              onChangeText={setSearch}
              onSubmitEditing={() => countries[0] && choose(countries[0][0])}
            />
          </View>
          <Touchable aria-label="Закрыть" onPress={onClose} style={{ padding: 10, marginRight: -10 }}>
            <Icon path={mdiClose} size={28} color={Palette.Primary()} />
          </Touchable>
        </View>
        <FlatList
          data={countries}
          style={styles.list}
          contentContainerStyle={styles.listContent}
          keyExtractor={([country]) => country}
          keyboardShouldPersistTaps="handled"
          ListEmptyComponent={<EmptyView icon={mdiMagnify} text="Такой страны нет" />}
          renderItem={({ item: [country, name] }) => (
            <ListRow aria-current={country === selected} onPress={() => choose(country)} style={styles.row}>
              <Flag country={country} />
              <Text fontStyle="medium" style={{ width: 50 }}>
                {callingCodeOf(country)}
              </Text>
              <Text style={{ flex: 1 }}>{name}</Text>
            </ListRow>
          )}
        />
      </View>
    </Modal>
  );
};

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', marginBottom: 15 },
  // Up to the edges of the panel, where its scroll bar stands.
  list: { marginHorizontal: -panelPadding },
  listContent: { paddingHorizontal: panelPadding },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 50 },
});
