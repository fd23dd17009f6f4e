import type { OrderParams, OrderParamsAdditionalPropertiesObject } from '../../../api';
import {
  DeadlineForExam,
  ExamPreparationLevel,
  KnowledgeLevelId,
  LessonPlace,
  PupilCategoryId,
  StudentCourse,
  TypeOfMathExam,
} from '../../../enums';
import {
  isAtPupilLessonPlace,
  isAtTeacherLessonPlace,
  valueIsArrayAndHasLength,
  valueIsNumber,
  valueIsStringAndHasLength,
} from '../../../orderParams';
import { type FieldName, ClientOrderEditorFields as Fields } from './fields';
import type { LoadedEditorState } from './state';

type Rule = (
  order: OrderParams,
  properties: OrderParamsAdditionalPropertiesObject,
  /** Some regions aren't divided. */
  hasNoDistricts: boolean,
) => boolean;

const isPrice = (price: unknown) => valueIsNumber(price) && price !== 0;

const MATH_EXAMS: readonly TypeOfMathExam[] = [TypeOfMathExam.UNKNOWN, TypeOfMathExam.PROFILE, TypeOfMathExam.BASIC];

/** Any other field is always valid. */
const rules = new Map<FieldName, Rule>([
  [
    Fields.LessonPlaceDistrict,
    ({ lessonPlace, districtId, areaId }, _properties, hasNoDistricts) => {
      const needsDistrict = isAtPupilLessonPlace(lessonPlace) || isAtTeacherLessonPlace(lessonPlace);
      return (
        lessonPlace !== LessonPlace.NOT_SET &&
        (!needsDistrict || ((valueIsNumber(districtId) || hasNoDistricts) && valueIsNumber(areaId)))
      );
    },
  ],
  [Fields.MinMaxPrice, ({ minPrice, maxPrice }) => isPrice(minPrice) || isPrice(maxPrice)],
  [Fields.District, ({ districtId }, _properties, hasNoDistricts) => valueIsNumber(districtId) || hasNoDistricts],
  [Fields.Area, ({ areaId }) => valueIsNumber(areaId)],
  [Fields.PupilAddress, (_order, { pupilAddress }) => valueIsStringAndHasLength(pupilAddress.value?.value)],
  [
    Fields.SubjectAddition,
    ({ subjectAdditionIds }, { subjectAdditionFreeText }) =>
      valueIsArrayAndHasLength(subjectAdditionIds) || valueIsStringAndHasLength(subjectAdditionFreeText.value),
  ],
  [Fields.PupilCategory, ({ pupilCategoryId }) => pupilCategoryId !== PupilCategoryId.NOT_SET],
  [Fields.KnowledgeLevel, ({ knowledgeLevel }) => knowledgeLevel !== KnowledgeLevelId.NOT_SET],
  [Fields.StudentCourse, (_order, { studentCourse }) => studentCourse.value !== StudentCourse.NOT_SET],
  [Fields.DeadlineForExam, (_order, { deadlineForExam }) => deadlineForExam.value !== DeadlineForExam.NOT_SET],
  [
    Fields.ExamPreparationLevel,
    (_order, { examPreparationLevel }) => examPreparationLevel.value !== ExamPreparationLevel.NOT_SET,
  ],
  [
    Fields.CurrentScoresOnTheExam,
    (_order, { currentScoresOnTheExam }) => valueIsStringAndHasLength(currentScoresOnTheExam.value),
  ],
  [
    Fields.DesiredScoresOnTheExam,
    (_order, { desiredScoresOnTheExam }) => valueIsStringAndHasLength(desiredScoresOnTheExam.value),
  ],
  [Fields.TypeOfMathExam, (_order, { typeOfMathExam }) => MATH_EXAMS.includes(typeOfMathExam.value)],
]);

/** Whether the client may go on from a field. */
export const getClientOrderEditorFieldValidity = ({
  field,
  orderParams,
  orderParamsAdditionalPropertiesObject,
  districts,
}: {
  field: FieldName;
  orderParams: OrderParams;
  orderParamsAdditionalPropertiesObject: OrderParamsAdditionalPropertiesObject;
  /** Of the order's region, once they are known. */
  districts: readonly unknown[] | null;
}) => rules.get(field)?.(orderParams, orderParamsAdditionalPropertiesObject, districts?.length === 0) ?? true;

const findName = (items: readonly { id: number; name: string }[] | null, id: number | null) =>
  items?.find((item) => item.id === id)?.name;

/** What the search of a field finds something by, and the name of what is chosen there. */
const getSearch = (state: LoadedEditorState) => {
  const { lessonPlace, areaId, districtId } = state.editableOrderParams;
  const { pupilAddress, educationalInstitution } = state.editableOrderParamsAdditionalPropertiesObject;
  const institution = educationalInstitution.value;
  const district = [state.districtSearchTerm, findName(state.districts, districtId)];
  switch (state.field) {
    case Fields.Area:
      return [state.areaSearchTerm, findName(state.areas, areaId)];
    case Fields.District:
      return district;
    case Fields.LessonPlaceDistrict:
      return isAtPupilLessonPlace(lessonPlace) || isAtTeacherLessonPlace(lessonPlace) ? district : [];
    case Fields.PupilAddress:
      return [state.addressSearchTerm, pupilAddress.value?.value];
    case Fields.EducationalInstitution:
      return [state.educationInstitutionSearchTerm, typeof institution === 'string' ? institution : institution?.name];
    default:
      return [];
  }
};

/** What is typed to find something else doesn't count until that is chosen, nor does what was chosen before. */
export const isTypedTextChosen = (state: LoadedEditorState) => {
  const [text, name] = getSearch(state);
  return !text?.trim() || text === name;
};
