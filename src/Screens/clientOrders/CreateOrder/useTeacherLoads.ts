import { type Slices, useSelector } from '../../../app/store';
import { Step } from '../../../features/clientOrders/createOrder';
import { useStepLoad } from './useStepLoad';

const selectTeacherLoads = ({ createOrder }: Slices) => {
  const { state, catalogControls, numberOfTeachersControls } = createOrder;
  const { orderParams } = state;
  return {
    startCount: state.startCount,
    initialized: state.initialized,
    step: state.steps[state.stepIndex],
    answers: {
      subjectId: orderParams.subjectId,
      pupilCategoryId: orderParams.pupilCategoryId,
      subjectDivisionIds: orderParams.subjectDivisionIds,
      subjectAdditionIds: orderParams.subjectAdditionIds,
      areaId: orderParams.areaId,
      districtId: orderParams.districtId,
    },
    lessonPlace: orderParams.lessonPlace,
    teacherSex: orderParams.teacherSex,
    prices: [orderParams.minPrice, orderParams.maxPrice],
    loadTeachersIds: catalogControls.loadTeachersIds,
    ...numberOfTeachersControls,
  };
};

/**
 * Searches anew for the catalogue and for the counts of the current step when an answer changes. The counts don't depend
 * on what their own step asks.
 */
export const useTeacherLoads = () => {
  const { startCount, initialized, step, answers, lessonPlace, teacherSex, prices, ...loads } =
    useSelector(selectTeacherLoads);
  useStepLoad({
    isNeeded: initialized && step === Step.LessonPlace,
    values: [startCount, answers, teacherSex, prices],
    load: loads.loadNumberOfTeachersForLessonPlaces,
  });
  useStepLoad({
    isNeeded: initialized && step === Step.TeacherSex,
    values: [startCount, answers, lessonPlace, prices],
    load: loads.loadNumberOfTeachersForSex,
  });
  useStepLoad({
    isNeeded: initialized && step === Step.MinMaxPrice,
    values: [startCount, answers, lessonPlace, teacherSex],
    load: loads.loadPriceRangesWithNumberOfTeachers,
  });
  useStepLoad({
    isNeeded: initialized,
    values: [startCount, answers, lessonPlace, teacherSex, prices],
    load: loads.loadTeachersIds,
  });
};
