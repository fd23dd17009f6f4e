import type { Dayjs } from 'dayjs';
import { getLessonsMW, getTimeFramesMW, type Lesson, type TimeFrame } from '../../../api';
import { dayjs } from '../../../app/dates';
import { TeacherScheduleEvents, useEvent } from '../../../app/events';
import { createLatest, onlyNewest } from '../../../app/latest';
import { createLoad } from '../../../app/load';
import { type SetState, type UseStore, useControls, useLocalStore } from '../../../app/store';
import { readDay } from '../../../app/utils';
import { keepTone, quietly } from '../../../services';
import { createEditEventControls } from './editEvent';
import { getPageDates, getWindow, groupEvents, type ScheduleDay, type TimetableMode, withToday } from './pages';
import { type ScheduleState, scheduleInitialState } from './state';

type Loaded = Pick<ScheduleState, 'lessons' | 'timeFrames'>;

/** The record in place of the one with its id, or after the others. */
const withRecord = <Item extends { id: number }>(records: readonly Item[], record: Item) =>
  records.some(({ id }) => id === record.id)
    ? records.map((one) => (one.id === record.id ? { ...record } : one))
    : [...records, { ...record }];

const withoutRecord = <Item extends { id: number }>(records: readonly Item[], id: number) =>
  records.filter((one) => one.id !== id);

const regroup = (state: ScheduleState) => {
  const { lessons, timeFrames, prevPageDateFrom, nextPageDateTo, timetableMode } = state;
  return groupEvents(lessons, timeFrames, prevPageDateFrom, nextPageDateTo, timetableMode);
};

