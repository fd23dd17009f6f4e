import type { ComponentProps } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { BidirectionalList, EmptyView } from '../../ui';
import { LoadingOrError } from '../LoadingOrError';

type ListProps<Lesson> = ComponentProps<typeof BidirectionalList<Lesson>>;

type LessonListProps<Lesson> = {
  lessons: readonly Lesson[];
  /** Of every row, its margin included. */
  itemHeight: number;
  renderLesson: ListProps<Lesson>['renderItem'];
  /** The row to open at. Only a list that has one loads at its edges. */
  closestLessonIndex?: number | null;
  onStartReached?: () => void;
  onEndReached?: () => void;
  topEndReached?: boolean;
  bottomEndReached?: boolean;
  loadingClosest?: boolean;
  errorLoadingClosest?: boolean;
  onRetryLoadClosest?: () => void;
  loadingPrev?: boolean;
  errorLoadingPrev?: boolean;
  onRetryLoadPrev?: () => void;
  loadingNext?: boolean;
  errorLoadingNext?: boolean;
  onRetryLoadNext?: () => void;
  empty?: boolean;
  contentContainerStyle?: StyleProp<ViewStyle>;
};

type Row = { id: number; date?: string; timeFrom?: number };

/** The list holds on to the row in sight. It must not follow a lesson that was moved: that is another row. */
const getKey = ({ id, date, timeFrom }: Row) => [id, date, timeFrom].join(' ');

/** Lessons in rows of one height, which may open at one of them and grow at both ends. */
export const LessonList = <Lesson extends Row>({
  lessons,
  itemHeight,
  renderLesson,
  closestLessonIndex,
  onStartReached,
  onEndReached,
  topEndReached = false,
  bottomEndReached = false,
  loadingClosest = false,
  errorLoadingClosest = false,
  onRetryLoadClosest,
  loadingPrev = false,
  errorLoadingPrev = false,
  onRetryLoadPrev,
  loadingNext = false,
  errorLoadingNext = false,
  onRetryLoadNext,
  empty = false,
  contentContainerStyle,
}: LessonListProps<Lesson>) => {
  // While the feed is being opened anew, what is told of its ends is still true of the former one only.
  const isOpen = !loadingClosest && !errorLoadingClosest;
  const failure = errorLoadingClosest
    ? { errorMessage: 'Ошибка загрузки занятий', onRetry: onRetryLoadClosest }
    : { errorMessage: 'Ошибка загрузки предыдущих занятий', onRetry: onRetryLoadPrev };
  return (
    <BidirectionalList
      data={lessons}
      itemHeight={itemHeight}
      initialScrollIndex={closestLessonIndex}
      onStartReached={onStartReached}
      onEndReached={onEndReached}
      keyExtractor={getKey}
      renderItem={renderLesson}
      contentContainerStyle={contentContainerStyle}
      ListHeaderComponent={
        isOpen && topEndReached ? null : (
          <LoadingOrError
            loading={loadingClosest || loadingPrev}
            error={errorLoadingClosest || errorLoadingPrev}
            {...failure}
          />
        )
      }
      ListFooterComponent={
        bottomEndReached ? null : (
          <LoadingOrError
            loading={loadingNext}
            error={errorLoadingNext}
            errorMessage="Ошибка загрузки следующих занятий"
            onRetry={onRetryLoadNext}
          />
        )
      }
      ListEmptyComponent={isOpen && empty ? <EmptyView text="Нет занятий" /> : null}
    />
  );
};
