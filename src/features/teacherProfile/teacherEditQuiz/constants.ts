/** The least size of a teacher's photo, in pixels: a portrait. Neither of its two crops may be narrower. */
export const AvatarRequirements = { minShortEdge: 650, minLongEdge: 1040 } as const;

/** How the day on which a student or postgraduate finishes is written: local time without a zone. */
export const DATE_FORMAT_TEMPLATE = 'YYYY-MM-DDTHH:mm:ss';

/** What the questionnaire asks. The order in which it does so is another one. */
export enum TeacherEditQuizSteps {
  Subject = 'Subject',
  Divisions = 'Divisions',
  Additions = 'Additions',
  Categories = 'Categories',
  KnowledgeLevels = 'KnowledgeLevels',
  SubjectComments = 'SubjectComments',
  LessonPlaces = 'LessonPlaces',
  LessonDuration = 'LessonDuration',
  LessonPrice = 'LessonPrice',
  Address = 'Address',
  AwayConditions = 'AwayConditions',
  StationsInRange = 'StationsInRange',
  EducationLocality = 'EducationLocality',
  EducationInstitution = 'EducationInstitution',
  EducationInstitutionDivision = 'EducationInstitutionDivision',
  EducationSpeciality = 'EducationSpeciality',
  EducationGraduationYear = 'EducationGraduationYear',
  EducationComments = 'EducationComments',
  Status = 'Status',
  StatusGraduationYear = 'StatusGraduationYear',
  StatusInstitution = 'StatusInstitution',
  StatusSchool = 'StatusSchool',
  StatusRussianLevel = 'StatusRussianLevel',
  UploadPhoto = 'UploadPhoto',
  CropPhotoRect = 'CropPhotoRect',
  CropPhotoSquare = 'CropPhotoSquare',
  Summary = 'Summary',
}
