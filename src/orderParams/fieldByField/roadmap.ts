// A form that asks an order field by field: which steps it has, and in which order.

import type { KnowledgeLevelId, LessonPlace, PupilCategoryId } from '../../enums';
import type { OrderFieldKey } from '../constants';
import {
  isAtPupilLessonPlace,
  isAtTeacherLessonPlace,
  isOnlyAtPupilLessonPlace,
  isRemoteLessonPlace,
} from '../places/lessonPlaces';
import {
  isAdultPupilCategoryId,
  isChildrenPupilCategoryId,
  isOverEighthGradeSchoolPupilCategoryId,
  isSchoolPupilCategoryId,
  isStudentPupilCategoryId,
} from '../pupils/pupilCategories';
import { isExamInSubjectAdditionIds, isPrepareForEgeInSubjectAdditionIds } from '../subjects/examPreparation';
import { isSubjectIsForeignLang, isSubjectIsMath } from '../subjects/subjects';
import { sortNumbersInDescendingOrder, valueIsArrayAndHasLength, valueIsNumber } from '../tools/values';
import { hasPurposesStep } from './purposesStep';

/** The client's group in test 61, which asks some fields of fewer clients in group B. */
export type ABTestGroup = 'A' | 'B';

/**
 * Read only, so that a caller's ids cannot be changed through this type.
 */
type Ids = readonly number[] | null;

/** What an order already says, as far as it decides which fields apply. */
type OrderSoFar = {
  /**
   * Only `'B'` is ever compared, so `'A'`, null and a missing group all get the same steps.
   */
  abTest61?: ABTestGroup | null;
  subjectId?: number | null;
  /**
   * The additions chosen so far. They decide the exam steps, whereas the preset lists below matter
   * here only for the purposes step in group B.
   */
  subjectAdditionIds?: Ids;
  pupilCategoryId?: PupilCategoryId;
  /**
   * Not read directly in this file; it reaches `hasPurposesStep` with the rest of the order. For
   * the fifth-grader learning English in the tests, `BASIC` removes the purposes step.
   */
  knowledgeLevelId?: KnowledgeLevelId | null;
  lessonPlace?: LessonPlace | null;
  /** The subject as it was found in the search, with what it presets. */
  searchSubject?: { additionIds?: Ids; divisionIds?: Ids } | null;
  /**
   * Presets like those of `searchSubject`: in group B one filled list is enough to drop the
   * purposes step.
   */
  initialSubjectAdditionIds?: Ids;
  initialSubjectDivisionIds?: Ids;
};

/**
 * What a flag means when a form leaves it out: the usual steps are on, the special ones off.
 * Changing a value here changes each form that does not set that flag itself. The keys also make
 * up `FilterFlag`, so a new step needs its flag here before `asks` accepts it.
 */
const DEFAULT_FILTER_FLAGS = {
  withSubjectIdOrderParamsField: true,
  withPupilCategoryIdOrderParamsField: true,
  withLessonPlaceWithDistrictIdWithAreaIdOrderParamsField: true,
  withMinMaxPriceOrderParamsField: true,
  withTeacherSexOrderParamsField: true,
  withPhoneOrderParamsField: true,
  withContactNameOrderParamsField: true,
  withPurposeSubjectAdditionDivisionIdsOrderParamsField: true,
  withStudentCourseOrderParamsField: true,
  withKnowledgeLevelOrderParamsField: true,
  withAppointTeacherToOrderWithoutClientOrderParamsField: false,
  withAreaIdOrderParamsField: false,
  withCommentsOrderParamsField: false,
  withMinExperienceOrderParamsField: false,
  withTeacherStatusIdsOrderParamsField: false,
  withPupilAddressOrderParamsField: false,
  withDistrictIdOrderParamsField: false,
  withLessonsPerWeekOrderParamsField: false,
  withPlannedLessonNumberOrderParamsField: false,
  withEducationalInstitutionOrderParamsField: false,
  withAnswersToQuestionsInTheChatOrderParamsField: false,
  withShowTeachersNearbyPupilWithPupilAddressOrderParamsField: false,
  withTravelDistanceOfThePupilField: false,
  withExamPreparationLevelOrderParamsField: false,
  withScoresOnTheExamOrderParamsField: false,
  withDeadlineForExamOrderParamsField: false,
  withTypeOfMathExamOrderParamsField: false,
  withMinMaxAgeOrderParamsField: false,
  withDaysOfWeeksAndHoursOrderParamsField: false,
  withContactNameWithClientIsTuteeOrderParamsField: false,
  withRemoteLessonPlaceOrderParamsField: false,
};

type FilterFlag = keyof typeof DEFAULT_FILTER_FLAGS;

