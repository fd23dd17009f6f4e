import type { ClientLesson } from '../../../api';
import type { ClientLessonsState } from './state';

export enum ActionTypes {
  SET_EMPTY = 'SET_EMPTY',
  LOAD_CLOSEST_LESSONS = 'LOAD_CLOSEST_LESSONS',
  LOAD_CLOSEST_LESSONS_SUCCESS = 'LOAD_CLOSEST_LESSONS_SUCCESS',
  LOAD_CLOSEST_LESSONS_ERROR = 'LOAD_CLOSEST_LESSONS_ERROR',
  RESET_ERROR_LOADING_CLOSEST_LESSONS = 'RESET_ERROR_LOADING_CLOSEST_LESSONS',
  LOAD_PREV_LESSONS = 'LOAD_PREV_LESSONS',
  LOAD_PREV_LESSONS_SUCCESS = 'LOAD_PREV_LESSONS_SUCCESS',
  LOAD_PREV_LESSONS_ERROR = 'LOAD_PREV_LESSONS_ERROR',
  RESET_ERROR_LOADING_PREV_LESSONS = 'RESET_ERROR_LOADING_PREV_LESSONS',
  LOAD_NEXT_LESSONS = 'LOAD_NEXT_LESSONS',
  LOAD_NEXT_LESSONS_SUCCESS = 'LOAD_NEXT_LESSONS_SUCCESS',
  LOAD_NEXT_LESSONS_ERROR = 'LOAD_NEXT_LESSONS_ERROR',
  RESET_ERROR_LOADING_NEXT_LESSONS = 'RESET_ERROR_LOADING_NEXT_LESSONS',
  SET_LESSONS = 'SET_LESSONS',
  LOAD_LESSONS_BY_IDS = 'LOAD_LESSONS_BY_IDS',
  LOAD_LESSONS_BY_IDS_SUCCESS = 'LOAD_LESSONS_BY_IDS_SUCCESS',
}

const plain =
  <Type extends ActionTypes>(type: Type) =>
  () => ({ type });

const withLessons =
  <Type extends ActionTypes>(type: Type) =>
  (lessons: ClientLesson[]) => ({ type, payload: { lessons } });

export type OpenedFeed = Pick<
  ClientLessonsState,
  'teacherIds' | 'unpaid' | 'lessons' | 'closestLessonIndex' | 'topEndReached' | 'bottomEndReached'
>;

export const clientLessonsActions = {
  setEmpty: plain(ActionTypes.SET_EMPTY),
  loadClosestLessons: plain(ActionTypes.LOAD_CLOSEST_LESSONS),
  loadClosestLessonsSuccess: (payload: OpenedFeed) => ({
    type: ActionTypes.LOAD_CLOSEST_LESSONS_SUCCESS as const,
    payload,
  }),
  loadClosestLessonsError: plain(ActionTypes.LOAD_CLOSEST_LESSONS_ERROR),
  resetErrorLoadingClosestLessons: plain(ActionTypes.RESET_ERROR_LOADING_CLOSEST_LESSONS),
  loadPrevLessons: plain(ActionTypes.LOAD_PREV_LESSONS),
  loadPrevLessonsSuccess: withLessons(ActionTypes.LOAD_PREV_LESSONS_SUCCESS),
  loadPrevLessonsError: plain(ActionTypes.LOAD_PREV_LESSONS_ERROR),
  resetErrorLoadingPrevLessons: plain(ActionTypes.RESET_ERROR_LOADING_PREV_LESSONS),
  loadNextLessons: plain(ActionTypes.LOAD_NEXT_LESSONS),
  loadNextLessonsSuccess: withLessons(ActionTypes.LOAD_NEXT_LESSONS_SUCCESS),
  loadNextLessonsError: plain(ActionTypes.LOAD_NEXT_LESSONS_ERROR),
  resetErrorLoadingNextLessons: plain(ActionTypes.RESET_ERROR_LOADING_NEXT_LESSONS),
  setLessons: withLessons(ActionTypes.SET_LESSONS),
  loadLessonsByIds: plain(ActionTypes.LOAD_LESSONS_BY_IDS),
  loadLessonsByIdsSuccess: withLessons(ActionTypes.LOAD_LESSONS_BY_IDS_SUCCESS),
};

type Actions = typeof clientLessonsActions;
export type ClientLessonsAction = ReturnType<Actions[keyof Actions]>;
export type Dispatch = (action: ClientLessonsAction) => void;
