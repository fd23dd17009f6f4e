/*
 * Draws the lessons chosen for one payment as a scrolling list, with the sum to pay and a button
 * for adding lessons beneath it. Nothing is kept or counted here: the lessons, the amount and the
 * wording of their number come from the parent, which also carries out adding and removing. The
 * components are generic, so the parent gets back its own lesson type and not just the fields of
 * `PayableLesson`.
 */
import { mdiClose, mdiPlusCircleOutline } from '@mdi/js';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Palette } from '../../app/theme';
import { getLessonTime } from '../../app/utils';
import { LessonPaymentStatus } from '../../enums';
import { Icon, LightButtonWithIcon, Text, Touchable } from '../../ui';
import type { PayableLesson } from './PayableLesson';
import { Total } from './Total';

type SelectedLessonProps<Lesson> = { lesson: Lesson; onDelete: (lesson: Lesson) => void };

/**
 * A lesson that is already paid stays in the list with a green note in place of the cross, so it
 * can't be taken out from here.
 */
const SelectedLesson = <Lesson extends PayableLesson>({ lesson, onDelete }: SelectedLessonProps<Lesson>) => {
  const { shortDayOfWeek, dateWithMount, year, timeFrom } = getLessonTime(lesson);
  // Also goes into the label of the cross, which tells a screen reader which lesson the button
  // removes.
  const start = `${shortDayOfWeek}, ${dateWithMount} ${year}, ${timeFrom}`;
  // Written without grouping of digits, unlike the sum in `Total`: 1500 reads as 1500 ₽ here and
  // as 1 500 ₽ there.
  const price = `${lesson.price} ₽`;
  return (
    <View style={styles.lesson}>
      <Text style={styles.start}>{`${start} - ${price}`}</Text>
      {lesson.paymentStatus === LessonPaymentStatus.Paid ? (
        <Text color={Palette.Success()}>{`оплачено ${price}`}</Text>
      ) : (
        <Touchable aria-label={`Убрать занятие: ${start}`} onPress={() => onDelete(lesson)} style={styles.cross}>
          <Icon path={mdiClose} size={20} color={Palette.Primary()} />
        </Touchable>
      )}
    </View>
  );
};

type SelectedUnpaidLessonsProps<Lesson> = {
  /** In the order in which they were chosen. */
  lessons: Lesson[];
  /**
   * Shown as given and not checked against the prices in `lessons`, so the parent has to change
   * both together.
   */
  amount: number;
  /** "3 занятия" */
  countString: string;
  onPressAddLessons: () => void;
  onPressDeleteLesson: (lesson: Lesson) => void;
};

/** The lessons that one payment is for. */
export const SelectedUnpaidLessons = <Lesson extends PayableLesson>({
  lessons,
  amount,
  countString,
  onPressAddLessons,
  onPressDeleteLesson,
}: SelectedUnpaidLessonsProps<Lesson>) => (
  <>
    <ScrollView nestedScrollEnabled style={styles.list}>
      {lessons.map((lesson) => (
        <SelectedLesson key={lesson.id} lesson={lesson} onDelete={onPressDeleteLesson} />
      ))}
    </ScrollView>
    <Total label={`К оплате ${countString && `(${countString})`}`} amount={amount} />
    <LightButtonWithIcon
      icon={mdiPlusCircleOutline}
      text="Добавить занятия"
      onPress={onPressAddLessons}
      wrapperStyle={styles.add}
    />
  </>
);

/**
 * With a basis of 0 the list takes the height that the total and the button leave, not the height
 * of its rows, and scrolls within it. Its least height of 112 is two rows of 55 plus its own two
 * borders of 1.
 */
const styles = StyleSheet.create({
  list: {
    borderBottomColor: Palette.Gray240(),
    borderBottomWidth: 1,
    borderTopColor: Palette.Gray240(),
    borderTopWidth: 1,
    flexBasis: 0,
    flexGrow: 1,
    minHeight: 112,
  },
  lesson: {
    alignItems: 'center',
    borderBottomColor: Palette.Gray240(),
    borderBottomWidth: 1,
    flexDirection: 'row',
    gap: 10,
    justifyContent: 'space-between',
    minHeight: 55,
  },
  start: { flexShrink: 1 },
  // The list would cut off a ring around it.
  cross: {
    alignItems: 'center',
    borderRadius: 17,
    height: 35,
    justifyContent: 'center',
    outlineOffset: -2,
    width: 35,
  },
  add: { alignSelf: 'center', marginBottom: 10 },
});