/** The fields that a form asks at all. */
export type OrderParamsFieldsRoadmapFilterFlags = { [flag in FilterFlag]?: boolean | null };

/**
 * One filled list of the four is enough: `searchSubject: { additionIds: [1] }` counts, `{
 * additionIds: [] }` does not. The chosen `subjectAdditionIds` are not among them, so choosing
 * additions does not by itself take the purposes step away.
 */
const bringsAdditionsOrDivisions = (order: OrderSoFar) =>
  [
    order.initialSubjectAdditionIds,
    order.initialSubjectDivisionIds,
    order.searchSubject?.additionIds,
    order.searchSubject?.divisionIds,
  ].some((ids) => valueIsArrayAndHasLength(ids));

/** The steps of the order form in their order. */
export const getOrderParamsFieldsRoadmap = ({
  orderParamsFieldsRoadmapFilterFlags: flags,
  ...order
}: OrderSoFar & { orderParamsFieldsRoadmapFilterFlags: OrderParamsFieldsRoadmapFilterFlags }): OrderFieldKey[] => {
  const { subjectId, subjectAdditionIds, pupilCategoryId, lessonPlace } = order;
  // Only undefined falls back to the default; null means no. A contact name flag of null therefore
  // drops a step that is on by default, while a missing one keeps it.
  const asks = (flag: FilterFlag) => (flags[flag] === undefined ? DEFAULT_FILTER_FLAGS[flag] : Boolean(flags[flag]));
  // Phone and contact name are read up front because three steps depend on the pair: both give the
  // joint `contactNamePhone`, one alone gives its own step, neither gives none.
  const asksPhone = asks('withPhoneOrderParamsField');
  const asksContactName = asks('withContactNameOrderParamsField');

  const isGroupB = order.abTest61 === 'B';
  const isStudent = isStudentPupilCategoryId(pupilCategoryId);
  const isForeignLanguage = isSubjectIsForeignLang(subjectId);
  // Any addition to a foreign language counts here, whether or not it is an exam.
  const isForeignLanguageWithAdditions = isForeignLanguage && valueIsArrayAndHasLength(subjectAdditionIds);
  const preparesForEge = isPrepareForEgeInSubjectAdditionIds(subjectAdditionIds);
  const preparesForExam = isExamInSubjectAdditionIds(subjectAdditionIds);
  // The ninth grade is in, the eighth is not.
  const preparesForExamInUpperGrades = preparesForExam && isOverEighthGradeSchoolPupilCategoryId(pupilCategoryId);

  // Outside group B everyone is asked. In group B an eighth-grader with an exam is not, a
  // ninth-grader with the same exam is, and students and adults are asked even without an exam.
  const plansLessons =
    !isGroupB || preparesForExamInUpperGrades || isStudent || isAdultPupilCategoryId(pupilCategoryId);
  // Group B can only lose this step: presets remove it, but nothing here adds it where
  // `hasPurposesStep` says no.
  const hasPurposes = hasPurposesStep(order) && !(isGroupB && bringsAdditionsOrDivisions(order));
  const hasKnowledgeLevel = isForeignLanguage && !(isGroupB && isChildrenPupilCategoryId(pupilCategoryId));
  // In group B additions to a foreign language are no longer enough: it takes an exam and a grade
  // over the eighth. Maths with addition 1 in the eighth grade has a deadline outside group B and
  // none inside it.
  const hasDeadline = isGroupB ? preparesForExamInUpperGrades : preparesForExam || isForeignLanguageWithAdditions;

  // The place in this array is the place in the form, so moving an entry moves the step. Each
  // entry gives either its field or false, and a flag that is on still needs the order's own
  // condition to hold: `pupilAddress`, for one, is left out when lessons may also be remote.
  const steps: (OrderFieldKey | false)[] = [
    asks('withAppointTeacherToOrderWithoutClientOrderParamsField') && 'appointTeacherToOrderWithoutClient',
    asks('withAreaIdOrderParamsField') && 'areaId',
    asks('withCommentsOrderParamsField') && 'comments',
    asks('withLessonPlaceWithDistrictIdWithAreaIdOrderParamsField') && 'lessonPlaceWithDistrictIdWithAreaId',
    asks('withMinMaxPriceOrderParamsField') && 'minMaxPrice',
    asks('withPupilCategoryIdOrderParamsField') && 'pupilCategoryId',
    asks('withTeacherSexOrderParamsField') && 'teacherSex',
    asks('withSubjectIdOrderParamsField') && 'subjectId',
    asks('withMinExperienceOrderParamsField') && 'minExperience',
    asks('withTeacherStatusIdsOrderParamsField') && 'teacherStatusIds',
    asks('withPupilAddressOrderParamsField') && isOnlyAtPupilLessonPlace(lessonPlace) && 'pupilAddress',
    asks('withDistrictIdOrderParamsField') &&
      (isAtPupilLessonPlace(lessonPlace) || isAtTeacherLessonPlace(lessonPlace)) &&
      'districtId',
    asks('withLessonsPerWeekOrderParamsField') && 'lessonsPerWeek',
    asks('withPlannedLessonNumberOrderParamsField') && plansLessons && 'plannedLessonNumber',
    asksPhone && asksContactName && 'contactNamePhone',
    asksPhone && !asksContactName && 'phone',
    !asksPhone && asksContactName && 'contactName',
    asks('withEducationalInstitutionOrderParamsField') && isStudent && 'educationalInstitution',
    asks('withAnswersToQuestionsInTheChatOrderParamsField') &&
      isSchoolPupilCategoryId(pupilCategoryId) &&
      'answersToQuestionsInTheChat',
    asks('withPurposeSubjectAdditionDivisionIdsOrderParamsField') && hasPurposes && 'purposeSubjectAdditionDivisionIds',
    asks('withShowTeachersNearbyPupilWithPupilAddressOrderParamsField') &&
      isOnlyAtPupilLessonPlace(lessonPlace) &&
      'showTeachersNearbyPupilWithPupilAddress',
    asks('withTravelDistanceOfThePupilField') && isAtTeacherLessonPlace(lessonPlace) && 'travelDistanceOfThePupil',
    asks('withStudentCourseOrderParamsField') && isStudent && 'studentCourse',
    asks('withExamPreparationLevelOrderParamsField') && isForeignLanguageWithAdditions && 'examPreparationLevel',
    asks('withKnowledgeLevelOrderParamsField') && hasKnowledgeLevel && 'knowledgeLevel',
    asks('withScoresOnTheExamOrderParamsField') && preparesForEge && 'desiredScoresOnTheExam',
    asks('withScoresOnTheExamOrderParamsField') && preparesForEge && 'currentScoresOnTheExam',
    asks('withDeadlineForExamOrderParamsField') && hasDeadline && 'deadlineForExam',
    asks('withTypeOfMathExamOrderParamsField') && isSubjectIsMath(subjectId) && preparesForEge && 'typeOfMathExam',
    asks('withMinMaxAgeOrderParamsField') && 'minMaxAge',
    asks('withDaysOfWeeksAndHoursOrderParamsField') && 'daysOfWeeksAndHours',
    asks('withContactNameWithClientIsTuteeOrderParamsField') && 'contactNameWithClientIsTutee',
    asks('withRemoteLessonPlaceOrderParamsField') && !isRemoteLessonPlace(lessonPlace) && 'remoteLessonPlace',
  ];
  // Comparing with false, instead of filtering by `Boolean`, lets TypeScript narrow the result to
  // `OrderFieldKey[]`. With every step left out the list is empty.
  return steps.filter((step) => step !== false);
};

