import type { Dayjs } from 'dayjs';
import type { ClientLesson, ClientLessonsSearch } from '../../../api';
import { getLessonsForClientMW, searchLessonIdsForClientMW } from '../../../api';
import { dayjs } from '../../../app/dates';
import { createLatest, onlyNewest } from '../../../app/latest';
import { createRenewal } from '../../../app/renewal';
import { type UseStore, useControls, useLocalStore } from '../../../app/store';
import { quietly } from '../../../services';
import { clientLessonsActions as actions, type ClientLessonsAction, type Dispatch, type OpenedFeed } from './actions';
import { compareStarts, getBoundAfter, getBoundBefore, getClosestLessonIndex, getDayBound } from './moments';
import { clientLessonsReducer } from './reducer';
import { type ClientLessonsState, clientLessonsInitialState } from './state';

const PAGE = 10;

/** More ids in one address are too many for some servers. */
const MOST_IDS = 50;

type FeedOf = { teacherIds: number[]; unpaid?: boolean };
type Opening = Partial<FeedOf> & {
  /** The feed opens at the lesson nearest to it; at now without it. */
  closestDate?: Dayjs;
};

type Bound = { dateFrom: string } | { dateTo: string };

type Send = <Answer>(send: () => Promise<Answer>) => Promise<Answer>;
const now: Send = (send) => send();

const loadLessons = async (search: ClientLessonsSearch, send = now) => {
  const ids = await send(() => searchLessonIdsForClientMW(search));
  const lessons: ClientLesson[] = [];
  for (let position = 0; position < ids.length; position += MOST_IDS) {
    const some = ids.slice(position, position + MOST_IDS);
    lessons.push(...(await send(() => getLessonsForClientMW(some))));
  }
  return lessons;
};

/** The feed as it opens. */
const loadAround = async ({ closestDate, teacherIds = [], unpaid }: Opening, send = now): Promise<OpenedFeed> => {
  const bound = getDayBound(closestDate);
  const search = { teacherIds, unpaid, maxResults: PAGE };
  const before = await loadLessons({ ...search, dateTo: bound }, send);
  const after = await loadLessons({ ...search, dateFrom: bound }, send);
  const lessons = [...before, ...after];
  return {
    teacherIds,
    unpaid,
    lessons,
    closestLessonIndex: getClosestLessonIndex(lessons, (closestDate ?? dayjs()).valueOf()),
    topEndReached: before.length < PAGE,
    bottomEndReached: after.length < PAGE,
  };
};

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

  const show = (opened: OpenedFeed) => {
    if (opened.lessons.length) {
      dispatch(actions.loadClosestLessonsSuccess(opened));
    } else {
      dispatch(actions.setLessons([]));
      dispatch(actions.setEmpty());
    }
  };

  const loadClosestLessons = async (opening: Opening = {}) => {
    if (getState().errorLoadingClosestLessons) return;
    const isCurrent = feed.start();
    isSameFeed = isCurrent;
    dispatch(actions.loadClosestLessons());
    freePages();
    try {
      const opened = await loadAround(opening);
      if (isCurrent()) show(opened);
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

  const isHeld = (lesson: ClientLesson) =>
    getState().lessons.some((held) => held.id === lesson.id && !compareStarts(held, lesson));

  const createPageLoad =
    (
      /** Nothing, when there is nothing to load. */
      getOutermost: (state: ClientLessonsState) => ClientLesson | undefined,
      toBound: (outermost: ClientLesson) => Bound,
      start: () => ClientLessonsAction,
      add: (page: ClientLesson[]) => ClientLessonsAction,
      fail: () => ClientLessonsAction,
    ) =>
    async () => {
      const { teacherIds, unpaid, lessons } = getState();
      const outermost = getOutermost(getState());
      if (!outermost) return;
      // They come once more, in addition to a full page.
      const known = lessons.filter((lesson) => !compareStarts(lesson, outermost));
      const isCurrent = isSameFeed;
      dispatch(start());
      try {
        const found = await loadLessons({
          teacherIds,
          unpaid,
          ...toBound(outermost),
          maxResults: PAGE + known.length,
        });
        if (!isCurrent()) return;
        const page = found.filter((lesson) => !isHeld(lesson));
        dropMoved(page);
        dispatch(add(page));
      } catch (error) {
        if (isCurrent()) dispatch(fail());
        console.error(error);
      }
    };

  const loadPrevLessons = createPageLoad(
    ({ errorLoadingPrevLessons, loadingPrev, topEndReached, lessons: [first] }) =>
      errorLoadingPrevLessons || loadingPrev || topEndReached ? undefined : first,
    (first) => ({ dateTo: getBoundBefore(first) }),
    actions.loadPrevLessons,
    actions.loadPrevLessonsSuccess,
    actions.loadPrevLessonsError,
  );

  const loadNextLessons = createPageLoad(
    ({ errorLoadingNextLessons, loadingNext, bottomEndReached, lessons }) =>
      errorLoadingNextLessons || loadingNext || bottomEndReached ? undefined : lessons.at(-1),
    (last) => ({ dateFrom: getBoundAfter(last) }),
    actions.loadNextLessons,
    actions.loadNextLessonsSuccess,
    actions.loadNextLessonsError,
  );

  /** All that lies between the feed's ends by now. Where that is nothing, it opens anew. */
  const readAnew = async (): Promise<OpenedFeed> => {
    const { teacherIds, unpaid, closestLessonIndex, topEndReached, bottomEndReached, ...held } = getState();
    const [first, last] = [held.lessons[0], held.lessons.at(-1)];
    const search = {
      teacherIds,
      unpaid,
      ...(first && !topEndReached && { dateFrom: getBoundAfter(first) }),
      ...(last && !bottomEndReached && { dateTo: getBoundBefore(last) }),
    };
    const lessons = first ? await loadLessons(search, quietly) : [];
    if (!lessons.length) return loadAround({ teacherIds, unpaid }, quietly);
    return { teacherIds, unpaid, lessons, closestLessonIndex, topEndReached, bottomEndReached };
  };

  const renewal = createRenewal((renewed: OpenedFeed) => {
    dispatch(actions.resetErrorLoadingClosestLessons());
    show(renewed);
  });
  const byNewest = onlyNewest();

  return {
    /** Opens the feed; the returned clean-up closes it, and leaves what it holds. */
    initialize: () => {
      renewal.start(readAnew);
      loadClosestLessons();
      return byNewest(renewal.stop);
    },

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

    /** For whoever leaves a payment: the site tells the app nothing of it. */
    resyncLessons: renewal.renew,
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
