import type { ClientLesson } from '../../../api';

export type ClientLessonsState = {
  /** What the last opening load was asked for; the pages are loaded for the same. */
  teacherIds: number[];
  unpaid?: boolean;
  /** In the order of time. */
  lessons: ClientLesson[];
  /** The lesson nearest to the moment that the feed opened at, as it then stood in the list. */
  closestLessonIndex: number | null;
  topEndReached: boolean;
  bottomEndReached: boolean;
  loadingClosest: boolean;
  loadingPrev: boolean;
  loadingNext: boolean;
  loadingByIds: boolean;
  /** An opening load has found nothing. It stays set: what a load that runs now finds is still open. */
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
