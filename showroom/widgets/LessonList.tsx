/*
 * Shows the lesson list at rest, while opening, after failures and when empty.
 */
import { Text } from '../../src/ui';
import { LessonList } from '../../src/widgets/LessonList';
import { nothing, type States } from '../exhibit';

/**
 * Ids start at 1 and indexes at 0, so closestLessonIndex 20 points at lesson 21.
 */
const lessons = Array.from({ length: 40 }, (_, position) => ({ id: position + 1 }));

/**
 * The given props are spread last, so they override the defaults, including the empty lesson list.
 */
const list = (props: Partial<Parameters<typeof LessonList<(typeof lessons)[number]>>[0]>) => (
  <LessonList
    lessons={[]}
    itemHeight={40}
    renderLesson={({ item }) => <Text>{`Занятие ${item.id}`}</Text>}
    onRetryLoadClosest={nothing}
    onRetryLoadPrev={nothing}
    onRetryLoadNext={nothing}
    {...props}
  />
);

export const size = { height: 240, width: 320 };

export const states: States = {
  'opens at a lesson': list({ lessons, closestLessonIndex: 20 }),
  opening: list({ loadingClosest: true }),
  'has failed to open': list({ errorLoadingClosest: true }),
  'earlier ones have failed to load': list({ lessons: lessons.slice(0, 2), errorLoadingPrev: true }),
  'no lessons': list({ empty: true }),
};
