/** Positions, not counts: `ONE` is 2. */
export enum LessonsPerWeek {
  /** Not yet known. */
  ANY = 0,
  LESS_ONE = 1,
  ONE = 2,
  ONE_TWO = 3,
  TWO = 4,
  TWO_THREE = 5,
  THREE = 6,
  MORE_THREE = 7,
}

/** How many lessons the client plans in all. */
export enum PlannedLessonNumber {
  NOT_SET = 0,
  ONE = 1,
  /** Two or three. */
  TWO = 2,
  /** Four to ten. */
  SEVERAL = 7,
  MANY = 10,
}

/** The days as the hours of an order number them: Sunday is 0. */
export enum DayOfWeek {
  MONDAY = 1,
  TUESDAY = 2,
  WEDNESDAY = 3,
  THURSDAY = 4,
  FRIDAY = 5,
  SATURDAY = 6,
  SUNDAY = 0,
}

/** The days from 1 to 7. */
export enum DayOfWeekValue {
  MONDAY = 1,
  TUESDAY = 2,
  WEDNESDAY = 3,
  THURSDAY = 4,
  FRIDAY = 5,
  SATURDAY = 6,
  SUNDAY = 7,
}

export enum DayOfWeekName {
  MONDAY = 'Понедельник',
  TUESDAY = 'Вторник',
  WEDNESDAY = 'Среда',
  THURSDAY = 'Четверг',
  FRIDAY = 'Пятница',
  SATURDAY = 'Суббота',
  SUNDAY = 'Воскресенье',
}

export enum TimeOfDayValue {
  MORNING = 1,
  DAYTIME = 2,
  EVENING = 3,
  ALL_DAY = 4,
}

export enum TimeOfDayName {
  MORNING = 'утро',
  DAYTIME = 'день',
  EVENING = 'вечер',
  ALL_DAY = 'весь день',
}

export enum Hours {
  ZERO = 0,
  FIRST = 1,
  SECOND = 2,
  THIRD = 3,
  FOURTH = 4,
  FIVE = 5,
  SIX = 6,
  SEVEN = 7,
  EIGHTH = 8,
  NINE = 9,
  TEN = 10,
  ELEVEN = 11,
  TWELVE = 12,
  THIRTEEN = 13,
  FOURTEEN = 14,
  FIFTEEN = 15,
  SIXTEEN = 16,
  SEVENTEEN = 17,
  EIGHTEEN = 18,
  NINETEEN = 19,
  TWENTY = 20,
  TWENTY_ONE = 21,
  TWENTY_TWO = 22,
  TWENTY_THREE = 23,
  TWENTY_FOUR = 24,
}

export { Hours as Hour };
