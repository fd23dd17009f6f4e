import { Image, StyleSheet, View } from 'react-native';
import { useSelector } from '../../../../app/store';
import { mediaQueries, Palette } from '../../../../app/theme';
import { selectCertificates } from '../../../../features/teacherProfile/teacherEdit';
import { useMediaQuery } from '../../../../ui';
import { AddButton } from '../AddButton';
import { EntryCard } from '../EntryCard';
import { EntryList } from '../EntryList';
import { EditCertificateModal } from './EditCertificateModal';

/** What proves the teacher's knowledge, each document with its picture. */
export const Certificates = () => {
  const { desktop } = useMediaQuery(mediaQueries);
  const { certificates, certificateEditControls } = useSelector(selectCertificates);
  return (
    <View>
      <View style={desktop ? styles.grid : styles.column}>
        <EntryList name="certificates" entries={certificates}>
          {(certificate) => (
            <View style={desktop && styles.cell}>
              <EntryCard
                title={certificate.name}
                titleLines={4}
                onEdit={() => certificateEditControls.initialize(certificate)}
                picture={<Image source={{ uri: certificate.imageUrl }} style={styles.picture} />}
                style={styles.card}
              />
            </View>
          )}
        </EntryList>
      </View>
      <AddButton text="Добавить диплом" onPress={() => certificateEditControls.initialize()} />
      <EditCertificateModal />
    </View>
  );
};

const styles = StyleSheet.create({
  column: { gap: 20 },
  // The space within the outer cells doesn't move them out of line.
  grid: { flexDirection: 'row', flexWrap: 'wrap', marginHorizontal: -10, rowGap: 20 },
  cell: { width: '50%', paddingHorizontal: 10 },
  card: { height: 150 },
  picture: { width: 110, height: 110, borderRadius: 6, backgroundColor: Palette.Gray180() },
});
