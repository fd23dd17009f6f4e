/** Lists of districts are sorted by this value first. */
export enum DistrictType {
  MetroStation = 1,
  CityDistrict = 2,
  Town = 3,
  Settlement = 4,
  Village = 5,
  SmallVillage = 6,
  Other = 7,
  City = 8,
}

/** Bits: one for each of the three places, and a name for every sum. */
export enum LessonPlace {
  NOT_SET = 0,
  AT_PUPIL = 1,
  AT_TEACHER = 2,
  AT_PUPIL_AT_TEACHER = 3,
  REMOTE = 4,
  AT_PUPIL_REMOTE = 5,
  AT_TEACHER_REMOTE = 6,
  AT_PUPIL_AT_TEACHER_REMOTE = 7,
}

/** On what terms a teacher travels to pupils. */
export enum AwayConditions {
  NOT_SET = 0,
  WITHOUT_CONDITIONS = 1,
  ANY_AREA = 2,
  /** Only within the teacher's own area. */
  TEACHER_AREA = 3,
  /** Within a travel time. */
  WITH_CONDITIONS = 4,
}
