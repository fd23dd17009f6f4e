import { StyleSheet, View } from 'react-native';
import { useSelector } from '../../../../app/store';
import { mediaQueries, Palette } from '../../../../app/theme';
import { selectToggleFilter } from '../../../../features/teacherOrders/newOrders';
import { Inert, useMediaQuery } from '../../../../ui';
import { Appearing } from './Appearing';
import { HideUnsuitable, LessonPlaceSelect, LessonPrice, SubscribeForMatches, ToggleFilter } from './conditions';
import { FilterSectionHeader } from './FilterSectionHeader';
import { SelectedDistricts, SelectedSubjects } from './selected';

const Subjects = () => (
  <Appearing moving="down" style={styles.block}>
    <SelectedSubjects />
  </Appearing>
);

const PriceOfLesson = () => (
  <Appearing delay={50} style={styles.block}>
    <FilterSectionHeader title="Стоимость одного занятия" />
    <LessonPrice />
  </Appearing>
);

const PlaceOfLessons = () => (
  <Appearing delay={100} style={styles.block}>
    <FilterSectionHeader title="Место проведения занятий" />
    <LessonPlaceSelect />
  </Appearing>
);

const Districts = () => (
  <Appearing delay={150} style={styles.block}>
    <SelectedDistricts />
  </Appearing>
);

/** All that can be filtered by. While the filter is off, it only shows. */
export const FilterBody = () => {
  const { filterEnabled } = useSelector(selectToggleFilter);
  const { desktop } = useMediaQuery(mediaQueries);
  if (!desktop) {
    return (
      <View style={styles.column}>
        <Appearing moving="still" delay={300} style={styles.toggle}>
          <ToggleFilter />
        </Appearing>
        <Inert when={!filterEnabled} style={{ opacity: filterEnabled ? 1 : 0.7 }}>
          <Subjects />
          <PriceOfLesson />
          <PlaceOfLessons />
          <Districts />
          <Appearing delay={200}>
            <HideUnsuitable />
            <SubscribeForMatches />
          </Appearing>
        </Inert>
      </View>
    );
  }
  return (
    <Inert when={!filterEnabled} style={[styles.columns, { opacity: filterEnabled ? 1 : 0.5 }]}>
      <View style={styles.left}>
        <View style={styles.lists}>
          <Subjects />
          <Districts />
        </View>
        <Appearing delay={200} style={styles.switches}>
          <View style={styles.half}>
            <HideUnsuitable />
          </View>
          <View style={styles.half}>
            <SubscribeForMatches />
          </View>
        </Appearing>
      </View>
      <View style={styles.right}>
        <PriceOfLesson />
        <PlaceOfLessons />
      </View>
    </Inert>
  );
};

const styles = StyleSheet.create({
  block: { marginBottom: 30 },
  // Below it floats the button that applies the edits.
  column: { padding: 25, paddingBottom: 98 },
  toggle: { marginBottom: 20 },
  columns: { flexDirection: 'row' },
  left: { borderRightColor: Palette.Gray240(), borderRightWidth: 1, flex: 1, padding: 30 },
  lists: { minHeight: 336 },
  switches: { flexDirection: 'row', gap: 30 },
  half: { flex: 1 },
  right: { padding: 30, paddingBottom: 98, width: 385 },
});
