import type { CreateOrderState } from './state';
import { Step } from './steps';

type LoadingFlag = Extract<keyof CreateOrderState, `loading${string}`>;

/** What a step, or the choice of the one after it, waits for. */
const AWAITED: { readonly [Name in Step]?: readonly LoadingFlag[] } = {
  [Step.SearchSubject]: ['loadingSearchSubjects'],
  [Step.EducationalInstitution]: ['loadingEducationalInstitutions'],
  // Whether the divisions are asked next depends on how many there are.
  [Step.ContactName]: ['loadingDivisions'],
  [Step.SubjectDivisions]: ['loadingDivisions'],
  [Step.SubjectAdditions]: ['loadingAdditions'],
  [Step.LessonPlace]: ['loadingNumberOfTeachersForLessonPlaces'],
  [Step.Area]: ['loadingCurrentArea'],
  [Step.AreaDistrict]: ['loadingCurrentArea', 'loadingDistricts'],
  [Step.ShowTeachersNearbyPupilAddress]: ['loadingPupilAddresses'],
  [Step.TeacherSex]: ['loadingNumberOfTeachersForSex'],
  [Step.MinMaxPrice]: ['loadingPriceRangesWithNumberOfTeachers'],
};

/** Whether all that the current step needs has arrived. */
export const isStepInitialized = (state: Pick<CreateOrderState, 'steps' | 'stepIndex' | LoadingFlag>) => {
  const step = state.steps[state.stepIndex];
  return !step || !AWAITED[step]?.some((flag) => state[flag]);
};
