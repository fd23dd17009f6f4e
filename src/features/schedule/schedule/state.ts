import type { Lesson, TimeFrame } from '../../../api';
import type { SchedulePage, TimetableMode } from './pages';

/** The times are missing until they are chosen. */
export type EditedEvent = Pick<TimeFrame, 'date' | 'description'> & Partial<TimeFrame>;

/** What is wrong, field by field. */
export type EventValidity = { date?: string; time?: string; description?: string };

export type EditEventState = {
  deleting: boolean;
  saving: boolean;
  validity: EventValidity;
  event: EditedEvent;
};

export const editEventInitialState: EditEventState = {
  deleting: false,
  saving: false,
  validity: { date: '', time: '', description: '' },
  event: { date: '', description: '' },
};

export type ScheduleState = {
  /** The list of pages is there. */
  initialized: boolean;
  /** The place of the page in sight. */
  index: number;
  /** Where the pager starts. */
  initialIndex: number;
  /** "YYYY-MM-DD": the first day of each page. */
  pageDates: string[];
  /** By their dates; only those that a window has held. */
  pages: Map<string, SchedulePage>;
  /** Of the window loaded last, as the next. */
  lessons: Lesson[];
  timeFrames: TimeFrame[];
  /** A window is being loaded. */
  request: boolean;
  /** The last load failed: an empty page may not be free. */
  loadingError: boolean;
  timetableMode: TimetableMode;
  /** The bounds of the window loaded last, "YYYY-MM-DD". */
  prevPageDateFrom: string;
  nextPageDateTo: string;
  editEvent: EditEventState;
};

export const scheduleInitialState: ScheduleState = {
  initialized: false,
  index: 0,
  initialIndex: 0,
  pageDates: [],
  pages: new Map(),
  lessons: [],
  timeFrames: [],
  request: false,
  loadingError: false,
  timetableMode: 'week',
  prevPageDateFrom: '',
  nextPageDateTo: '',
  editEvent: editEventInitialState,
};
