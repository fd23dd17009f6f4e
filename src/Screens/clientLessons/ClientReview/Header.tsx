import { StyleSheet, View } from 'react-native';
import { Text } from '../../../ui';
import { Avatar } from '../../../widgets';

type HeaderProps = { teacherPhotoPath: string; teacherName: string; subjectName: string };

/** Whom the review is about. */
export const Header = ({ teacherPhotoPath, teacherName, subjectName }: HeaderProps) => (
  <View style={styles.row}>
    <Avatar imageSrc={teacherPhotoPath} size={60} />
    <View style={styles.names}>
      <Text fontStyle="medium" fontSize={18} numberOfLines={1}>
        {teacherName}
      </Text>
      <Text appearance="secondary" numberOfLines={1}>
        {subjectName}
      </Text>
    </View>
  </View>
);

const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', gap: 15 },
  names: { flex: 1, gap: 5 },
});
