import { StyleSheet, View } from 'react-native';
import { type FilterDistrict, useSelectAndEditDistrict } from '../../../../features/teacherOrders/newOrders';
import { Button, Input, Switch, Text } from '../../../../ui';
import { NOTHING_FOUND } from '../../../../widgets/SearchLists';
import { Appearing } from './Appearing';
import { SearchList } from './SearchList';

const MetroLineColor = ({ color }: { color: string }) => <View style={[styles.dot, { backgroundColor: color }]} />;

type SelectAndEditDistrictProps = {
  /** Missing when one is to be added. */
  district?: FilterDistrict;
  districts: FilterDistrict[];
  onChange: (district: FilterDistrict) => void;
};

/** First a district is searched for, then decided whether those around it count too. */
export const SelectAndEditDistrict = ({ onChange, ...given }: SelectAndEditDistrictProps) => {
  const { state, controls } = useSelectAndEditDistrict(given);
  const { district, filteredDistricts } = state;
  if (!district) {
    return (
      <SearchList
        placeholder="поиск района"
        nothingFound={NOTHING_FOUND.district}
        items={filteredDistricts}
        onSearch={controls.setSearchTerm}
        onSelect={controls.setDistrict}
      />
    );
  }
  const { name, metroLineColor, includeNeighbourhood } = district;
  return (
    <>
      <Appearing moving="down" duration={250} delay={200}>
        <Input
          aria-label="Район"
          editable={false}
          value={name}
          leftComponent={metroLineColor ? <MetroLineColor color={metroLineColor} /> : undefined}
        />
      </Appearing>
      <Appearing duration={250} delay={200}>
        <Switch
          value={includeNeighbourhood}
          label="Показывать заявки из ближайших районов"
          onPress={controls.toggleIncludeNeighbourhood}
          wrapperStyle={{ marginTop: 20 }}
        />
        <Button onPress={() => onChange(district)} style={{ marginTop: 30 }}>
          <Text>Готово</Text>
        </Button>
      </Appearing>
    </>
  );
};

const styles = StyleSheet.create({
  dot: { alignSelf: 'center', borderRadius: 7, height: 14, marginLeft: 15, width: 14 },
});
