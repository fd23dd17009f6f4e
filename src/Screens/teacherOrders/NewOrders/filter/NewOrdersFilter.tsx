import { useEffect } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useSelector } from '../../../../app/store';
import { mediaQueries } from '../../../../app/theme';
import { selectFilter } from '../../../../features/teacherOrders/newOrders';
import { Spinner, useMediaQuery } from '../../../../ui';
import { Dialog } from '../../../../widgets/Dialog';
import { ApplyFilterButton } from './ApplyFilterButton';
import { ToggleFilter } from './conditions';
import { FilterBody } from './FilterBody';

const Filter = ({ onRequestClose }: { onRequestClose: () => void }) => {
  const { filterInitializing, filterChanged, controls } = useSelector(selectFilter);
  // However it was closed: what wasn't applied is dropped.
  useEffect(() => controls.discardFilterChanges, [controls]);
  if (filterInitializing) return <Spinner style={styles.waiting} />;
  const apply = () => {
    controls.applyFilter();
    onRequestClose();
  };
  return (
    <>
      <ScrollView style={styles.scroll} keyboardShouldPersistTaps="handled">
        <FilterBody />
      </ScrollView>
      <ApplyFilterButton visible={filterChanged} onApply={apply} />
    </>
  );
};

type NewOrdersFilterProps = { visible: boolean; onRequestClose: () => void };

/** Which new orders the teacher wants to see. */
export const NewOrdersFilter = ({ visible, onRequestClose }: NewOrdersFilterProps) => {
  const { desktop, lg } = useMediaQuery(mediaQueries);
  return (
    <Dialog
      visible={visible}
      onRequestClose={onRequestClose}
      title="Фильтр заявок"
      besideTitle={desktop && <ToggleFilter />}
      width={lg ? 992 : 1100}
      contentContainerStyle={styles.content}
    >
      <Filter onRequestClose={onRequestClose} />
    </Dialog>
  );
};

const styles = StyleSheet.create({
  content: { padding: 0 },
  waiting: { flexGrow: 1, minHeight: 300 },
  scroll: { flexGrow: 1, flexShrink: 1 },
});
