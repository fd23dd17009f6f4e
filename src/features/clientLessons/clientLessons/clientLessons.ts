import type { Dayjs } from 'dayjs';
import type { ClientLesson } from '../../../api';
import { getLessonsForClientMW, searchLessonIdsForClientMW } from '../../../api';
import { dayjs } from '../../../app/dates';
import { createLatest } from '../../../app/latest';
import { type UseStore, useControls, useLocalStore } from '../../../app/store';
import { quietly } from '../../../services';
import { clientLessonsActions as actions, type ClientLessonsAction, type Dispatch } from './actions';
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

const loadPage = async (search: FeedOf & Bound, maxResults = PAGE) =>
  getLessonsForClientMW(await searchLessonIdsForClientMW({ ...search, maxResults }));

/** By their ids. Nobody has asked for them, so that nobody is told of a lost connection. */
const loadCopies = async (ids: readonly number[]) => {
  const copies = new Map<number, ClientLesson>();
  for (let position = 0; position < ids.length; position += MOST_IDS) {
    const some = ids.slice(position, position + MOST_IDS);
    for (const lesson of await quietly(() => getLessonsForClientMW(some))) copies.set(lesson.id, lesson);
  }
  return copies;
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
        const found = await loadPage({ teacherIds, unpaid, ...toBound(outermost) }, PAGE + known.length);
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

  /** A moved lesson stands where it belongs now. Beyond what is loaded it comes with its page. */
  const putInPlace = (renewed: ClientLesson[]) => {
    const { lessons, topEndReached, bottomEndReached } = getState();
    const [first, last] = [lessons[0], lessons.at(-1)];
    const isLoaded = (lesson: ClientLesson) =>
      (topEndReached || !first || compareStarts(lesson, first) >= 0) &&
      (bottomEndReached || !last || compareStarts(lesson, last) <= 0);
    return renewed.filter(isLoaded).sort(compareStarts);
  };

  /** By the lesson's id. An older copy that comes late would ask again for what has been paid since. */
  const newestReads = new Map<number, object>();

  const renew = async (ids: readonly number[], isGoneWithoutCopy: boolean) => {
    const isCurrent = isSameFeed;
    const read = {};
    for (const id of ids) newestReads.set(id, read);
    try {
      const copies = await loadCopies(ids);
      if (!isCurrent()) return;
      const { lessons, teacherIds, unpaid } = getState();
      const renewed = lessons.flatMap((lesson) => {
        if (newestReads.get(lesson.id) !== read) return lesson;
        return copies.get(lesson.id) ?? (isGoneWithoutCopy ? [] : lesson);
      });
      const inPlace = putInPlace(renewed);
      if (inPlace.length || !lessons.length) dispatch(actions.setLessons(inPlace));
      else await loadClosestLessons({ teacherIds, unpaid });
    } catch (error) {
      console.error(error);
    }
  };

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
    resyncLessons: (ids: readonly number[]) => renew(ids, false),

    /** For a client who was away: lessons may have been paid, moved or cancelled meanwhile. */
    comeBack: () => {
      const ids = getState().lessons.map(({ id }) => id);
      return renew(ids, true);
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
