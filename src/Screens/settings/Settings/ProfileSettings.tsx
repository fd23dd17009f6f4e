/*
 * Asks the teacher whether he needs pupils and who may see his address and profile. Each answer
 * goes straight to the store, and the chosen one is read back from it. The first question has no
 * flag of its own: it is answered by whether a date is set.
 */
import { StyleSheet, View } from 'react-native';
import { useSelector } from '../../../app/store';
import { useClock } from '../../../app/useClock';
import { readDay, toDayText } from '../../../app/utils';
import { selectProfileSettings } from '../../../features/settings/settings';
import { DateTimePicker } from '../../../ui';
import { RadioGroup } from '../RadioGroup';

const needed = [
  { value: true, text: 'Нужны' },
  { value: false, text: 'Не нужны до даты' },
];
/**
 * False does not hide the address from everyone: consultants still see it.
 */
const seenBy = [
  { value: true, text: 'Все пользователи' },
  { value: false, text: 'Только консультанты' },
];
const shown = [
  { value: true, text: 'Показывать' },
  { value: false, text: 'Не показывать' },
];

/** Who sees the teacher's profile, and whether he looks for pupils. */
export const ProfileSettings = () => {
  const { pupilsNeedFromDate, showOnMap, showInResults, showAtPartners, controls } = useSelector(selectProfileSettings);
  // Serves both as the date set at first and as the earliest one the picker offers, so today
  // cannot be chosen.
  const tomorrow = readDay(useClock(toDayText)).add(1, 'day');
  // Without a date, pupils are needed. "Не нужны до даты" stores tomorrow, which makes the picker
  // appear below, and "Нужны" clears the date and removes it again. The line break in the last
  // question is for the eye only; RadioGroup puts a space there in the accessible name.
  return (
    <View style={styles.questions}>
      <View>
        <RadioGroup
          question="Вам сейчас нужны ученики?"
          options={needed}
          chosen={!pupilsNeedFromDate}
          onChoose={(areNeeded) => controls.setPupilsNeedFromDate(areNeeded ? undefined : tomorrow)}
        />
        {!!pupilsNeedFromDate && (
          <View style={styles.date}>
            <DateTimePicker value={pupilsNeedFromDate} minimum={tomorrow} onChange={controls.setPupilsNeedFromDate} />
          </View>
        )}
      </View>
      <RadioGroup
        question="Кто может видеть ваш адрес?"
        options={seenBy}
        chosen={showOnMap}
        onChoose={controls.setShowOnMap}
      />
      <RadioGroup
        question="Показывать вашу анкету?"
        options={shown}
        chosen={showInResults}
        onChoose={controls.setShowInResults}
      />
      <RadioGroup
        question={'Показывать вашу анкету\nна сайтах-партнерах?'}
        options={shown}
        chosen={showAtPartners}
        onChoose={controls.setShowAtPartners}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  questions: { gap: 25 },
  date: { maxWidth: 350, marginTop: 5 },
});
