/*
 * Lists the subjects, each drawn by the card's own TeacherCardSubject. An empty list makes the
 * component return false, which React renders as nothing, heading included.
 */
import { StyleSheet, View } from 'react-native';
import type { TeacherFull } from '../../api';
import { TeacherCardSubject } from '../TeacherCardShort';
import { TeacherInfoSection, TeacherInfoSectionHeader } from './TeacherInfoSection';

/**
 * The lesson's duration belongs to the teacher, not to a subject, so the same value goes to each
 * row.
 */
type TeachingSubjectsProps = Pick<TeacherFull, 'teachingSubjects' | 'lessonDuration'>;

/** What the teacher teaches, and for how much. */
export const TeachingSubjects = ({ teachingSubjects, lessonDuration }: TeachingSubjectsProps) =>
  teachingSubjects.length > 0 && (
    <TeacherInfoSection>
      <TeacherInfoSectionHeader>Предметы</TeacherInfoSectionHeader>
      <View style={styles.column}>
        {teachingSubjects.map((subject) => (
          <TeacherCardSubject key={subject.id} teachingSubject={subject} lessonDuration={lessonDuration} />
        ))}
      </View>
    </TeacherInfoSection>
  );

const styles = StyleSheet.create({ column: { gap: 30 } });
