/*
 * Shows the teacher's name, status, age, experience, features and area. Wide windows align the
 * text left and join status and years in one line; narrow ones centre everything and give the
 * status a line of its own.
 */
import { StyleSheet, View } from 'react-native';
import type { TeacherShort } from '../../api';
import { mediaQueries } from '../../app/theme';
import { Text, useMediaQuery } from '../../ui';
import { TeacherFeatures } from './TeacherFeatures';
import { getAgeText, getExperienceText } from './texts';

/** Who the teacher is, in a few lines. */
export const TeacherCardShortBaseInfo = ({ teacher }: { teacher: TeacherShort }) => {
  const { desktop } = useMediaQuery(mediaQueries);
  // The comma belongs to the status, so an empty statusName leaves no stray comma before the age.
  // With age 30 and experience 5 the years read "возраст 30 лет, стаж 5 лет".
  const status = teacher.statusName && `${teacher.statusName}, `;
  const years = `${getAgeText(teacher.age)}, ${getExperienceText(teacher.experience)}`;
  const textAlign = desktop ? 'left' : 'center';
  return (
    <View style={[styles.column, !desktop && styles.centred]}>
      <Text role="heading" fontSize={25} fontStyle="medium" numberOfLines={1} textAlign={textAlign}>
        {`${teacher.firstName} ${teacher.patrName}`}
      </Text>
      {desktop ? (
        <Text>{status + years}</Text>
      ) : (
        <View style={styles.centred}>
          {!!status && <Text textAlign="center">{status}</Text>}
          <Text textAlign="center">{years}</Text>
        </View>
      )}
      <TeacherFeatures teacher={teacher} />
      <Text appearance="secondary" textAlign={textAlign}>
        {teacher.area.name}
      </Text>
    </View>
  );
};

const styles = StyleSheet.create({
  column: { gap: 10 },
  centred: { alignItems: 'center' },
});
