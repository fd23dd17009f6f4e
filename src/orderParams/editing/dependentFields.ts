// What a changed field of an order means for its other fields.

import type { OrderParams, OrderParamsAdditionalPropertiesObject, PurposeData } from '../../api/records/orderParams';
import { type LessonPlace, type PupilCategoryId, YesNo } from '../../enums';
import { DEFAULT_ORDER_PARAMS, DEFAULT_ORDER_PARAMS_ADDITIONAL_PROPERTIES_OBJECT, PURPOSES } from '../constants';
import { isAtTeacherLessonPlace, isOnlyAtPupilLessonPlace, isOnlyRemoteLessonPlace } from '../places/lessonPlaces';
import { isChildrenPupilCategoryId, isStudentPupilCategoryId } from '../pupils/pupilCategories';
import { isExamInSubjectAdditionIds, isPrepareForEgeInSubjectAdditionIds } from '../subjects/examPreparation';
import { togglePurposeDataInArrayOfPurposes, toggleSubjectAdditionIdInArrayOfSubjectAdditionIds } from './toggles';

/**
 * What a choice makes of the fields that depend on it: each keeps its value while it still fits and else goes back
 * to its default. The records are those from before the choice; the caller stores the choice and the result.
 */
type OrderBeforeChoice = {
  orderParams: OrderParams;
  orderParamsAdditionalPropertiesObject: OrderParamsAdditionalPropertiesObject;
};

/**
 * For choices judged from the additional properties alone, so that their callers need not pass the
 * order itself.
 */
type Properties = Pick<OrderBeforeChoice, 'orderParamsAdditionalPropertiesObject'>;

/**
 * Has the same shape as the current records, so one condition can swap both records at once and
 * the field reads below it stay the same.
 */
const DEFAULTS: OrderBeforeChoice = {
  orderParams: DEFAULT_ORDER_PARAMS,
  orderParamsAdditionalPropertiesObject: DEFAULT_ORDER_PARAMS_ADDITIONAL_PROPERTIES_OBJECT,
};

const DEFAULT_PROPERTIES = DEFAULTS.orderParamsAdditionalPropertiesObject;

/**
 * Returns values to store and changes nothing itself. It has to run before the new area is stored:
 * afterwards both ids would be equal and nothing would be reset.
 */
export const getAreaIdRelativeOrderParams = ({
  areaId,
  ...current
}: OrderBeforeChoice & { areaId: OrderParams['areaId'] }) => {
  // Choosing the stored area again keeps everything. With area 1 stored, choosing 1 reads all four
  // values from the current records, while choosing 2 reads all four from the defaults.
  const { orderParams, orderParamsAdditionalPropertiesObject: properties } =
    areaId === current.orderParams.areaId ? current : DEFAULTS;
  return {
    districtId: orderParams.districtId,
    showTeachersNearbyPupilValue: properties.showTeachersNearbyPupil.value,
    pupilAddressValue: properties.pupilAddress.value,
    travelDistanceOfThePupilValue: properties.travelDistanceOfThePupil.value,
  };
};

/**
 * A new district undoes less than a new area: only the travel distance goes back to its default.
 * The address and the answer about teachers nearby are not in the result, so the caller should
 * leave them alone.
 */
export const getDistrictIdRelativeOrderParams = ({
  districtId,
  ...current
}: OrderBeforeChoice & { districtId: OrderParams['districtId'] }) => {
  const { orderParamsAdditionalPropertiesObject: properties } =
    districtId === current.orderParams.districtId ? current : DEFAULTS;
  return { travelDistanceOfThePupilValue: properties.travelDistanceOfThePupil.value };
};

/** `lessonPlace` is the new set of places, as `getLessonPlace` gives it. */
export const getLessonPlaceRelativeOrderParams = ({
  lessonPlace,
  orderParams,
  orderParamsAdditionalPropertiesObject: properties,
}: OrderBeforeChoice & { lessonPlace: LessonPlace }) => {
  // Unlike an area or a district, the places are not compared with the stored ones. What counts is
  // whether the new set still has a use for each field, so going from one fitting set to another
  // loses nothing.
  const onlyRemote = isOnlyRemoteLessonPlace(lessonPlace);
  const addressFits = isOnlyAtPupilLessonPlace(lessonPlace);
  const travelFits = isAtTeacherLessonPlace(lessonPlace);
  // Each field follows its own condition. If the set is not only remote, fails `addressFits` and
  // passes `travelFits`, then the district, the nearby answer and the travel distance stay and
  // only the address is reset.
  return {
    districtId: (onlyRemote ? DEFAULT_ORDER_PARAMS : orderParams).districtId,
    pupilAddressValue: (addressFits ? properties : DEFAULT_PROPERTIES).pupilAddress.value,
    travelDistanceOfThePupilValue: (travelFits ? properties : DEFAULT_PROPERTIES).travelDistanceOfThePupil.value,
    showTeachersNearbyPupilValue: (onlyRemote ? DEFAULT_PROPERTIES : properties).showTeachersNearbyPupil.value,
  };
};

