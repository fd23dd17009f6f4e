import { getLessonCoursesMW, type LessonCourse } from '../../../api';
import { dayjs } from '../../../app/dates';
import { createLoad } from '../../../app/load';
import { type SetState, useControls, useLocalStore } from '../../../app/store';
import { toDayText } from '../../../app/utils';
import type { PaymentsFilter } from './incomingPayments';

type FilterState = PaymentsFilter & {
  /** All pupils, to choose from. */
  lessonCourses: LessonCourse[];
  requestLessonCourses: boolean;
  loadingLessonCoursesError: boolean;
};

export const createFilterControls = (setState: SetState<FilterState>) => ({
  getLessonCourses: createLoad({
    call: () => getLessonCoursesMW({ isActive: null }),
    tell: (requestLessonCourses, error) => setState({ requestLessonCourses, loadingLessonCoursesError: !!error }),
    take: (lessonCourses) => setState({ lessonCourses }),
  }),

  /** A period begins today, whatever was chosen before. */
  switchOnDateFilter: () => setState({ dateFrom: toDayText(dayjs()), dateTo: null }),
  switchOffDateFilter: () => setState({ dateFrom: null, dateTo: null }),
  setSelectedPupils: (selectedPupils: LessonCourse[]) => setState({ selectedPupils }),
  setPeriod: ({ dateFrom, dateTo }: Pick<PaymentsFilter, 'dateFrom' | 'dateTo'>) => setState({ dateFrom, dateTo }),
});

/** The filter while it is edited; it begins with the applied one. */
export const useIncomingPaymentsFilter = ({ dateFrom, dateTo, selectedPupils }: PaymentsFilter) => {
  const [getState, setState] = useLocalStore<FilterState>({
    dateFrom,
    dateTo,
    selectedPupils,
    lessonCourses: [],
    requestLessonCourses: false,
    loadingLessonCoursesError: false,
  });
  return { state: getState(), controls: useControls(() => createFilterControls(setState)) };
};
