/*
 * Lists places of study, each with its year, an optional badge for a confirmed one, the
 * institution, its division and the speciality. On desktop the year stands in a column beside the
 * details; elsewhere it stands above them. Educations draws its heading even for an empty list, so
 * the caller decides whether the section appears.
 */
import { mdiCheckDecagramOutline } from '@mdi/js';
import { StyleSheet, View } from 'react-native';
import type { TeacherEducation } from '../../api';
import { mediaQueries } from '../../app/theme';
import { BadgeWithIcon, Text, useMediaQuery } from '../../ui';
import { TeacherInfoSection, TeacherInfoSectionHeader } from './TeacherInfoSection';

const Education = ({ education }: { education: TeacherEducation }) => {
  const { desktop } = useMediaQuery(mediaQueries);
  // Institution and division may each be missing, and their lines are then left out with their
  // margins.
  const { institution, institutionDivision, speciality, graduationYear, isVerified } = education;
  // The names are filtered before they are joined, so a dash appears only between two of them: "A"
  // and "B" give "A - B", while "B" alone stays "B".
  return (
    <View style={[styles.education, desktop && styles.row]}>
      <Text appearance="secondary" lineHeight={22} style={desktop ? styles.yearColumn : styles.yearAbove}>
        {`${graduationYear} г.`}
      </Text>
      <View style={desktop && styles.details}>
        {isVerified && (
          <BadgeWithIcon icon={mdiCheckDecagramOutline} text="Образование подтверждено" style={styles.badge} />
        )}
        {institution && (
          <Text lineHeight={22} style={styles.line}>
            {[institution.shortName, institution.name].filter(Boolean).join(' - ')}
          </Text>
        )}
        {institutionDivision && (
          <Text appearance="secondary" lineHeight={22} style={styles.line}>
            {institutionDivision.name}
          </Text>
        )}
        <Text appearance="secondary" lineHeight={22}>
          {speciality}
        </Text>
      </View>
    </View>
  );
};

/** Where the teacher has learnt. */
export const Educations = ({ educations }: { educations: TeacherEducation[] }) => (
  <TeacherInfoSection>
    <TeacherInfoSectionHeader>Образование</TeacherInfoSectionHeader>
    {educations.map((education) => (
      <Education key={education.id} education={education} />
    ))}
  </TeacherInfoSection>
);

/**
 * The year's fixed width lines up the details of all entries, and flex lets them take the rest of
 * the row, so that long names wrap there.
 */
const styles = StyleSheet.create({
  education: { marginBottom: 20 },
  row: { flexDirection: 'row' },
  yearColumn: { width: 65 },
  yearAbove: { marginBottom: 10 },
  details: { flex: 1 },
  // Its text then stands on the line of the year.
  badge: { marginTop: -3, marginBottom: 10 },
  line: { marginBottom: 5 },
});