export const getPupilCategoryIdRelativeOrderParams = ({
  pupilCategoryId,
  ...current
}: OrderBeforeChoice & { pupilCategoryId: PupilCategoryId }) => {
  // Kept apart from `properties` below, which may be the defaults: the student course and
  // `clientIsTutee` depend on what the new category is, not on whether it changed.
  const currentProperties = current.orderParamsAdditionalPropertiesObject;
  // Pressing the stored category again keeps the purposes, additions, divisions and exam answers;
  // a different category resets them together.
  const { orderParams, orderParamsAdditionalPropertiesObject: properties } =
    pupilCategoryId === current.orderParams.pupilCategoryId ? current : DEFAULTS;
  return {
    studentCourseValue: (isStudentPupilCategoryId(pupilCategoryId) ? currentProperties : DEFAULT_PROPERTIES)
      .studentCourse.value,
    // A small child never looks for a teacher by itself.
    clientIsTuteeValue: isChildrenPupilCategoryId(pupilCategoryId) ? YesNo.NO : currentProperties.clientIsTutee.value,
    educationalInstitutionValue: properties.educationalInstitution.value,
    purposesDataValue: properties.purposesData.value,
    subjectAdditionIds: orderParams.subjectAdditionIds,
    subjectDivisionIds: orderParams.subjectDivisionIds,
    typeOfMathExamValue: properties.typeOfMathExam.value,
    examPreparationLevelValue: properties.examPreparationLevel.value,
    deadlineForExamValue: properties.deadlineForExam.value,
    currentScoresOnTheExamValue: properties.currentScoresOnTheExam.value,
    desiredScoresOnTheExamValue: properties.desiredScoresOnTheExam.value,
  };
};

/**
 * Compares keys and not records, since an equal purpose may arrive as a copy.
 */
const isPrepareForExamInPurposesData = ({ purposesData }: { purposesData: readonly PurposeData[] }) =>
  purposesData.some(({ key }) => key === PURPOSES.PREPARE_FOR_EXAM.key);

export const getPurposesDataRelativeOrderParams = ({
  purposeData,
  orderParamsAdditionalPropertiesObject: properties,
}: Properties & { purposeData: PurposeData }) => {
  // The toggle comes first because the preparation level must be judged by the new list. Judged by
  // the old one, switching the exam purpose off would leave its level behind.
  const purposesData = togglePurposeDataInArrayOfPurposes({
    purposeData,
    purposesData: properties.purposesData.value,
  });
  const levelFits = isPrepareForExamInPurposesData({ purposesData });
  return {
    purposesDataValue: purposesData,
    examPreparationLevelValue: (levelFits ? properties : DEFAULT_PROPERTIES).examPreparationLevel.value,
  };
};

/**
 * Only a plain `NO` drops the address. `YES` and an answer not yet given both keep it.
 */
export const getShowTeachersNearbyPupilRelativeOrderParams = ({
  showTeachersNearbyPupil,
  orderParamsAdditionalPropertiesObject: properties,
}: Properties & { showTeachersNearbyPupil: YesNo }) => ({
  pupilAddressValue: (showTeachersNearbyPupil === YesNo.NO ? DEFAULT_PROPERTIES : properties).pupilAddress.value,
});

export const getSubjectAdditionIdsRelativeOrderParams = ({
  subjectAdditionId,
  orderParams,
  orderParamsAdditionalPropertiesObject: properties,
}: OrderBeforeChoice & { subjectAdditionId: number }) => {
  const subjectAdditionIds = toggleSubjectAdditionIdInArrayOfSubjectAdditionIds({
    subjectAdditionId,
    subjectAdditionIds: orderParams.subjectAdditionIds,
  });
  // The additions are tested after the toggle, and by two separate tests: one decides over the
  // type of maths exam and both scores, the other over the deadline. An addition that passes only
  // the second keeps the deadline while the other three go back to their defaults.
  const egeProperties = isPrepareForEgeInSubjectAdditionIds(subjectAdditionIds) ? properties : DEFAULT_PROPERTIES;
  const examProperties = isExamInSubjectAdditionIds(subjectAdditionIds) ? properties : DEFAULT_PROPERTIES;
  return {
    subjectAdditionIds,
    typeOfMathExamValue: egeProperties.typeOfMathExam.value,
    desiredScoresOnTheExamValue: egeProperties.desiredScoresOnTheExam.value,
    currentScoresOnTheExamValue: egeProperties.currentScoresOnTheExam.value,
    deadlineForExamValue: examProperties.deadlineForExam.value,
  };
};
