/*
 * Draws the lessons a client has still to pay for, both as the selected ones and as a list to
 * choose from. The samples come from the sandbox world and pass through toLesson. Sums and counts
 * are worked out by the functions of the money feature, so they agree with the lessons shown.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { toLesson } from '../../sandbox/views/lessons';
import { LessonPaymentStatus } from '../../src/enums';
import { getAmount, getLessonCountString } from '../../src/features/money/lessonSelection';
import { SelectedUnpaidLessons, UnpaidLessonsChoice } from '../../src/widgets/UnpaidLessons';
import { nothing, type States } from '../exhibit';
import { world } from '../samples';

const unpaid = world.lessons
  .filter(({ paymentStatus }) => paymentStatus === LessonPaymentStatus.ToBePaid)
  .slice(0, 6)
  .map((lesson) => toLesson(world, lesson));

/**
 * Both functions take a Map from lesson id to lesson, so a lesson given twice would count once.
 */
const sumsOf = (lessons: typeof unpaid) => {
  const selection = new Map(lessons.map((lesson) => [lesson.id, lesson]));
  return { amount: getAmount(selection), countString: getLessonCountString(selection) };
};

const selected = (lessons: typeof unpaid) => (
  <Column>
    <SelectedUnpaidLessons
      lessons={lessons}
      {...sumsOf(lessons)}
      onPressAddLessons={nothing}
      onPressDeleteLesson={nothing}
    />
  </Column>
);

/**
 * The ids and the sums come from the same slice, places 1 and 2 of the list. A state that changes
 * one has to change the other.
 */
const choice = (props: Partial<Parameters<typeof UnpaidLessonsChoice<(typeof unpaid)[number]>>[0]>) => (
  <UnpaidLessonsChoice
    lessons={unpaid}
    loading={false}
    error={false}
    empty={false}
    selectedIds={unpaid.slice(1, 3).map(({ id }) => id)}
    {...sumsOf(unpaid.slice(1, 3))}
    onToggle={nothing}
    onApply={nothing}
    onRetry={nothing}
    {...props}
  />
);

/**
 * Used by `selected` above, which works because `selected` is first called below this line; a call
 * above it would throw.
 */
const Column = ({ children }: { children: ReactNode }) => <View style={{ flex: 1 }}>{children}</View>;

export const size = { height: 530, width: 526 };

/**
 * Place 0 is falsy, so just the first lesson is turned into a paid one. The empty choice also
 * resets the ids and sums, since the defaults still describe two lessons.
 */
export const states: States = {
  chosen: selected(
    unpaid.map((lesson, place) => (place ? lesson : { ...lesson, paymentStatus: LessonPaymentStatus.Paid })),
  ),
  'none chosen': selected([]),
  choice: choice({}),
  'choice, none there': choice({ lessons: [], empty: true, selectedIds: [], amount: 0, countString: '' }),
  'choice has failed to load': choice({ error: true }),
};
