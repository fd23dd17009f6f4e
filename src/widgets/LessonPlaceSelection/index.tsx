import { mdiCarOutline, mdiHomeOutline, mdiLaptop } from '@mdi/js';
import { StyleSheet, View } from 'react-native';
import { Palette } from '../../app/theme';
import { LessonPlace } from '../../enums';
import { getLessonPlace, hasLessonPlace } from '../../orderParams';
import { Icon, Text, Touchable } from '../../ui';

const TILES = [
  { place: LessonPlace.AT_TEACHER, icon: mdiHomeOutline, caption: 'у репетитора' },
  { place: LessonPlace.AT_PUPIL, icon: mdiCarOutline, caption: 'у ученика' },
  { place: LessonPlace.REMOTE, icon: mdiLaptop, caption: 'онлайн' },
];

type LessonPlaceSelectionProps = {
  lessonPlace: LessonPlace;
  /** Whether any number of places can be chosen, or one. */
  type?: 'checkboxes' | 'radio';
  onSelect: (lessonPlace: LessonPlace) => void;
};

/** Where lessons take place, as a row of tiles. */
export const LessonPlaceSelection = ({ lessonPlace, type = 'checkboxes', onSelect }: LessonPlaceSelectionProps) => (
  <View role={type === 'radio' ? 'radiogroup' : 'group'} aria-label="Место занятий" style={styles.row}>
    {TILES.map(({ place, icon, caption }) => {
      const checked = hasLessonPlace(place)(lessonPlace);
      return (
        <Touchable
          key={place}
          role={type === 'radio' ? 'radio' : 'checkbox'}
          aria-checked={checked}
          onPress={() => onSelect(type === 'radio' ? place : getLessonPlace({ lessonPlace, newLessonPlace: place }))}
          style={styles.tile}
        >
          <View style={[styles.pill, { backgroundColor: checked ? Palette.Primary() : Palette.Gray240() }]}>
            <Icon path={icon} size={22} color={checked ? Palette.White() : Palette.Gray180()} />
          </View>
          <Text
            selectable={false}
            fontSize={13}
            textAlign="center"
            color={checked ? Palette.Primary() : Palette.PrimaryTextColor()}
          >
            {caption}
          </Text>
        </Touchable>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10 },
  tile: { flex: 1, gap: 5, borderRadius: 20 },
  pill: { height: 40, borderRadius: 20, alignItems: 'center', justifyContent: 'center' },
});
