import type { ClientLesson } from '../../../api';

export type ClientLessonsState = {
  /** Whose lessons the feed shows, all where there are none, and whether only unpaid ones. */
  teacherIds: number[];
  unpaid?: boolean;
  /** In the order of time. */
  lessons: ClientLesson[];
  /** Where the list opens: at the lesson nearest to now. Pages that come later don't change it. */
  closestLessonIndex: number | null;
  topEndReached: boolean;
  bottomEndReached: boolean;
  loadingClosest: boolean;
  loadingPrev: boolean;
  loadingNext: boolean;
  loadingByIds: boolean;
  /** The feed was once opened without any lesson. Stays set: only a list that has none looks at it. */
  empty: boolean;
  /** While an error is set, its load does nothing until the retry. */
  errorLoadingClosestLessons: boolean;
  errorLoadingNextLessons: boolean;
  errorLoadingPrevLessons: boolean;
};

export const clientLessonsInitialState: ClientLessonsState = {
  teacherIds: [],
  unpaid: undefined,
  lessons: [],
  closestLessonIndex: null,
  topEndReached: false,
  bottomEndReached: false,
  loadingClosest: true,
  loadingPrev: false,
  loadingNext: false,
  loadingByIds: true,
  empty: false,
  errorLoadingClosestLessons: false,
  errorLoadingNextLessons: false,
  errorLoadingPrevLessons: false,
};
