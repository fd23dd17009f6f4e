/** What of an order its client can change. The editor is opened for one of them by its name. */
export enum ClientOrderEditorFields {
  LessonPlaceDistrict = 'LessonPlaceDistrict',
  MinMaxPrice = 'MinMaxPrice',
  District = 'District',
  PupilAddress = 'PupilAddress',
  TravelDistanceOfThePupil = 'TravelDistanceOfThePupil',
  SubjectAddition = 'SubjectAddition',
  PupilCategory = 'PupilCategory',
  EducationalInstitution = 'EducationalInstitution',
  StudentCourse = 'StudentCourse',
  DeadlineForExam = 'DeadlineForExam',
  DaysOfWeeksAndHours = 'DaysOfWeeksAndHours',
  Comments = 'Comments',
  LessonsPerWeek = 'LessonsPerWeek',
  KnowledgeLevel = 'KnowledgeLevel',
  ExamPreparationLevel = 'ExamPreparationLevel',
  CurrentScoresOnTheExam = 'CurrentScoresOnTheExam',
  DesiredScoresOnTheExam = 'DesiredScoresOnTheExam',
  TypeOfMathExam = 'TypeOfMathExam',
  TeacherSex = 'TeacherSex',
  MinMaxAge = 'MinMaxAge',
  TeacherStatus = 'TeacherStatus',
  Area = 'Area',
  AppointTeacherToOrderWithoutClient = 'AppointTeacherToOrderWithoutClient',
}

/** An address may name a field that there isn't, so that any text can stand where a field does. */
export type FieldName = string;

export type FieldWeights = { readonly [field: FieldName]: number | null | undefined };

/** The heaviest field comes first. */
export const fieldsRoadmapCompareValuesMap: Readonly<Record<ClientOrderEditorFields, number>> = {
  LessonPlaceDistrict: 200,
  MinMaxPrice: 195,
  District: 190,
  PupilAddress: 185,
  TravelDistanceOfThePupil: 180,
  SubjectAddition: 175,
  PupilCategory: 170,
  EducationalInstitution: 165,
  StudentCourse: 164,
  DeadlineForExam: 160,
  DaysOfWeeksAndHours: 155,
  Comments: 150,
  LessonsPerWeek: 145,
  KnowledgeLevel: 140,
  ExamPreparationLevel: 135,
  CurrentScoresOnTheExam: 130,
  DesiredScoresOnTheExam: 125,
  TypeOfMathExam: 124,
  TeacherSex: 120,
  MinMaxAge: 115,
  TeacherStatus: 110,
  Area: 105,
  AppointTeacherToOrderWithoutClient: 100,
};
