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

type Rule = (order: OrderParams, properties: OrderParamsAdditionalPropertiesObject) => boolean;

const isPrice = (price: unknown) => valueIsNumber(price) && price !== 0;

const MATH_EXAMS: readonly TypeOfMathExam[] = [TypeOfMathExam.UNKNOWN, TypeOfMathExam.PROFILE, TypeOfMathExam.BASIC];

/** Any other field is always valid. */
const rules = new Map<FieldName, Rule>([
  [
    Fields.LessonPlaceDistrict,
    ({ lessonPlace, districtId, areaId }) => {
      const needsDistrict = isAtPupilLessonPlace(lessonPlace) || isAtTeacherLessonPlace(lessonPlace);
      return (
        lessonPlace !== LessonPlace.NOT_SET && (!needsDistrict || (valueIsNumber(districtId) && valueIsNumber(areaId)))
      );
    },
  ],
  [Fields.MinMaxPrice, ({ minPrice, maxPrice }) => isPrice(minPrice) || isPrice(maxPrice)],
  [Fields.District, ({ districtId }) => valueIsNumber(districtId)],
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
}: {
  field: FieldName;
  orderParams: OrderParams;
  orderParamsAdditionalPropertiesObject: OrderParamsAdditionalPropertiesObject;
}) => rules.get(field)?.(orderParams, orderParamsAdditionalPropertiesObject) ?? true;
