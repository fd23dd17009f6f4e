/*
 * Lets the user tick lessons in a list and confirm the choice with a button below the total. The
 * selection lives in the parent: a press goes out through `onToggle` and comes back as new
 * `selectedIds`, `amount` and `countString`. Until the lessons have loaded, or when loading
 * failed, a page with the loading or error state stands in for all of this.
 */
import { StyleSheet, View } from 'react-native';
import { Palette } from '../../app/theme';
import { Button, Text } from '../../ui';
import { LessonList } from '../LessonList';
import { LoadingOrError } from '../LoadingOrError';
import type { PayableLesson } from './PayableLesson';
import { PaymentPage } from './PaymentPage';
import { Total } from './Total';
import { UnpaidLessonListItem } from './UnpaidLessonListItem';

type UnpaidLessonsChoiceProps<Lesson> = {
  lessons: Lesson[];
  loading: boolean;
  error: boolean;
  empty: boolean;
  /** Of the lessons that are chosen now. */
  selectedIds: number[];
  amount: number;
  /**
   * An empty string means that nothing is chosen: it disables the button and changes its text.
   * With "3 занятия" the button reads "Выбрать 3 занятия".
   */
  countString: string;
  /**
   * Gets the whole lesson, though the selection is held by id; whether to add or remove it is up
   * to the parent.
   */
  onToggle: (lesson: Lesson) => void;
  onApply: () => void;
  onRetry: () => void;
};

/** All of a pupil's unpaid lessons, to choose from for one payment. */
export const UnpaidLessonsChoice = <Lesson extends PayableLesson>({
  lessons,
  loading,
  error,
  empty,
  selectedIds,
  amount,
  countString,
  onToggle,
  onApply,
  onRetry,
}: UnpaidLessonsChoiceProps<Lesson>) => {
  // A set spares each row a search through the array of ids.
  const selected = new Set(selectedIds);
  if (loading || error) {
    return (
      <PaymentPage>
        <LoadingOrError loading error={error} errorMessage="Не удалось загрузить занятия" onRetry={onRetry} />
      </PaymentPage>
    );
  }
  return (
    <PaymentPage withList>
      <LessonList
        lessons={lessons}
        itemHeight={60}
        renderLesson={({ item }) => (
          <UnpaidLessonListItem lesson={item} selected={selected.has(item.id)} onPress={() => onToggle(item)} />
        )}
        empty={empty}
      />
      <View style={styles.total}>
        <Total label="Общая сумма" amount={amount} />
      </View>
      <Button disabled={!countString} onPress={onApply}>
        <Text>{countString ? `Выбрать ${countString}` : 'Занятия не выбраны'}</Text>
      </Button>
    </PaymentPage>
  );
};

const styles = StyleSheet.create({
  total: { borderTopColor: Palette.Gray240(), borderTopWidth: 1, marginBottom: 10 },
});
