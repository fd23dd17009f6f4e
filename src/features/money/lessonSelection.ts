import { LessonPaymentStatus } from '../../enums';
import { getNumEnding } from '../../orderParams';

/** Chosen lessons by their ids, in the order in which they were chosen: that of the payment link. Never changed in place. */
export type LessonSelection<Lesson> = ReadonlyMap<number, Lesson>;

type Payable = { id: number; paymentStatus: LessonPaymentStatus };

/** The choice once the unpaid lessons have been read anew: what was to be paid and isn't among them any more has been paid. */
export const withoutPaid = <Lesson extends Payable>(
  selection: LessonSelection<Lesson>,
  unpaid: readonly Lesson[],
): LessonSelection<Lesson> =>
  new Map(
    [...selection].flatMap(([id, lesson]) => {
      const now = unpaid.find((one) => one.id === id);
      return now || lesson.paymentStatus !== LessonPaymentStatus.ToBePaid ? [[id, now ?? lesson]] : [];
    }),
  );

type Priced = { price?: number | null };

export const getAmount = (selection: LessonSelection<Priced>) =>
  [...selection.values()].reduce((sum, { price }) => sum + (price ?? 0), 0);

/** "3 занятия", or nothing where none is chosen. */
export const getLessonCountString = ({ size }: LessonSelection<unknown>) =>
  size ? `${size} ${getNumEnding(size, ['занятие', 'занятия', 'занятий'])}` : '';

/** What a screen shows of a selection. A list, since the store takes two maps for equal whatever their order. */
export const readSelection = <Lesson extends Priced>(selection: LessonSelection<Lesson>) => ({
  lessons: [...selection.values()],
  amount: getAmount(selection),
  countString: getLessonCountString(selection),
});
