// A form that asks an order field by field: whether a field lets its user go on.

import {
  DeadlineForExam,
  ExamPreparationLevel,
  KnowledgeLevelId,
  LessonPlace,
  PlannedLessonNumber,
  PupilCategoryId,
  StudentCourse,
  TypeOfMathExam,
  YesNo,
} from '../../enums';
import {
  type OrderFieldKey,
  type OrderParams,
  type OrderParamsAdditionalPropertiesObject,
  SUBJECTS_IDS,
} from '../constants';
import { isAtPupilLessonPlace, isAtTeacherLessonPlace } from '../places/lessonPlaces';
import { valueIsArrayAndHasLength, valueIsNumber, valueIsStringAndHasLength } from '../tools/values';

type Order = {
  orderParams: OrderParams;
  orderParamsAdditionalPropertiesObject: OrderParamsAdditionalPropertiesObject;
};

/**
 * Takes both records by position, so a test that needs only the properties skips the first
 * argument with an underscore.
 */
type Test = (order: OrderParams, properties: OrderParamsAdditionalPropertiesObject) => boolean;

/**
 * The address itself may be missing; `?.` then gives undefined, which counts as no address, just
 * like an empty text.
 */
const hasAddress: Test = (_, { pupilAddress }) => valueIsStringAndHasLength(pupilAddress.value?.value);

/**
 * Says only that neither the pupil's nor the teacher's place is in the set. An unset place is not
 * ruled out here, so both callers compare with `NOT_SET` first.
 */
const isOnlyOnline = ({ lessonPlace }: OrderParams) =>
  !isAtPupilLessonPlace(lessonPlace) && !isAtTeacherLessonPlace(lessonPlace);

/** What the lessons of these subjects are about is told by divisions alone. */
const SUBJECTS_TOLD_BY_DIVISIONS: readonly (number | null)[] = [
  SUBJECTS_IDS.RARE_FOREIGN_LANG,
  SUBJECTS_IDS.ART,
  SUBJECTS_IDS.MUSIC,
  SUBJECTS_IDS.SPORTS_AND_FITNESS,
  SUBJECTS_IDS.OTHER,
  SUBJECTS_IDS.RUSSIAN_AS_A_FOREIGN_LANGUAGE,
];

const hasPurpose: Test = (order, { purposesData, purposesFreeText }) => {
  // One division is enough for any subject, so this has to come before the check of the subject.
  if (valueIsArrayAndHasLength(order.subjectDivisionIds)) return true;
  // The divisions are known to be empty by now, so for these subjects nothing else can count:
  // music with addition 24 and a purpose still gives false.
  if (SUBJECTS_TOLD_BY_DIVISIONS.includes(order.subjectId)) return false;
  // For the other subjects any one of the three will do.
  return (
    valueIsArrayAndHasLength(purposesData.value) ||
    valueIsArrayAndHasLength(order.subjectAdditionIds) ||
    valueIsStringAndHasLength(purposesFreeText.value)
  );
};

