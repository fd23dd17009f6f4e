import { mdiArrowLeft } from '@mdi/js';
import { StyleSheet, View } from 'react-native';
import { Palette, uiProperties } from '../../app/theme';
import { Icon } from '../Icon';
import { Input } from '../Input';
import { hasKeyboard } from '../ListRow';
import { Touchable } from '../Touchable';

type ListFilterProps = { searchTerm: string; onSearchTermChange: (term: string) => void };

export const ListFilter = ({ searchTerm, onSearchTermChange }: ListFilterProps) => (
  <Input
    aria-label="Поиск"
    autoFocus={hasKeyboard()}
    placeholder="Поиск"
    returnKeyType="search"
    value={searchTerm}
    onChangeText={onSearchTermChange}
  />
);

export const ListCloseButton = ({ onClose }: { onClose: () => void }) => (
  <Touchable aria-label="Назад" onPress={onClose} style={styles.close}>
    <Icon path={mdiArrowLeft} color={Palette.Primary()} />
  </Touchable>
);

type ListHeaderProps = ListFilterProps & { onClose?: () => void; showFilter?: boolean };

/** The back arrow and the search field, each where asked for. */
export const ListHeader = ({ onClose, showFilter = false, ...filter }: ListHeaderProps) =>
  onClose || showFilter ? (
    <View style={styles.header}>
      {onClose && <ListCloseButton onClose={onClose} />}
      {showFilter && (
        <View style={styles.filter}>
          <ListFilter {...filter} />
        </View>
      )}
    </View>
  ) : null;

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', paddingBottom: 15 },
  close: { width: 40, height: uiProperties.formItemHeight, justifyContent: 'center' },
  filter: { flex: 1 },
});
