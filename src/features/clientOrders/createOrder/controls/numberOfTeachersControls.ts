import { type FilterParams, getNumberOfTeachersMW, getPriceRangesWithNumberOfTeachersMW } from '../../../../api';
import { LessonPlace, Sex } from '../../../../enums';
import { CacheExpirationTime } from '../../../../services';
import type { CreateOrderState, GetCreateOrderState, SetCreateOrderState } from '../state';
import { toTeacherFilter } from '../teacherFilter';
import { createLoad } from './load';

const settings = { cacheParams: { expiresIn: CacheExpirationTime.Session } };

type Count<Counts> = {
  /** The filter also holds the present answer of the step itself, which the request replaces or leaves out. */
  request: (filter: FilterParams) => Promise<Counts>;
  toState: (loading: boolean, error: Error | null, counts?: Counts) => Partial<CreateOrderState>;
  getError: (state: CreateOrderState) => Error | null;
};

/** How many teachers each answer of a step would leave, by the answers to all the others. */
export const createNumberOfTeachersControls = (getState: GetCreateOrderState, setState: SetCreateOrderState) => {
  const createCount = <Counts>({ request, toState, getError }: Count<Counts>) => {
    // Counts for other answers would mislead: while there are no new ones, there are none.
    const load = createLoad<Counts>(getState, setState, {
      toFlags: toState,
      withReply: (state, counts) => ({ ...state, ...toState(false, null, counts) }),
    });
    const count = () => load(() => request(toTeacherFilter(getState().orderParams)));
    return {
      retry: count,
      /** A failure waits for the retry. */
      load: async () => {
        if (!getError(getState())) await count();
      },
    };
  };

  const forLessonPlaces = createCount({
    request: (filter) =>
      getNumberOfTeachersMW(
        {
          numberOfTeachers: [
            { name: 'AtTeacherLessonPlace', filter: { ...filter, lessonPlace: LessonPlace.AT_TEACHER } },
            { name: 'RemoteLessonPlace', filter: { ...filter, lessonPlace: LessonPlace.REMOTE } },
            { name: 'AtPupilLessonPlace', filter: { ...filter, lessonPlace: LessonPlace.AT_PUPIL } },
            {
              name: 'AtPupilAtTeacherRemote',
              filter: { ...filter, lessonPlace: LessonPlace.AT_PUPIL_AT_TEACHER_REMOTE },
            },
          ],
        },
        { ...settings, abortUnfinished: true },
      ),
    toState: (loading, error, counts = []) => ({
      loadingNumberOfTeachersForLessonPlaces: loading,
      errorLoadingNumberOfTeachersForLessonPlaces: error,
      numberOfTeachersForLessonPlaces: counts,
    }),
    getError: (state) => state.errorLoadingNumberOfTeachersForLessonPlaces,
  });

  const forSex = createCount({
    request: (filter) =>
      getNumberOfTeachersMW(
        {
          numberOfTeachers: [
            { name: 'FemaleSex', filter: { ...filter, sex: Sex.FEMALE } },
            { name: 'MaleSex', filter: { ...filter, sex: Sex.MALE } },
          ],
        },
        settings,
      ),
    toState: (loading, error, counts = []) => ({
      loadingNumberOfTeachersForSex: loading,
      errorLoadingNumberOfTeachersForSex: error,
      numberOfTeachersForSex: counts,
    }),
    getError: (state) => state.errorLoadingNumberOfTeachersForSex,
  });

  const forPrices = createCount({
    request: ({ minPricePerHour: _min, maxPricePerHour: _max, ...filterParams }) =>
      getPriceRangesWithNumberOfTeachersMW({ filterParams }, settings),
    toState: (loading, error, ranges = []) => ({
      loadingPriceRangesWithNumberOfTeachers: loading,
      errorLoadingPriceRangesWithNumberOfTeachers: error,
      priceRangesWithNumberOfTeachers: ranges,
    }),
    getError: (state) => state.errorLoadingPriceRangesWithNumberOfTeachers,
  });

  return {
    loadNumberOfTeachersForLessonPlaces: forLessonPlaces.load,
    retryLoadNumberOfTeachersForLessonPlaces: forLessonPlaces.retry,
    loadNumberOfTeachersForSex: forSex.load,
    retryLoadNumberOfTeachersForSex: forSex.retry,
    loadPriceRangesWithNumberOfTeachers: forPrices.load,
    retryLoadPriceRangesWithNumberOfTeachers: forPrices.retry,
  };
};