/** A field without a test lets the user go on whatever it holds. */
const TESTS: { readonly [Key in OrderFieldKey]?: Test } = {
  // Tests for a number and not for truth, so that an id of 0 is accepted.
  areaId: ({ areaId }) => valueIsNumber(areaId),
  subjectId: ({ subjectId }) => valueIsNumber(subjectId),
  districtId: ({ districtId }) => valueIsNumber(districtId),
  lessonPlace: ({ lessonPlace }) => lessonPlace !== LessonPlace.NOT_SET,
  pupilCategoryId: ({ pupilCategoryId }) => pupilCategoryId !== PupilCategoryId.NOT_SET,
  knowledgeLevel: ({ knowledgeLevel }) => knowledgeLevel !== KnowledgeLevelId.NOT_SET,
  plannedLessonNumber: ({ plannedLessonNumber }) => plannedLessonNumber !== PlannedLessonNumber.NOT_SET,
  contactName: ({ contactName }) => valueIsStringAndHasLength(contactName),
  phone: ({ phone }) => valueIsStringAndHasLength(phone),

  deadlineForExam: (_, { deadlineForExam }) => deadlineForExam.value !== DeadlineForExam.NOT_SET,
  studentCourse: (_, { studentCourse }) => studentCourse.value !== StudentCourse.NOT_SET,
  examPreparationLevel: (_, { examPreparationLevel }) => examPreparationLevel.value !== ExamPreparationLevel.NOT_SET,
  pupilAddress: hasAddress,
  currentScoresOnTheExam: (_, { currentScoresOnTheExam }) => valueIsStringAndHasLength(currentScoresOnTheExam.value),
  desiredScoresOnTheExam: (_, { desiredScoresOnTheExam }) => valueIsStringAndHasLength(desiredScoresOnTheExam.value),
  // Lists the accepted answers instead of excluding one. `UNKNOWN` is among them: not knowing the
  // type is an answer and lets the user go on.
  typeOfMathExam: (_, { typeOfMathExam }) =>
    [TypeOfMathExam.UNKNOWN, TypeOfMathExam.PROFILE, TypeOfMathExam.BASIC].includes(typeOfMathExam.value),

  // One bound is enough, and 0 counts as not given: 0 and 1500 pass, 0 alone does not.
  minMaxPrice: ({ minPrice, maxPrice }) => Boolean(minPrice) || Boolean(maxPrice),
  contactNamePhone: ({ contactName, phone }) =>
    valueIsStringAndHasLength(contactName) && valueIsStringAndHasLength(phone),
  contactNameWithClientIsTutee: ({ contactName }, { clientIsTutee }) =>
    valueIsStringAndHasLength(contactName) && clientIsTutee.value !== YesNo.NOT_SET,
  lessonPlaceWithDistrictId: (order) =>
    order.lessonPlace !== LessonPlace.NOT_SET && (isOnlyOnline(order) || valueIsNumber(order.districtId)),
  // Lessons held only online need neither district nor area; as soon as the pupil's or the
  // teacher's place is in the set, both must be numbers.
  lessonPlaceWithDistrictIdWithAreaId: (order) =>
    order.lessonPlace !== LessonPlace.NOT_SET &&
    (isOnlyOnline(order) || (valueIsNumber(order.districtId) && valueIsNumber(order.areaId))),
  pupilAddressWithAreaId: (order, properties) => hasAddress(order, properties) && valueIsNumber(order.areaId),
  // A no is complete by itself and a yes needs an address. While the question is unanswered the
  // field stays invalid, even if an address is already there.
  showTeachersNearbyPupilWithPupilAddress: (order, properties) => {
    const answer = properties.showTeachersNearbyPupil.value;
    return answer === YesNo.NO || (answer === YesNo.YES && hasAddress(order, properties));
  },
  purposeSubjectAdditionDivisionIds: hasPurpose,
};

/**
 * `??` steps in only when the field has no test and the call gives undefined. With `||` a test
 * that returns false would turn into true, and no field would ever stop the user.
 */
export const isOrderParamsFieldValid = ({
  field,
  orderParams,
  orderParamsAdditionalPropertiesObject,
}: Order & { field: OrderFieldKey }) => TESTS[field]?.(orderParams, orderParamsAdditionalPropertiesObject) ?? true;

/** The place of the first field that stops the user, and 0 when none does. */
export const getFirstInvalidOrderParamsFieldIndexFromRoadmap = ({
  orderParamsFieldsRoadmap,
  ...order
}: Order & { orderParamsFieldsRoadmap: readonly OrderFieldKey[] }) => {
  const index = orderParamsFieldsRoadmap.findIndex((field) => !isOrderParamsFieldValid({ field, ...order }));
  // `findIndex` gives -1 when all fields pass or the roadmap is empty, and this lifts it to 0. A
  // result of 0 therefore does not prove that the first field is invalid; ask
  // `isOrderParamsFieldValid` to tell the cases apart.
  return Math.max(index, 0);
};

type CreateOrderButton = {
  /**
   * Missing, null and 0 all count as a new order.
   */
  orderId?: number | null;
  indexOfOrderParamsCurrentField: number;
  orderParamsFieldsRoadmapLength: number;
  /**
   * Worked out by the caller; the button does not look at the fields itself.
   */
  currentFieldIsValid: boolean;
  loadingCreateOrder: boolean;
};

/** The last field of a new order has the button that creates it. */
export const getCreateOrderButtonVisibility = ({
  orderId,
  indexOfOrderParamsCurrentField,
  orderParamsFieldsRoadmapLength,
  currentFieldIsValid,
  loadingCreateOrder,
}: CreateOrderButton) =>
  !orderId &&
  indexOfOrderParamsCurrentField === orderParamsFieldsRoadmapLength - 1 &&
  currentFieldIsValid &&
  !loadingCreateOrder;
