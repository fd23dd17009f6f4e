/*
 * Shows the teacher's status with the facts that belong to it, as one large button. A press copies
 * the stored status into the editor and opens the dialog, which is mounted here and takes its
 * visibility from the store. What is shown is the saved record and not the edited copy, so unsaved
 * edits don't appear in the summary.
 */
import { mdiChevronRight } from '@mdi/js';
import { StyleSheet, View } from 'react-native';
import { useSelector } from '../../../../app/store';
import { mediaQueries } from '../../../../app/theme';
import { TeacherStatus } from '../../../../enums';
import {
  readGraduationDate,
  selectStatusEditor,
  selectTeacherStatus,
} from '../../../../features/teacherProfile/teacherEdit';
import { FormFieldUnderlay, Text, useMediaQuery } from '../../../../ui';
import { EditStatusModal } from './EditStatusModal';

type TeacherStatusRecord = ReturnType<typeof selectTeacherStatus>;
type FactRow = [label: string, value: string | undefined];

/**
 * Picks the facts by status, so a value that belongs to another status isn't shown even if the
 * record still holds one. A missing value comes out as undefined, and its label is shown all the
 * same.
 */
const getFacts = (teacher: TeacherStatusRecord): FactRow[] => {
  const { teacherStatus, statusRelevantDate, statusInstitution, locality, russianLevelName, homeCountry } = teacher;
  switch (teacherStatus?.id) {
    case TeacherStatus.STUDENT:
    case TeacherStatus.GRADUATE:
      // The month is written out with its year, as in "март 2031".
      return [
        [
          'предполагаемая дата окончания учебного заведения',
          readGraduationDate(statusRelevantDate)?.format('MMMM YYYY'),
        ],
      ];
    // Both kinds of teachers share the rows; just the second label differs, "Школа" for a school
    // and "Учебное заведение" otherwise.
    case TeacherStatus.SCHOOL_TEACHER:
    case TeacherStatus.COLLEGE_TEACHER:
      return [
        ['Город', locality?.name],
        [teacherStatus.id === TeacherStatus.SCHOOL_TEACHER ? 'Школа' : 'Учебное заведение', statusInstitution?.name],
      ];
    case TeacherStatus.NATIVE_SPEAKER:
      return [
        ['Уровень владения русским языком', russianLevelName],
        ['Страна', homeCountry?.name],
      ];
    // Other statuses, and a teacher with none, have no rows: the name or "статус не указан" stands
    // alone.
    default:
      return [];
  }
};

/** Who the teacher is by trade; a press anywhere edits it. */
export const Status = () => {
  const { desktop } = useMediaQuery(mediaQueries);
  const teacher = useSelector(selectTeacherStatus);
  const { statusEditControls } = useSelector(selectStatusEditor);
  // The editor starts from the status fields alone, so the controls and the level's display name
  // are taken out of the record first.
  const { controls: _controls, russianLevelName: _name, ...status } = teacher;
  return (
    <View style={desktop && styles.narrower}>
      <FormFieldUnderlay
        aria-haspopup="dialog"
        onPress={() => statusEditControls.openStatusEditor(status)}
        rightIcon={mdiChevronRight}
        centerContentVertically
      >
        <View style={styles.content}>
          <Text fontStyle="medium" fontSize={18}>
            {teacher.teacherStatus?.name || 'статус не указан'}
          </Text>
          {getFacts(teacher).map(([label, value]) => (
            <View key={label} style={styles.fact}>
              <Text fontSize={14}>{label}</Text>
              <Text appearance="secondary">{value}</Text>
            </View>
          ))}
        </View>
      </FormFieldUnderlay>
      <EditStatusModal />
    </View>
  );
};

const styles = StyleSheet.create({
  narrower: { width: '60%' },
  content: { gap: 15, paddingVertical: 15 },
  fact: { gap: 4 },
});
