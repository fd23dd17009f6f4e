import type { OrderForClient, OrderParams } from '../../../api';
import {
  isAtPupilLessonPlace,
  isAtTeacherLessonPlace,
  isExamInSubjectAdditionIds,
  isOnlyAtPupilLessonPlace,
  isPrepareForEgeInSubjectAdditionIds,
  isStudentPupilCategoryId,
  isSubjectIsForeignLang,
  isSubjectIsMath,
  valueIsArrayAndHasLength,
  valueIsNumber,
} from '../../../orderParams';
import {
  type FieldName,
  ClientOrderEditorFields as Fields,
  type FieldWeights,
  fieldsRoadmapCompareValuesMap as WEIGHTS,
} from './fields';

type Order = {
  lessonPlace: number | null;
  subjectId: number | null;
  subjectAdditionIds: readonly number[] | null;
  pupilCategoryId: number | null;
};

/** What an order says, as far as it decides which fields apply. */
export const getFacts = ({ lessonPlace, subjectId, subjectAdditionIds, pupilCategoryId }: Order) => {
  const isForeignLanguage = isSubjectIsForeignLang(subjectId);
  const hasLanguageGoal = isForeignLanguage && valueIsArrayAndHasLength(subjectAdditionIds);
  const isForEge = isPrepareForEgeInSubjectAdditionIds(subjectAdditionIds);
  return {
    isOnlyAtPupil: isOnlyAtPupilLessonPlace(lessonPlace),
    isAtTeacher: isAtTeacherLessonPlace(lessonPlace),
    hasDistrict: isAtPupilLessonPlace(lessonPlace) || isAtTeacherLessonPlace(lessonPlace),
    isStudent: isStudentPupilCategoryId(pupilCategoryId),
    isForeignLanguage,
    hasLanguageGoal,
    isForEge,
    isForMathEge: isForEge && isSubjectIsMath(subjectId),
    hasDeadline: hasLanguageGoal || isExamInSubjectAdditionIds(subjectAdditionIds),
  };
};

const present = (fields: readonly (FieldName | false)[]) => fields.filter((field) => field !== false);

/** The field that the editor is opened for, and then those that depend on it. */
export const getClientOrderEditorFieldsRoadmap = ({
  initialField,
  orderParams,
}: {
  initialField: FieldName;
  orderParams: Pick<OrderParams, keyof Order>;
}): FieldName[] => {
  const facts = getFacts(orderParams);
  const places = [
    Fields.LessonPlaceDistrict,
    facts.isOnlyAtPupil && Fields.PupilAddress,
    facts.isAtTeacher && Fields.TravelDistanceOfThePupil,
  ];
  const scores = [facts.isForEge && Fields.CurrentScoresOnTheExam, facts.isForEge && Fields.DesiredScoresOnTheExam];

  switch (initialField) {
    case Fields.LessonPlaceDistrict:
      return present(places);
    case Fields.Area:
      return present([Fields.Area, ...places]);
    case Fields.SubjectAddition:
      return present([
        Fields.SubjectAddition,
        facts.hasLanguageGoal && Fields.ExamPreparationLevel,
        facts.hasDeadline && Fields.DeadlineForExam,
        ...scores,
        facts.isForMathEge && Fields.TypeOfMathExam,
      ]);
    case Fields.PupilCategory:
      return present([
        Fields.PupilCategory,
        facts.isStudent && Fields.StudentCourse,
        facts.isStudent && Fields.EducationalInstitution,
        Fields.SubjectAddition,
        facts.isForMathEge && Fields.TypeOfMathExam,
        facts.hasLanguageGoal && Fields.ExamPreparationLevel,
        ...scores,
        facts.hasDeadline && Fields.DeadlineForExam,
      ]);
    default:
      return [initialField];
  }
};

const WEIGHT_OF_UNWEIGHTED_FIELD = 1;

const compareOrderParamsFields = (field: FieldName, other: FieldName, weights: FieldWeights) => {
  const getWeight = (name: FieldName) => {
    const weight = weights[name];
    return valueIsNumber(weight) ? weight : WEIGHT_OF_UNWEIGHTED_FIELD;
  };
  return getWeight(other) - getWeight(field);
};

/** Orders the given list in place, the heaviest field first. */
const sortFieldsRoadmap = ({
  fieldsRoadmap,
  fieldsRoadmapCompareValuesMap = WEIGHTS,
}: {
  fieldsRoadmap: FieldName[];
  fieldsRoadmapCompareValuesMap?: FieldWeights;
}) => fieldsRoadmap.sort((field, other) => compareOrderParamsFields(field, other, fieldsRoadmapCompareValuesMap));

const idOf = (item: { id: number } | null) => item?.id ?? null;

/** All fields that apply to an order. */
export const getClientOrderEditorAllFieldsRoadmap = ({
  order,
  fieldsRoadmapCompareValuesMap,
}: {
  order: Pick<OrderForClient, 'lessonPlace' | 'subject' | 'pupilCategory' | 'subjectAdditions'>;
  fieldsRoadmapCompareValuesMap?: FieldWeights;
}): FieldName[] => {
  const facts = getFacts({
    lessonPlace: order.lessonPlace,
    subjectId: idOf(order.subject),
    pupilCategoryId: idOf(order.pupilCategory),
    subjectAdditionIds: order.subjectAdditions.map(({ id }) => id),
  });
  const applies: Record<Fields, boolean> = {
    LessonPlaceDistrict: true,
    MinMaxPrice: true,
    District: facts.hasDistrict,
    PupilAddress: facts.isOnlyAtPupil,
    TravelDistanceOfThePupil: facts.isAtTeacher,
    SubjectAddition: true,
    PupilCategory: true,
    EducationalInstitution: facts.isStudent,
    StudentCourse: facts.isStudent,
    DeadlineForExam: facts.hasDeadline,
    DaysOfWeeksAndHours: true,
    Comments: true,
    LessonsPerWeek: true,
    KnowledgeLevel: facts.isForeignLanguage,
    ExamPreparationLevel: facts.hasLanguageGoal,
    CurrentScoresOnTheExam: facts.isForEge,
    DesiredScoresOnTheExam: facts.isForEge,
    TypeOfMathExam: facts.isForMathEge,
    TeacherSex: true,
    MinMaxAge: true,
    TeacherStatus: true,
    Area: true,
    AppointTeacherToOrderWithoutClient: true,
  };
  const fieldsRoadmap = Object.values(Fields).filter((field) => applies[field]);
  return sortFieldsRoadmap({ fieldsRoadmap, fieldsRoadmapCompareValuesMap });
};

type Position = { fieldIndex: number; fieldsRoadmap: readonly FieldName[] };

export const getOrderEditorIsLastField = ({ fieldIndex, fieldsRoadmap }: Position) =>
  fieldIndex === fieldsRoadmap.length - 1;

export const getOrderEditorIsNextField = ({ fieldIndex, fieldsRoadmap }: Position) =>
  fieldIndex < fieldsRoadmap.length - 1;

export const getOrderEditorIsPrevField = ({ fieldIndex }: Pick<Position, 'fieldIndex'>) => fieldIndex > 0;