export const createScheduleControls = (getState: () => ScheduleState, setState: SetState<ScheduleState>) => {
  const turning = createLatest();
  const rebuilding = createLatest();
  const byNewest = onlyNewest();

  const loadWindow = createLoad({
    call: async (period: ReturnType<typeof getWindow>) => {
      const [{ lessons }, timeFrames] = await Promise.all([getLessonsMW(period), getTimeFramesMW(period)]);
      return { lessons, timeFrames };
    },
    tell: (request, error) => setState({ request, loadingError: !!error }),
    take: (loaded) =>
      setState((before) => {
        const state = { ...before, ...loaded };
        return { ...state, pages: new Map([...state.pages, ...regroup(state)]) };
      }),
    renewed: true,
  });

  const stopLoading = () => {
    turning.cancel();
    loadWindow.cancel();
  };

  /** The pager starts anew with these pages, and its first report loads the window. */
  const buildPages = (anchor = dayjs(), timetableMode = getState().timetableMode) => {
    stopLoading();
    const { pageDates, index } = getPageDates(anchor, timetableMode);
    setState({
      index,
      initialIndex: index,
      initialized: true,
      pageDates,
      timetableMode,
      request: false,
      loadingError: false,
    });
  };

  /** A press answers at once; the many pages follow on the next turn. */
  const buildPagesSoon = (anchor: Dayjs, mode: TimetableMode) => {
    stopLoading();
    const isCurrent = rebuilding.start();
    setTimeout(() => {
      if (isCurrent()) buildPages(anchor, mode);
    });
  };

  const goTo = (day: Dayjs, mode: TimetableMode) => {
    setState({ pageDates: [], pages: new Map(), request: false });
    buildPagesSoon(day, mode);
  };

  const getEvents = async () => {
    const send = keepTone();
    const { pageDates, index, timetableMode } = getState();
    const pageDate = pageDates[index];
    if (!pageDate) return;
    stopLoading();
    const isCurrent = turning.start();
    const period = getWindow(pageDate, timetableMode);
    const { dateFrom, dateTo } = period;
    setState((state) => ({
      ...state,
      request: true,
      loadingError: false,
      prevPageDateFrom: dateFrom,
      nextPageDateTo: dateTo,
      pages: new Map([...groupEvents([], [], dateFrom, dateTo, timetableMode), ...state.pages]),
    }));
    // The page that has just come into sight is drawn first, and one that is left at once asks for nothing.
    await new Promise((resolve) => setTimeout(resolve));
    if (isCurrent()) await send(() => loadWindow(period));
  };

  const change = (changeRecords: (loaded: Loaded) => Partial<Loaded>) => {
    setState((state) => {
      const changed = { ...state, ...changeRecords(state) };
      return { ...changed, pages: new Map(regroup(changed)) };
    });
    // What is on its way was asked for before the change, and would undo it.
    if (getState().request) getEvents();
  };

  const hasTodayInSight = () => {
    const { pageDates, index, pages } = getState();
    return !!pages.get(pageDates[index] ?? '')?.days.some(({ isToday }) => isToday);
  };

  const reset = () => {
    stopLoading();
    rebuilding.cancel();
    setState(scheduleInitialState);
  };

  return {
    /** Begins with the current week; the returned clean-up forgets the schedule. */
    initialize: () => {
      buildPages();
      return byNewest(reset);
    },

    handlePageChange: (index: number) => {
      // A new pager tells of the page that it begins with.
      if (getState().request && index === getState().index) return;
      setState({ index });
      const { pageDates, timetableMode } = getState();
      const pageDate = pageDates[index];
      if (!pageDate) return;
      // At either end the page in sight becomes the middle of another two years.
      if (index === 0 || index === pageDates.length - 1) buildPages(readDay(pageDate), timetableMode);
      else getEvents();
    },

    /** From a week to the pressed day, and from a day to its week. */
    switchTableMode: ({ date }: Pick<ScheduleDay, 'date'>) => {
      const mode = getState().timetableMode === 'week' ? 'day' : 'week';
      goTo(readDay(date), mode);
    },

    searchScheduleDate: (date: Dayjs) => {
      const { timetableMode } = getState();
      setState({ ...scheduleInitialState, timetableMode });
      buildPagesSoon(date, timetableMode);
    },

    /** After a failed load. */
    retry: getEvents,

    /** After midnight another day is today. Who had today in sight goes on to the page that has it now, perhaps in his sleep. */
    markToday: () => {
      const hadTodayInSight = hasTodayInSight();
      setState(({ pages, ...state }) => ({ ...state, pages: withToday(pages) }));
      if (!hadTodayInSight || hasTodayInSight()) return;
      buildPages();
      quietly(getEvents);
    },

    updateLesson: (lesson: Lesson) => change(({ lessons }) => ({ lessons: withRecord(lessons, lesson) })),
    deleteLesson: (id: number) => change(({ lessons }) => ({ lessons: withoutRecord(lessons, id) })),
    updateTimeFrame: (timeFrame: TimeFrame) =>
      change(({ timeFrames }) => ({ timeFrames: withRecord(timeFrames, timeFrame) })),
    deleteTimeFrame: (id: number) => change(({ timeFrames }) => ({ timeFrames: withoutRecord(timeFrames, id) })),
  };
};

/** The teacher's timetable, which follows every lesson and affair that he saves anywhere. */
export const useSchedule = (useStore: UseStore = useLocalStore) => {
  const [getState, setState] = useStore(scheduleInitialState);
  const controls = useControls(() => createScheduleControls(getState, setState));
  const editEventControls = useControls(() => createEditEventControls(getState, setState));

  useEvent(TeacherScheduleEvents.CREATE_LESSON, controls.updateLesson);
  useEvent(TeacherScheduleEvents.EDIT_LESSON, controls.updateLesson);
  useEvent(TeacherScheduleEvents.DELETE_LESSON, controls.deleteLesson);
  useEvent(TeacherScheduleEvents.CREATE_TIME_FRAME, controls.updateTimeFrame);
  useEvent(TeacherScheduleEvents.EDIT_TIME_FRAME, controls.updateTimeFrame);
  useEvent(TeacherScheduleEvents.DELETE_TIME_FRAME, controls.deleteTimeFrame);

  return { state: getState(), controls, editEventControls };
};

declare module '../../../app/store' {
  interface Slices {
    schedule: ReturnType<typeof useSchedule>;
  }
}

declare module '../../../app/events/events' {
  interface Carried {
    [TeacherScheduleEvents.CREATE_LESSON]: Lesson;
    [TeacherScheduleEvents.EDIT_LESSON]: Lesson;
    [TeacherScheduleEvents.CREATE_TIME_FRAME]: TimeFrame;
    [TeacherScheduleEvents.EDIT_TIME_FRAME]: TimeFrame;
  }
}
