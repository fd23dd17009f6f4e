export enum YesNo {
  NOT_SET = 0,
  YES = 1,
  NO = 2,
}

export enum OrderParamsAdditionalPropertiesNames {
  subjectDivisionFreeText = 'subjectDivisionFreeText',
  subjectAdditionFreeText = 'subjectAdditionFreeText',
  purposesData = 'purposesData',
  purposesFreeText = 'purposesFreeText',
  travelDistanceOfThePupil = 'travelDistanceOfThePupil',
  deadlineForExam = 'deadlineForExam',
  showTeachersNearbyPupil = 'showTeachersNearbyPupil',
  comments = 'comments',
  appointTeacherToOrderWithoutClient = 'appointTeacherToOrderWithoutClient',
  daysOfWeeksAndHours = 'daysOfWeeksAndHours',
  pupilAddress = 'pupilAddress',
  studentCourse = 'studentCourse',
  examPreparationLevel = 'examPreparationLevel',
  currentScoresOnTheExam = 'currentScoresOnTheExam',
  desiredScoresOnTheExam = 'desiredScoresOnTheExam',
  typeOfMathExam = 'typeOfMathExam',
  phoneCounselingNeeded = 'phoneCounselingNeeded',
  answersToQuestionsInTheChat = 'answersToQuestionsInTheChat',
  educationalInstitution = 'educationalInstitution',
  clientIsTutee = 'clientIsTutee',
}
