import { mdiCarOutline, mdiHomeOutline, mdiLaptop } from '@mdi/js';
import { StyleSheet, View } from 'react-native';
import { useSelector } from '../../../../app/store';
import { mediaQueries, Palette } from '../../../../app/theme';
import { selectSubjects } from '../../../../features/teacherProfile/teacherEdit';
import { Icon, Text, useMediaQuery } from '../../../../ui';
import { AddButton } from '../AddButton';
import { EntryCard } from '../EntryCard';
import { EntryList } from '../EntryList';
import { InvalidMessage } from '../InvalidMessage';
import { EditSubjectModal } from './EditSubjectModal';

const PLACES = [
  { field: 'price', icon: mdiHomeOutline },
  { field: 'priceExternal', icon: mdiCarOutline },
  { field: 'priceRemote', icon: mdiLaptop },
] as const;

type PricesProps = Record<(typeof PLACES)[number]['field'], number> & { lessonDuration: number };

const Prices = ({ lessonDuration, ...prices }: PricesProps) => {
  const { desktop } = useMediaQuery(mediaQueries);
  const offered = PLACES.filter(({ field }) => prices[field] !== 0);
  if (offered.length === 0) return null;
  return (
    <View style={[styles.prices, desktop && styles.row]}>
      {offered.map(({ field, icon }) => (
        <View key={field} style={styles.price}>
          <Icon path={icon} color={Palette.Primary()} />
          <Text appearance="secondary">
            от {prices[field]} руб. / {lessonDuration} мин
          </Text>
        </View>
      ))}
    </View>
  );
};

/** What the teacher teaches, and for how much. */
export const Subjects = () => {
  const { teachingSubjects, lessonDuration, valid, messages, subjectEditControls } = useSelector(selectSubjects);
  return (
    <View>
      {!valid && <InvalidMessage>{messages.join('\n')}</InvalidMessage>}
      <View style={styles.list}>
        <EntryList name="teachingSubjects" entries={teachingSubjects}>
          {(taught) => {
            const { subject, divisions, price, priceExternal, priceRemote } = taught;
            const prices = { price, priceExternal, priceRemote, lessonDuration };
            return (
              <EntryCard title={subject.name} onEdit={() => subjectEditControls.openSubjectEditor(taught)}>
                <Text appearance="secondary" numberOfLines={1}>
                  {divisions.map(({ name }) => name.trim()).join(', ')}
                </Text>
                <Prices {...prices} />
              </EntryCard>
            );
          }}
        </EntryList>
      </View>
      <AddButton text="Добавить предмет" onPress={() => subjectEditControls.openSubjectEditor()} />
      <EditSubjectModal />
    </View>
  );
};

const styles = StyleSheet.create({
  list: { gap: 15 },
  prices: { gap: 5, marginTop: 6 },
  row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 20 },
  price: { flexDirection: 'row', alignItems: 'center', gap: 8 },
});
