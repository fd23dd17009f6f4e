/*
 * Draws the three price fields of the edited subject. The prices and errors belong to the subject
 * editor, while the offered formats and the lesson length come from the teacher's lesson
 * conditions, so a change of those shows here without touching the subject. Typing goes to the
 * setter of that one price.
 */
import { StyleSheet, View } from 'react-native';
import { useSelector } from '../../../../app/store';
import { mediaQueries, uiProperties } from '../../../../app/theme';
import { selectLessonConditions, type selectSubjectEditor } from '../../../../features/teacherProfile/teacherEdit';
import { NumberInput, Text, useMediaQuery } from '../../../../ui';
import type { FieldRef } from '../useFirstMistake';

type SubjectEditor = ReturnType<typeof selectSubjectEditor>;
/**
 * The subject is required here, since the caller draws these fields after it has ruled out a
 * missing one.
 */
type PriceFieldsProps = Pick<SubjectEditor, 'validity' | 'subjectEditControls'> & {
  subject: NonNullable<SubjectEditor['editedSubject']>;
  fieldRef: FieldRef;
};

/** One price for each place where the teacher may hold lessons; what he doesn't offer has none. */
export const PriceFields = ({ subject, validity, subjectEditControls: edit, fieldRef }: PriceFieldsProps) => {
  const { desktop } = useMediaQuery(mediaQueries);
  // The length is part of the unit beside each price: with 45 minutes it reads "руб. / 45 мин".
  const { lessonDuration, isHomeLessons, isExternalLessons, isRemoteLessons } = useSelector(selectLessonConditions);
  // The price name does four jobs: it picks the value, the error, the ref for scrolling and the
  // React key. It has to match the subject's property, and "as const" lets the compiler check
  // that.
  const fields = [
    { label: 'у себя', price: 'price', onChange: edit.setPrice, isOffered: isHomeLessons },
    { label: 'на выезде', price: 'priceExternal', onChange: edit.setPriceExternal, isOffered: isExternalLessons },
    { label: 'онлайн', price: 'priceRemote', onChange: edit.setPriceRemote, isOffered: isRemoteLessons },
  ] as const;
  // Each field takes 30% on a desktop, and the remaining tenth becomes the gaps between them. A
  // format that isn't offered keeps its field in place but disabled.
  return (
    <View style={desktop ? styles.row : styles.column}>
      {fields.map(({ label, price, onChange, isOffered }) => (
        <View key={price} ref={fieldRef(price)} style={desktop && styles.third}>
          <NumberInput
            type="integer"
            label={label}
            value={subject[price]}
            onChange={onChange}
            disabled={!isOffered}
            leftComponent={
              <Text appearance="secondary" selectable={false} style={styles.from}>
                от
              </Text>
            }
            rightComponent={
              <Text appearance="secondary" selectable={false} style={styles.unit}>
                руб. / {lessonDuration} мин
              </Text>
            }
            invalidMessage={validity[price]}
          />
        </View>
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  column: { gap: 15 },
  third: { width: '30%' },
  from: { marginLeft: uiProperties.inputHorizontalIndent },
  unit: { marginRight: uiProperties.inputHorizontalIndent },
});
