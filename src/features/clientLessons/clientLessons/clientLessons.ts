import type { Dayjs } from 'dayjs';
import type { ClientLesson } from '../../../api';
import { getLessonsForClientMW, searchLessonIdsForClientMW } from '../../../api';
import { dayjs } from '../../../app/dates';
import { createLatest } from '../../../app/latest';
import { type UseStore, useControls, useLocalStore } from '../../../app/store';
import { clientLessonsActions as actions, type ClientLessonsAction, type Dispatch } from './actions';
import { getBoundAfter, getBoundBefore, getClosestLessonIndex, getDayBound } from './moments';
import { clientLessonsReducer } from './reducer';
import { type ClientLessonsState, clientLessonsInitialState } from './state';

const PAGE = 10;

type FeedOf = { teacherIds: number[]; unpaid?: boolean };
type Opening = Partial<FeedOf> & {
  /** The feed opens at the lesson nearest to it; at now without it. */
  closestDate?: Dayjs;
};

type Bound = { dateFrom: string } | { dateTo: string };

const loadPage = async (search: FeedOf & Bound) =>
  getLessonsForClientMW(await searchLessonIdsForClientMW({ ...search, maxResults: PAGE }));

export const createClientLessonsControls = (getState: () => ClientLessonsState, dispatch: Dispatch) => {
  const feed = createLatest();
  /** A page of earlier or later lessons asks this when it arrives: a feed that was opened anew has no place for it. */
  let isSameFeed = feed.start();

  /** Pages that are still on their way for the former feed will be dropped, and so never end their loading themselves. */
  const freePages = () => {
    dispatch(actions.loadPrevLessonsError());
    dispatch(actions.resetErrorLoadingPrevLessons());
    dispatch(actions.loadNextLessonsError());
    dispatch(actions.resetErrorLoadingNextLessons());
  };

  const loadClosestLessons = async ({ closestDate, teacherIds = [], unpaid }: Opening = {}) => {
    if (getState().errorLoadingClosestLessons) return;
    const isCurrent = feed.start();
    isSameFeed = isCurrent;
    dispatch(actions.loadClosestLessons());
    freePages();
    try {
      const anchor = closestDate ?? dayjs();
      const bound = getDayBound(closestDate);
      const before = await loadPage({ teacherIds, unpaid, dateTo: bound });
      if (!isCurrent()) return;
      const after = await loadPage({ teacherIds, unpaid, dateFrom: bound });
      if (!isCurrent()) return;
      const lessons = [...before, ...after];
      if (!lessons.length) {
        dispatch(actions.setEmpty());
        return;
      }
      dispatch(
        actions.loadClosestLessonsSuccess({
          teacherIds,
          unpaid,
          lessons,
          closestLessonIndex: getClosestLessonIndex(lessons, anchor.valueOf()),
          topEndReached: before.length < PAGE,
          bottomEndReached: after.length < PAGE,
        }),
      );
    } catch (error) {
      if (isCurrent()) dispatch(actions.loadClosestLessonsError());
      console.error(error);
    }
  };

  /** A lesson that was moved to another day while the feed is open comes again with that day's page. */
  const dropMoved = (page: ClientLesson[]) => {
    const { lessons } = getState();
    const coming = new Set(page.map(({ id }) => id));
    if (lessons.some(({ id }) => coming.has(id))) {
      dispatch(actions.setLessons(lessons.filter(({ id }) => !coming.has(id))));
    }
  };

  const createPageLoad =
    (
      /** Nothing, when there is nothing to load. */
      getNextBound: (state: ClientLessonsState) => Bound | undefined,
      start: () => ClientLessonsAction,
      add: (page: ClientLesson[]) => ClientLessonsAction,
      fail: () => ClientLessonsAction,
    ) =>
    async () => {
      const { teacherIds, unpaid } = getState();
      const bound = getNextBound(getState());
      if (!bound) return;
      const isCurrent = isSameFeed;
      dispatch(start());
      try {
        const page = await loadPage({ teacherIds, unpaid, ...bound });
        if (!isCurrent()) return;
        dropMoved(page);
        dispatch(add(page));
      } catch (error) {
        if (isCurrent()) dispatch(fail());
        console.error(error);
      }
    };

  const loadPrevLessons = createPageLoad(
    ({ errorLoadingPrevLessons, loadingPrev, topEndReached, lessons: [first] }) =>
      errorLoadingPrevLessons || loadingPrev || topEndReached || !first ? undefined : { dateTo: getBoundBefore(first) },
    actions.loadPrevLessons,
    actions.loadPrevLessonsSuccess,
    actions.loadPrevLessonsError,
  );

  const loadNextLessons = createPageLoad(
    ({ errorLoadingNextLessons, loadingNext, bottomEndReached, lessons }) => {
      const last = lessons.at(-1);
      return errorLoadingNextLessons || loadingNext || bottomEndReached || !last
        ? undefined
        : { dateFrom: getBoundAfter(last) };
    },
    actions.loadNextLessons,
    actions.loadNextLessonsSuccess,
    actions.loadNextLessonsError,
  );

  return {
    /** Begins the feed anew, around the lesson that is nearest to now. */
    loadClosestLessons,
    retryLoadClosestLessons: (opening?: Opening) => {
      dispatch(actions.resetErrorLoadingClosestLessons());
      return loadClosestLessons(opening);
    },

    loadPrevLessons,
    retryLoadPrevLessons: () => {
      dispatch(actions.resetErrorLoadingPrevLessons());
      return loadPrevLessons();
    },

    loadNextLessons,
    retryLoadNextLessons: () => {
      dispatch(actions.resetErrorLoadingNextLessons());
      return loadNextLessons();
    },

    /** Puts fresh copies in place of lessons that may have changed. */
    resyncLessons: async (ids: readonly number[]) => {
      const isCurrent = isSameFeed;
      try {
        const fresh = new Map((await getLessonsForClientMW(ids)).map((lesson) => [lesson.id, lesson]));
        if (!isCurrent()) return;
        dispatch(actions.setLessons(getState().lessons.map((lesson) => fresh.get(lesson.id) ?? lesson)));
      } catch (error) {
        console.error(error);
      }
    },
  };
};

/** The client's lessons as one feed, which opens at now and grows in both directions. */
export const useClientLessons = (useStore: UseStore = useLocalStore) => {
  const [getState, dispatch] = useStore(clientLessonsInitialState, clientLessonsReducer);
  const controls = useControls(() => createClientLessonsControls(getState, dispatch));
  return { state: getState(), controls };
};

declare module '../../../app/store' {
  interface Slices {
    clientLessons: ReturnType<typeof useClientLessons>;
  }
}
