/*
 * Shows where lessons take place, in up to two groups: at the teacher's and away. TeachingPlaces
 * sorts the places by their flags, then AtTeachers prints an address with the nearby stations and
 * travel times, while Away prints a label, the station names and perhaps a time limit. The small
 * functions above them only build text from a place or station.
 */
import { mdiCarOutline, mdiHomeOutline } from '@mdi/js';
import { StyleSheet, View } from 'react-native';
import type { StationInRange, TeachingPlace } from '../../api';
import { Palette } from '../../app/theme';
import { AwayConditions } from '../../enums';
import { Icon, Text } from '../../ui';
import { TeacherInfoSection, TeacherInfoSectionHeader } from './TeacherInfoSection';

const Title = ({ icon, text }: { icon: string; text: string }) => (
  <View style={styles.title}>
    <Icon path={icon} color={Palette.Primary()} />
    <Text role="heading" headingLevel={3} fontSize={18} fontStyle="medium">
      {text}
    </Text>
  </View>
);

const toStationLine = ({ name, walkTime, transportTime }: StationInRange) => {
  // A time that is missing or 0 leaves a falsy item, which the filter drops. Times of 5 and 10
  // give "(5 мин пешком, 10 мин на транспорте)" after the name; with neither, the name stands
  // without brackets.
  const ways = [walkTime && `${walkTime} мин пешком`, transportTime && `${transportTime} мин на транспорте`];
  const times = ways.filter(Boolean).join(', ');
  return times ? `${name} (${times})` : name;
};

const AtTeachers = ({ place }: { place: TeachingPlace }) => (
  <View>
    <Text lineHeight={22}>{place.addressString}</Text>
    {place.stationsInRange.map((station) => (
      <Text key={station.id} appearance="secondary" lineHeight={22}>
        {toStationLine(station)}
      </Text>
    ))}
  </View>
);

const toDistrictsLabel = ({ awayConditions, stationsInRange }: TeachingPlace) => {
  // Chooses between plural and singular; no station at all counts as singular. Two stations with
  // TEACHER_AREA give "Выезд только в районы", one station with another condition gives "Выезд из
  // района".
  const areMany = stationsInRange.length > 1;
  if (awayConditions === AwayConditions.TEACHER_AREA) return `Выезд только в ${areMany ? 'районы' : 'район'}`;
  return `Выезд из ${areMany ? 'районов' : 'района'}`;
};

/**
 * The limit on travel time needs both the matching condition and a time other than 0. The "!!"
 * matters: a bare 0 would be rendered as text outside a Text, which React Native doesn't allow.
 */
const Away = ({ place }: { place: TeachingPlace }) => (
  <View>
    <Text appearance="secondary" lineHeight={22}>
      {toDistrictsLabel(place)}
    </Text>
    {place.stationsInRange.map(({ id, name }) => (
      <Text key={id} appearance="primary" lineHeight={22}>
        {name}
      </Text>
    ))}
    {place.awayConditions === AwayConditions.WITH_CONDITIONS && !!place.awayConditionsTime && (
      <Text appearance="secondary" lineHeight={22}>
        {`не более ${place.awayConditionsTime} мин в пути`}
      </Text>
    )}
  </View>
);

/** Where lessons are held. */
export const TeachingPlaces = ({ teachingPlaces }: { teachingPlaces: TeachingPlace[] }) => {
  if (teachingPlaces.length === 0) return null;
  // The two flags are independent: a place with both appears in both groups, and one with neither
  // appears in none. The repeated id does no harm, as keys need to be unique only among siblings.
  const atTeachers = teachingPlaces.filter(({ isLessonsConducted }) => isLessonsConducted);
  const away = teachingPlaces.filter(({ isDeparting }) => isDeparting);
  return (
    <TeacherInfoSection>
      <TeacherInfoSectionHeader>Адреса</TeacherInfoSectionHeader>
      <View style={styles.groups}>
        {atTeachers.length > 0 && (
          <View style={styles.group}>
            <Title icon={mdiHomeOutline} text="Занятия у репетитора" />
            {atTeachers.map((place) => (
              <AtTeachers key={place.id} place={place} />
            ))}
          </View>
        )}
        {away.length > 0 && (
          <View style={styles.group}>
            <Title icon={mdiCarOutline} text="Занятия на выезде" />
            {away.map((place) => (
              <Away key={place.id} place={place} />
            ))}
          </View>
        )}
      </View>
    </TeacherInfoSection>
  );
};

/**
 * Gaps separate only the children that are present, so a single group leaves no empty space for
 * the other.
 */
const styles = StyleSheet.create({
  groups: { gap: 25 },
  group: { gap: 10 },
  title: { flexDirection: 'row', alignItems: 'center', gap: 5 },
});
