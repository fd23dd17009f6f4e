/*
 * Lists the conditions of the client's order in blocks, under a title made of the subject and the
 * order's state. The texts come ready from the store, keyed by condition name, and BLOCKS alone
 * decides which of them are shown here and in what sequence. A new condition therefore stays out
 * of sight until its name is added to a block.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSelector } from '../../../app/store';
import { mediaQueries, Palette } from '../../../app/theme';
import { ClientOrderDisplayedConditionsPropName as Name } from '../../../features/clientOrders/clientOrder';
import { Text, useMediaQuery } from '../../../ui';
import { ClientOrderState } from '../../../widgets';
import { OnboardingCard } from '../../../widgets/OnboardingCard';

const HINT =
  'Условия заявки — фильтр для каталога на вкладке «Репетиторы». Эти условия также видят репетиторы и могут отправлять свои отклики, они будут на вкладке «Отклики и приглашения».';

/** What belongs together: the lessons, the place, the pupil, the wishes. */
const BLOCKS = [
  [Name.SubjectDivisions, Name.SubjectAdditions, Name.PlannedLessonNumber, Name.DeadlineForExam, Name.MinMaxPrice],
  [Name.Area, Name.District, Name.PupilAddress, Name.LessonPlace, Name.TravelDistanceOfThePupil],
  [Name.ContactName, Name.PupilCategory, Name.EducationalInstitution, Name.StudentCourse, Name.KnowledgeLevel],
  [Name.TeacherSex, Name.DaysOfWeeksAndHours],
];

/** What the client asked for in the order. */
const ClientOrderConditions = () => {
  // On a desktop the entries of a block stand two in a row, each half as wide as the block. The
  // inPairs style sets columnGap to 0 for that: two halves and a gap would not fit, and each entry
  // would wrap onto its own line.
  const { desktop } = useMediaQuery(mediaQueries);
  const { order, conditions } = useSelector(({ clientOrder: { state } }) => ({
    order: state.order,
    conditions: state.orderDisplayedConditions,
  }));
  // Shown as the title, so it has no place in BLOCKS, where it would appear a second time.
  const subject = conditions[Name.Subject];
  // A name without a condition adds nothing, and a block left with no entries is dropped, as it
  // would still draw its padding and border. If only Area, District and TeacherSex are set, two
  // blocks remain, with two entries and one. The heading of the first entry is the key of its
  // block, so headings must differ.
  const blocks = BLOCKS.map((names) => names.flatMap((name) => conditions[name] ?? [])).filter(({ length }) => length);

  return (
    <ScrollView contentContainerStyle={styles.page}>
      <OnboardingCard text={HINT} asyncStorageKey="clientOrderConditionsOnboarding" style={styles.hint} />
      {order && subject && (
        <View style={[styles.block, styles.subject]}>
          <Text role="heading" fontStyle="medium" fontSize={25}>
            {subject.text}
          </Text>
          <ClientOrderState state={order.state} isRequestsEnabled={order.isRequestsEnabled} />
        </View>
      )}
      {blocks.map((entries) => (
        <View key={entries[0]?.heading} style={[styles.block, desktop && styles.inPairs]}>
          {entries.map(({ heading, text }) => (
            <View key={heading} style={desktop && styles.half}>
              <Text role="heading" headingLevel={3} fontStyle="medium" style={styles.heading}>
                {heading}
              </Text>
              <Text selectable appearance="secondary" lineHeight={24}>
                {text}
              </Text>
            </View>
          ))}
        </View>
      ))}
    </ScrollView>
  );
};

export default ClientOrderConditions;

const styles = StyleSheet.create({
  page: { padding: 15 },
  hint: { marginBottom: 10 },
  block: { borderBottomColor: Palette.Gray240(), borderBottomWidth: 1, gap: 20, paddingVertical: 20 },
  subject: { alignItems: 'flex-start', gap: 12 },
  inPairs: { columnGap: 0, flexDirection: 'row', flexWrap: 'wrap' },
  half: { paddingRight: 25, width: '50%' },
  heading: { marginBottom: 5 },
});