/**
 * The dividing line for weights: above 1 a field moves ahead of the unweighted ones, below 1 it
 * falls behind them.
 */
const WEIGHT_OF_UNWEIGHTED_FIELD = 1;

/** Orders the given list in place, the heaviest field first. */
export const sortOrderParamsFieldsRoadmap = ({
  orderParamsFieldsRoadmap,
  orderParamsFieldsRoadmapCompareValuesMap: weights,
}: {
  orderParamsFieldsRoadmap: OrderFieldKey[];
  orderParamsFieldsRoadmapCompareValuesMap: { [field in OrderFieldKey]?: number | null };
}) => {
  // A null weight and a missing one both become 1, so the comparison has a number on each side.
  const getWeight = (field: OrderFieldKey) => {
    const weight = weights[field];
    return valueIsNumber(weight) ? weight : WEIGHT_OF_UNWEIGHTED_FIELD;
  };
  // `sort` is stable, so fields of equal weight keep the order the roadmap gave them. It also
  // changes the array it is called on; pass a copy if the old order is still needed.
  return orderParamsFieldsRoadmap.sort((a, b) => sortNumbersInDescendingOrder(getWeight(a), getWeight(b)));
};

/**
 * The end of `slice` is exclusive, hence the + 1: index 1 of `['areaId', 'phone', 'subjectId']`
 * gives the first two, with the invalid `phone` last. An index past the end gives the whole list,
 * and -1 gives an empty one.
 */
export const getOrderParamsFieldsRoadmapFromFirstFieldToFirstInvalidField = ({
  roadmap,
  firstInvalidOrderParamsFieldIndex,
}: {
  roadmap: readonly OrderFieldKey[];
  firstInvalidOrderParamsFieldIndex: number;
}) => roadmap.slice(0, firstInvalidOrderParamsFieldIndex + 1);
