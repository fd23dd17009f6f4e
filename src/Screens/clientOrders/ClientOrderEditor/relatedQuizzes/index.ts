import {
  AreaField,
  CurrentScoresOnTheExamField,
  DeadlineForExamField,
  DesiredScoresOnTheExamField,
  DistrictField,
  EducationalInstitutionField,
  ExamPreparationLevelField,
  LessonPlaceDistrictField,
  PupilAddressField,
  PupilCategoryField,
  StudentCourseField,
  SubjectAdditionField,
  TravelDistanceOfThePupilField,
  TypeOfMathExamField,
} from '../fields';
import { relatedQuiz } from './relatedQuiz';

const placeFields = {
  LessonPlaceDistrict: LessonPlaceDistrictField,
  PupilAddress: PupilAddressField,
  TravelDistanceOfThePupil: TravelDistanceOfThePupilField,
};

const subjectAdditionFields = {
  SubjectAddition: SubjectAdditionField,
  ExamPreparationLevel: ExamPreparationLevelField,
  DeadlineForExam: DeadlineForExamField,
  CurrentScoresOnTheExam: CurrentScoresOnTheExamField,
  DesiredScoresOnTheExam: DesiredScoresOnTheExamField,
  TypeOfMathExam: TypeOfMathExamField,
};

export const AreaRelatedQuiz = relatedQuiz({
  lists: ['handleLoadAreas', 'handleLoadDistricts', 'handleLoadAddresses', 'handleLoadCurrentArea'],
  fields: { Area: AreaField, ...placeFields },
});

export const LessonPlaceDistrictAreaRelatedQuiz = relatedQuiz({
  lists: ['handleLoadAreas', 'handleLoadCurrentArea', 'handleLoadDistricts', 'handleLoadAddresses'],
  fields: placeFields,
});

export const DistrictRelatedQuiz = relatedQuiz({
  lists: ['handleLoadDistricts'],
  fields: { District: DistrictField },
});

export const PupilAddressRelatedQuiz = relatedQuiz({
  lists: ['handleLoadAddresses'],
  fields: { PupilAddress: PupilAddressField },
});

export const EducationalInstitutionRelatedQuiz = relatedQuiz({
  lists: ['handleLoadEducationalInstitutions'],
  fields: { EducationalInstitution: EducationalInstitutionField },
});

export const PupilCategoryRelatedQuiz = relatedQuiz({
  lists: ['handleLoadEducationalInstitutions'],
  fields: {
    PupilCategory: PupilCategoryField,
    StudentCourse: StudentCourseField,
    EducationalInstitution: EducationalInstitutionField,
    ...subjectAdditionFields,
  },
});

/** Its additions are loaded with the order. */
export const SubjectAdditionRelatedQuiz = relatedQuiz({ lists: [], fields: subjectAdditionFields });
