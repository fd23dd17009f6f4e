/*
 * A region field whose list rows and chosen value share one layout, the city's name above the
 * region's. The list is asked for at each opening, so a value given as a bare id shows its names
 * only once that list has come.
 */
import { StyleSheet, View } from 'react-native';
import type { AreaData } from '../../api';
import { uiProperties } from '../../app/theme';
import { Text } from '../../ui';
import { useAreas } from './hooks';
import { type LookupFieldProps, LookupSelect } from './LookupSelect';

type AreaNames = Pick<AreaData, 'name' | 'regionName'>;

/** A blank where there is no region: every row keeps two lines. */
export const getRegionName = ({ name, regionName }: AreaNames) => {
  // The region's own name comes first; failing that, the second part of the name split at ' и ' is
  // taken, so 'Москва и Московская область' gives 'Московская область'. A name without ' и ' gives
  // undefined, and so the blank.
  const region = regionName || name.split(' и ')[1];
  return region ? `и ${region}` : ' ';
};

const AreaListItem = ({ cityName, regionName }: { cityName: string; regionName: string }) => (
  <View style={styles.area}>
    <Text fontStyle="medium" numberOfLines={1}>
      {/* Read out, the two lines are one name. */}
      {`${cityName} `}
    </Text>
    <Text appearance="secondary" numberOfLines={1}>
      {regionName}
    </Text>
  </View>
);

const renderArea = (area: AreaData) => <AreaListItem cityName={area.cityName} regionName={getRegionName(area)} />;

export const AreaSelect = ({ label = 'Регион', ...props }: LookupFieldProps<AreaData>) => {
  // What remains beside load is found, loading and failed, the shape that LookupSelect takes as
  // its lookup.
  const { load, ...areas } = useAreas();
  return (
    <LookupSelect
      {...props}
      label={label}
      placeholder="выберите регион"
      lookup={areas}
      load={load}
      renderItem={({ item }) => <View style={styles.row}>{renderArea(item)}</View>}
      renderSelected={(area) => <View style={styles.value}>{renderArea(area)}</View>}
    />
  );
};

const styles = StyleSheet.create({
  area: { flex: 1 },
  row: { flexDirection: 'row', paddingVertical: 10 },
  value: { flex: 1, flexDirection: 'row', paddingLeft: uiProperties.inputHorizontalIndent },
});
