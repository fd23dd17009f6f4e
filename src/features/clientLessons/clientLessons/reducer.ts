import { ActionTypes, type ClientLessonsAction } from './actions';
import { type ClientLessonsState, clientLessonsInitialState } from './state';

export const clientLessonsReducer = (
  state: ClientLessonsState = clientLessonsInitialState,
  action: ClientLessonsAction,
): ClientLessonsState => {
  switch (action.type) {
    case ActionTypes.SET_EMPTY:
      return { ...state, empty: true, loadingClosest: false, loadingPrev: false, loadingNext: false };

    case ActionTypes.LOAD_CLOSEST_LESSONS:
      return { ...state, loadingClosest: true, closestLessonIndex: null, lessons: [] };
    case ActionTypes.LOAD_CLOSEST_LESSONS_SUCCESS:
      return { ...state, ...action.payload, loadingClosest: false };
    case ActionTypes.LOAD_CLOSEST_LESSONS_ERROR:
      return { ...state, loadingClosest: false, errorLoadingClosestLessons: true };
    case ActionTypes.RESET_ERROR_LOADING_CLOSEST_LESSONS:
      return { ...state, errorLoadingClosestLessons: false };

    case ActionTypes.LOAD_PREV_LESSONS:
      return { ...state, loadingPrev: true };
    case ActionTypes.LOAD_PREV_LESSONS_SUCCESS: {
      const { lessons } = action.payload;
      if (!lessons.length) return { ...state, loadingPrev: false, topEndReached: true };
      return { ...state, loadingPrev: false, lessons: [...lessons, ...state.lessons] };
    }
    case ActionTypes.LOAD_PREV_LESSONS_ERROR:
      return { ...state, loadingPrev: false, errorLoadingPrevLessons: true };
    case ActionTypes.RESET_ERROR_LOADING_PREV_LESSONS:
      return { ...state, errorLoadingPrevLessons: false };

    case ActionTypes.LOAD_NEXT_LESSONS:
      return { ...state, loadingNext: true };
    case ActionTypes.LOAD_NEXT_LESSONS_SUCCESS: {
      const { lessons } = action.payload;
      if (!lessons.length) return { ...state, loadingNext: false, bottomEndReached: true };
      return { ...state, loadingNext: false, lessons: [...state.lessons, ...lessons] };
    }
    case ActionTypes.LOAD_NEXT_LESSONS_ERROR:
      return { ...state, loadingNext: false, errorLoadingNextLessons: true };
    case ActionTypes.RESET_ERROR_LOADING_NEXT_LESSONS:
      return { ...state, errorLoadingNextLessons: false };

    case ActionTypes.SET_LESSONS:
      return { ...state, ...action.payload };
    case ActionTypes.LOAD_LESSONS_BY_IDS:
      return { ...state, loadingByIds: true };
    case ActionTypes.LOAD_LESSONS_BY_IDS_SUCCESS:
      return { ...state, ...action.payload, loadingByIds: false };
    default:
      return state;
  }
};
