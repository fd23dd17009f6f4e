import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import type { DistrictData } from '../../api';
import { getDistrictName } from '../../orderParams';
import { Text } from '../../ui';

type DistrictProps = { district: DistrictData | null; textStyle?: StyleProp<TextStyle> };

/** A district's name; a metro station has the dot of its line before it. */
export const District = ({ district, textStyle }: DistrictProps) => {
  const { districtName, metroLineColor } = getDistrictName(district);
  return (
    <View style={styles.row}>
      {metroLineColor && <View style={[styles.dot, { backgroundColor: metroLineColor }]} />}
      <Text appearance="secondary" style={textStyle}>
        {districtName}
      </Text>
    </View>
  );
};

const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row' },
  dot: { borderRadius: 5, height: 10, marginRight: 7, width: 10 },
});
