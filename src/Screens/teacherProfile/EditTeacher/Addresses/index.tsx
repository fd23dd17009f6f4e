import { mdiCarOutline, mdiHomeOutline } from '@mdi/js';
import { StyleSheet, View } from 'react-native';
import { useSelector } from '../../../../app/store';
import { mediaQueries, Palette } from '../../../../app/theme';
import { selectAddresses, selectTeachingPlaceEditor } from '../../../../features/teacherProfile/teacherEdit';
import { Icon, NoticeInfo, Text, useMediaQuery } from '../../../../ui';
import { AddButton } from '../AddButton';
import { EntryCard } from '../EntryCard';
import { EntryList } from '../EntryList';
import { InvalidMessage } from '../InvalidMessage';
import { EditTeachingPlaceModal } from './EditTeachingPlaceModal';

const MOST = 2;

const Marker = ({ icon, text }: { icon: string; text: string }) => {
  const { desktop } = useMediaQuery(mediaQueries);
  return (
    <View role={desktop ? undefined : 'img'} aria-label={desktop ? undefined : text} style={styles.marker}>
      <Icon path={icon} color={Palette.Primary()} />
      {desktop && <Text appearance="secondary">{text}</Text>}
    </View>
  );
};

/** Where pupils come to the teacher, and where he sets out from. */
export const Addresses = () => {
  const { area, teachingPlaces, valid, messages } = useSelector(selectAddresses);
  const { teachingPlaceEditControls } = useSelector(selectTeachingPlaceEditor);
  if (!area) return null;
  return (
    <View>
      {!valid && <InvalidMessage>{messages.join('\n')}</InvalidMessage>}
      <View style={styles.places}>
        <EntryList name="teachingPlaces" entries={teachingPlaces}>
          {(place) => (
            <EntryCard
              title={place.addressString}
              onEdit={() => teachingPlaceEditControls.openTeachingPlaceEditor(area, place.stored)}
            >
              <Text appearance="secondary">{place.stationsString}</Text>
              <View style={styles.markers}>
                {place.isLessonsConducted && <Marker icon={mdiHomeOutline} text="занятия у себя" />}
                {place.isDeparting && <Marker icon={mdiCarOutline} text="занятия на выезде" />}
              </View>
            </EntryCard>
          )}
        </EntryList>
        {teachingPlaces.length >= MOST && <NoticeInfo>Вы можете добавить не более двух адресов</NoticeInfo>}
      </View>
      {teachingPlaces.length < MOST && (
        <AddButton text="Добавить адрес" onPress={() => teachingPlaceEditControls.openTeachingPlaceEditor(area)} />
      )}
      <EditTeachingPlaceModal />
    </View>
  );
};

const styles = StyleSheet.create({
  places: { gap: 15 },
  markers: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 20, rowGap: 5, marginTop: 5 },
  marker: { flexDirection: 'row', alignItems: 'center', gap: 5 },
});
