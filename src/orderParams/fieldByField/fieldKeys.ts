// A form that asks an order field by field: the names of its fields.

/** The fields of the order form. Each key is the text of its own name. */
export const ORDER_FIELDS_KEYS = {
  /** Fields of the order of the same name. */
  MAIN: {
    areaId: 'areaId',
    topicId: 'topicId',
    subjectId: 'subjectId',
    lessonPlace: 'lessonPlace',
    districtId: 'districtId',
    minPrice: 'minPrice',
    maxPrice: 'maxPrice',
    pupilCategoryId: 'pupilCategoryId',
    purpose: 'purpose',
    subjectAdditionIds: 'subjectAdditionIds',
    subjectDivisionIds: 'subjectDivisionIds',
    knowledgeLevel: 'knowledgeLevel',
    lessonsPerWeek: 'lessonsPerWeek',
    plannedLessonNumber: 'plannedLessonNumber',
    teacherSex: 'teacherSex',
    minAge: 'minAge',
    maxAge: 'maxAge',
    teacherStatusIds: 'teacherStatusIds',
    minExperience: 'minExperience',
    maxExperience: 'maxExperience',
    teacherIds: 'teacherIds',
    contactName: 'contactName',
    phone: 'phone',
  },
  /** Additional properties of the same name, and a few fields without a property behind them. */
  ADDITIONAL: {
    appointTeacherToOrderWithoutClient: 'appointTeacherToOrderWithoutClient',
    appointTeacherToOrderWithoutClientConfirmation: 'appointTeacherToOrderWithoutClientConfirmation',
    travelDistanceOfThePupil: 'travelDistanceOfThePupil',
    time: 'time',
    comments: 'comments',
    studentCourse: 'studentCourse',
    pupilAddress: 'pupilAddress',
    daysOfWeeksAndHours: 'daysOfWeeksAndHours',
    examPreparationLevel: 'examPreparationLevel',
    currentGradesOnTheExam: 'currentGradesOnTheExam',
    desiredGradesOnTheExam: 'desiredGradesOnTheExam',
    currentGradesInMusicOnTheExam: 'currentGradesInMusicOnTheExam',
    desiredGradesInMusicOnTheExam: 'desiredGradesInMusicOnTheExam',
    currentGradesInArtOnTheExam: 'currentGradesInArtOnTheExam',
    desiredGradesInArtOnTheExam: 'desiredGradesInArtOnTheExam',
    currentScoresOnTheExam: 'currentScoresOnTheExam',
    desiredScoresOnTheExam: 'desiredScoresOnTheExam',
    typeOfMathExam: 'typeOfMathExam',
    deadlineForExam: 'deadlineForExam',
    answersToQuestionsInTheChat: 'answersToQuestionsInTheChat',
    educationalInstitution: 'educationalInstitution',
    remoteLessonPlace: 'remoteLessonPlace',
  },
  /** Fields that edit several values on one screen. */
  COMPOUND: {
    searchSubject: 'searchSubject',
    pupilAddressWithAreaId: 'pupilAddressWithAreaId',
    districtIdWithAreaId: 'districtIdWithAreaId',
    lessonPlaceWithDistrictId: 'lessonPlaceWithDistrictId',
    lessonPlaceWithDistrictIdWithAreaId: 'lessonPlaceWithDistrictIdWithAreaId',
    showTeachersNearbyPupilWithPupilAddress: 'showTeachersNearbyPupilWithPupilAddress',
    minMaxPrice: 'minMaxPrice',
    purposeSubjectAdditionIds: 'purposeSubjectAdditionIds',
    purposeSubjectAdditionDivisionIds: 'purposeSubjectAdditionDivisionIds',
    minMaxAge: 'minMaxAge',
    minMaxExperience: 'minMaxExperience',
    contactNamePhone: 'contactNamePhone',
    commentsTeacherStatusIdsPlannedLessonNumberLessonsPerWeek:
      'commentsTeacherStatusIdsPlannedLessonNumberLessonsPerWeek',
    contactNameWithClientIsTutee: 'contactNameWithClientIsTutee',
  },
} as const;

/**
 * The `as const` above matters here: it keeps the value of each key as its literal text, so
 * `ORDER_FIELDS_KEYS.MAIN.areaId` has the type 'areaId' and can be passed where an `OrderFieldKey`
 * is wanted. Without it the value would be any string, and the compiler would refuse it.
 */
type FieldKeys = typeof ORDER_FIELDS_KEYS;

/**
 * The mapped type first gives each group the union of its own keys, and the index at the end joins
 * those unions into one: 'areaId' from MAIN, 'time' from ADDITIONAL and 'searchSubject' from
 * COMPOUND all belong to it. A plain `keyof FieldKeys` would give the group names instead. The
 * group is lost in the union, so a name used in two groups would become one field in tables keyed
 * by this type. A key added to a group widens the type by itself, but the tables of texts and
 * tests have optional entries: the compiler will not ask for one, and the field then has null
 * texts and counts as valid.
 */
export type OrderFieldKey = { [Group in keyof FieldKeys]: keyof FieldKeys[Group] }[keyof FieldKeys];
