/** The questions of the wizard, one a screen. Which of them are asked depends on the answers. */
export enum Step {
  SearchSubject = 'SearchSubject',
  PupilCategory = 'PupilCategory',
  EducationalInstitution = 'EducationalInstitution',
  StudentCourse = 'StudentCourse',
  ContactName = 'ContactName',
  SubjectDivisions = 'SubjectDivisions',
  SubjectAdditions = 'SubjectAdditions',
  DeadlineForExam = 'DeadlineForExam',
  PlannedLessonNumber = 'PlannedLessonNumber',
  KnowledgeLevel = 'KnowledgeLevel',
  LessonPlace = 'LessonPlace',
  Area = 'Area',
  AreaDistrict = 'AreaDistrict',
  ShowTeachersNearbyPupilAddress = 'ShowTeachersNearbyPupilAddress',
  TravelDistanceOfThePupil = 'TravelDistanceOfThePupil',
  TeacherSex = 'TeacherSex',
  DaysOfWeeksAndHours = 'DaysOfWeeksAndHours',
  MinMaxPrice = 'MinMaxPrice',
  Phone = 'Phone',
}

/** The chosen text itself is sent with the order. */
export enum TravelDistanceOfThePupil {
  ANY_TIME = 'Не важно (в пределах разумного)',
  FROM_0_TO_15_MIN = 'До 15 минут в пути',
  FROM_0_TO_30_MIN = 'До 30 минут в пути',
  FROM_0_TO_60_MIN = 'До 60 минут в пути',
}
