import { mdiInformation } from '@mdi/js';
import { StyleSheet, View } from 'react-native';
import { Icon, Notice, Text } from '../../../ui';

/** What a photo must be like to be accepted. */
export const ImportantNotice = ({ points }: { points: string[] }) => (
  <Notice type="info">
    <Icon path={mdiInformation} size={22} style={styles.icon} />
    <View style={styles.text}>
      <Text fontStyle="medium" lineHeight={22}>
        Важно учитывать
      </Text>
      <View role="list" style={styles.points}>
        {points.map((point) => (
          <View key={point} role="listitem" style={styles.point}>
            <Text aria-hidden fontSize={15} lineHeight={22}>
              •
            </Text>
            <Text fontSize={15} lineHeight={22} style={styles.text}>
              {point}
            </Text>
          </View>
        ))}
      </View>
    </View>
  </Notice>
);

export const scanRequirements = [
  'Фотография или скан-копия должна быть светлой и четкой',
  'Текст документа должен читаться',
];

const styles = StyleSheet.create({
  icon: { marginRight: 10 },
  text: { flex: 1, minWidth: 0 },
  points: { gap: 5, marginTop: 8 },
  point: { flexDirection: 'row', gap: 8 },
});
