// The additional properties of a new order: by name, as the app holds them, and as the list that travels.

import type {
  AdditionalPropertyEntry,
  AdditionalPropertyValues,
  OrderParamsAdditionalPropertiesObject,
  OrderParamsAdditionalProperty,
  WeekdayHours,
} from '../../api/records/orderParams';
import { DayOfWeek, DeadlineForExam, ExamPreparationLevel, StudentCourse, TypeOfMathExam, YesNo } from '../../enums';
import { writeProperty } from './propertyFormats';

/**
 * Makes a new record with its own `hours` on each call, so the seven days do not share one list.
 * `value` repeats the key under which the day is stored, so a day still says which one it is when
 * taken out of the week.
 */
const emptyDay = (value: DayOfWeek): WeekdayHours => ({ name: '', value, hours: [] });

/** What the additional properties of a new order hold. The records below share these lists and records. */
const DEFAULT_VALUES: AdditionalPropertyValues = {
  subjectDivisionFreeText: '',
  subjectAdditionFreeText: '',
  purposesData: [],
  purposesFreeText: '',
  travelDistanceOfThePupil: '',
  deadlineForExam: DeadlineForExam.NOT_SET,
  showTeachersNearbyPupil: YesNo.NOT_SET,
  comments: '',
  appointTeacherToOrderWithoutClient: YesNo.NOT_SET,
  daysOfWeeksAndHours: {
    [DayOfWeek.MONDAY]: emptyDay(DayOfWeek.MONDAY),
    [DayOfWeek.TUESDAY]: emptyDay(DayOfWeek.TUESDAY),
    [DayOfWeek.WEDNESDAY]: emptyDay(DayOfWeek.WEDNESDAY),
    [DayOfWeek.THURSDAY]: emptyDay(DayOfWeek.THURSDAY),
    [DayOfWeek.FRIDAY]: emptyDay(DayOfWeek.FRIDAY),
    [DayOfWeek.SATURDAY]: emptyDay(DayOfWeek.SATURDAY),
    [DayOfWeek.SUNDAY]: emptyDay(DayOfWeek.SUNDAY),
  },
  pupilAddress: null,
  studentCourse: StudentCourse.NOT_SET,
  examPreparationLevel: ExamPreparationLevel.NOT_SET,
  currentScoresOnTheExam: '',
  desiredScoresOnTheExam: '',
  typeOfMathExam: TypeOfMathExam.NOT_SET,
  phoneCounselingNeeded: YesNo.NOT_SET,
  answersToQuestionsInTheChat: [],
  educationalInstitution: null,
  clientIsTutee: YesNo.NOT_SET,
};

/**
 * Gives each default a name of its own without writing its value twice. Nothing is copied: the
 * constant for `purposesData` is the same array that `DEFAULT_VALUES` holds and that `entry` puts
 * into the default object. Adding a purpose to it in place would change the default for every
 * later reader, so build a new array or record instead. This matters for the purposes, the chat
 * answers and the week; the texts and nulls cannot be changed in place.
 */
export const {
  subjectDivisionFreeText: DEFAULT_ORDER_PARAMS_ADDITIONAL_PROPERTY_SUBJECT_DIVISION_FREE_TEXT,
  subjectAdditionFreeText: DEFAULT_ORDER_PARAMS_ADDITIONAL_PROPERTY_SUBJECT_ADDITION_FREE_TEXT,
  purposesData: DEFAULT_ORDER_PARAMS_ADDITIONAL_PROPERTY_PURPOSES_DATA,
  purposesFreeText: DEFAULT_ORDER_PARAMS_ADDITIONAL_PROPERTY_PURPOSES_FREE_TEXT,
  travelDistanceOfThePupil: DEFAULT_ORDER_PARAMS_ADDITIONAL_PROPERTY_TRAVEL_DISTANCE_OF_THE_PUPIL,
  deadlineForExam: DEFAULT_ORDER_PARAMS_ADDITIONAL_PROPERTY_DEADLINE_FOR_EXAM,
  showTeachersNearbyPupil: DEFAULT_ORDER_PARAMS_ADDITIONAL_PROPERTY_SHOW_TEACHERS_NEARBY_PUPIL,
  comments: DEFAULT_ORDER_PARAMS_ADDITIONAL_PROPERTY_COMMENTS,
  appointTeacherToOrderWithoutClient: DEFAULT_ORDER_PARAMS_ADDITIONAL_PROPERTY_APPOINT_TEACHER_TO_ORDER_WITHOUT_CLIENT,
  daysOfWeeksAndHours: DEFAULT_ORDER_PARAMS_ADDITIONAL_PROPERTY_DAYS_OF_WEEKS_AND_HOURS,
  pupilAddress: DEFAULT_ORDER_PARAMS_ADDITIONAL_PROPERTY_PUPIL_ADDRESS,
  studentCourse: DEFAULT_ORDER_PARAMS_ADDITIONAL_PROPERTY_STUDENT_COURSE,
  examPreparationLevel: DEFAULT_ORDER_PARAMS_ADDITIONAL_PROPERTY_EXAM_PREPARATION_LEVEL,
  currentScoresOnTheExam: DEFAULT_ORDER_PARAMS_ADDITIONAL_PROPERTY_CURRENT_SCORES_ON_THE_EXAM,
  desiredScoresOnTheExam: DEFAULT_ORDER_PARAMS_ADDITIONAL_PROPERTY_DESIRED_SCORES_ON_THE_EXAM,
  typeOfMathExam: DEFAULT_ORDER_PARAMS_ADDITIONAL_PROPERTY_TYPE_OF_MATH_EXAM,
  phoneCounselingNeeded: DEFAULT_ORDER_PARAMS_ADDITIONAL_PROPERTY_PHONE_COUNSELING_NEEDED,
  answersToQuestionsInTheChat: DEFAULT_ORDER_PARAMS_ADDITIONAL_PROPERTY_ANSWERS_TO_QUESTIONS_IN_THE_CHAT,
  educationalInstitution: DEFAULT_ORDER_PARAMS_ADDITIONAL_PROPERTY_EDUCATIONAL_INSTITUTION,
  clientIsTutee: DEFAULT_ORDER_PARAMS_ADDITIONAL_PROPERTY_CLIENT_IS_TUTEE,
} = DEFAULT_VALUES;

/** A property that the server has not stored yet. */
export const DEFAULT_ORDER_PARAMS_ADDITIONAL_PROPERTY_ID = 0;
/**
 * Each default entry gets this same ordinal, so it says nothing about the order of the properties
 * among themselves.
 */
export const DEFAULT_ORDER_PARAMS_ADDITIONAL_PROPERTY_ORDINAL = 1;
/**
 * Shared by all default entries too. The test of these defaults expects it, with the id and the
 * ordinal, in what is sent.
 */
export const DEFAULT_ORDER_PARAMS_ADDITIONAL_PROPERTY_PROPERTY_GROUP = 0;

/**
 * Taken from the values type, so a name that has no value there does not compile.
 */
type PropertyName = keyof AdditionalPropertyValues;

/**
 * Wraps a default value in the record the app holds. The type parameter keeps the exact name, so
 * `entry('comments')` is typed as the entry of `comments` and not as that of just any property.
 * The value is passed on by reference, so an entry for a list or for the week shares it with
 * `DEFAULT_VALUES`.
 */
const entry = <Name extends PropertyName>(name: Name): AdditionalPropertyEntry<Name> => ({
  id: DEFAULT_ORDER_PARAMS_ADDITIONAL_PROPERTY_ID,
  name,
  value: DEFAULT_VALUES[name],
  ordinal: DEFAULT_ORDER_PARAMS_ADDITIONAL_PROPERTY_ORDINAL,
  propertyGroup: DEFAULT_ORDER_PARAMS_ADDITIONAL_PROPERTY_PROPERTY_GROUP,
});

/**
 * Built once, when the module loads, and then shared by all who import it. Each key repeats the
 * name given to `entry`, since a property is found by its key here but carries its name along when
 * it is sent. The two free texts about the subject belong here, although the list at the end
 * leaves them out.
 */
export const DEFAULT_ORDER_PARAMS_ADDITIONAL_PROPERTIES_OBJECT: OrderParamsAdditionalPropertiesObject = {
  subjectDivisionFreeText: entry('subjectDivisionFreeText'),
  subjectAdditionFreeText: entry('subjectAdditionFreeText'),
  purposesData: entry('purposesData'),
  purposesFreeText: entry('purposesFreeText'),
  travelDistanceOfThePupil: entry('travelDistanceOfThePupil'),
  deadlineForExam: entry('deadlineForExam'),
  showTeachersNearbyPupil: entry('showTeachersNearbyPupil'),
  comments: entry('comments'),
  appointTeacherToOrderWithoutClient: entry('appointTeacherToOrderWithoutClient'),
  daysOfWeeksAndHours: entry('daysOfWeeksAndHours'),
  pupilAddress: entry('pupilAddress'),
  studentCourse: entry('studentCourse'),
  examPreparationLevel: entry('examPreparationLevel'),
  currentScoresOnTheExam: entry('currentScoresOnTheExam'),
  desiredScoresOnTheExam: entry('desiredScoresOnTheExam'),
  typeOfMathExam: entry('typeOfMathExam'),
  phoneCounselingNeeded: entry('phoneCounselingNeeded'),
  answersToQuestionsInTheChat: entry('answersToQuestionsInTheChat'),
  educationalInstitution: entry('educationalInstitution'),
  clientIsTutee: entry('clientIsTutee'),
};

/**
 * Turns one property of the default object into the form that is sent. It is called while the
 * module loads, so the object has to be defined above the constants that follow. Each of them is
 * worked out once and not again when the object changes later.
 */
const travelling = (name: PropertyName) => writeProperty(DEFAULT_ORDER_PARAMS_ADDITIONAL_PROPERTIES_OBJECT, name);

/**
 * Starts from an empty list, as no purpose is chosen yet.
 */
export const DEFAULT_PURPOSES_DATA_ADDITIONAL_PROPERTY = travelling('purposesData');
export const DEFAULT_PURPOSES_FREE_TEXT_ADDITIONAL_PROPERTY = travelling('purposesFreeText');
export const DEFAULT_TRAVEL_DISTANCE_OF_THE_PUPIL_ADDITIONAL_PROPERTY = travelling('travelDistanceOfThePupil');
/**
 * Starts from `NOT_SET`, not from null, as do the other defaults that hold an enum value.
 */
export const DEFAULT_DEADLINE_FOR_EXAM_ADDITIONAL_PROPERTY = travelling('deadlineForExam');
export const DEFAULT_SHOW_TEACHERS_NEARBY_PUPIL_ADDITIONAL_PROPERTY = travelling('showTeachersNearbyPupil');
export const DEFAULT_COMMENTS_ADDITIONAL_PROPERTY = travelling('comments');
export const DEFAULT_APPOINT_TEACHER_TO_ORDER_WITHOUT_CLIENT_ADDITIONAL_PROPERTY = travelling(
  'appointTeacherToOrderWithoutClient',
);
/**
 * Written from a full week: all seven days are there, each with no hours, so a new order has no
 * missing days.
 */
export const DEFAULT_DAYS_OF_WEEKS_AND_HOURS_ADDITIONAL_PROPERTY = travelling('daysOfWeeksAndHours');
/**
 * The address starts as null, which sets it apart from the text properties, whose default is an
 * empty string. The educational institution starts the same way.
 */
export const DEFAULT_PUPIL_ADDRESS_ADDITIONAL_PROPERTY = travelling('pupilAddress');
export const DEFAULT_STUDENT_COURSE_ADDITIONAL_PROPERTY = travelling('studentCourse');
export const DEFAULT_EXAM_PREPARATION_LEVEL_ADDITIONAL_PROPERTY = travelling('examPreparationLevel');
/**
 * The scores are held as text, so no score yet is an empty string and not 0.
 */
export const DEFAULT_CURRENT_SCORES_ON_THE_EXAM_ADDITIONAL_PROPERTY = travelling('currentScoresOnTheExam');
export const DEFAULT_DESIRED_SCORES_ON_THE_EXAM_ADDITIONAL_PROPERTY = travelling('desiredScoresOnTheExam');
export const DEFAULT_TYPE_OF_MATH_EXAM_ADDITIONAL_PROPERTY = travelling('typeOfMathExam');
export const DEFAULT_PHONE_COUNSELING_NEEDED_ADDITIONAL_PROPERTY = travelling('phoneCounselingNeeded');
/**
 * Like the purposes, an empty list in the app, not null.
 */
export const DEFAULT_ANSWERS_TO_QUESTIONS_IN_THE_CHAT_ADDITIONAL_PROPERTY = travelling('answersToQuestionsInTheChat');
export const DEFAULT_EDUCATIONAL_INSTITUTION_ADDITIONAL_PROPERTY = travelling('educationalInstitution');
/**
 * A new property needs a constant like these and also a line in the list below, which is written
 * out by hand and not derived from the object. The test beside this file compares that list with
 * what is really sent from the default object.
 */
export const DEFAULT_CLIENT_IS_TUTEE_ADDITIONAL_PROPERTY = travelling('clientIsTutee');

/** The two free texts about the subject are not among them. */
export const DEFAULT_ORDER_PARAMS_ADDITIONAL_PROPERTIES: readonly OrderParamsAdditionalProperty[] = [
  DEFAULT_PURPOSES_DATA_ADDITIONAL_PROPERTY,
  DEFAULT_PURPOSES_FREE_TEXT_ADDITIONAL_PROPERTY,
  DEFAULT_TRAVEL_DISTANCE_OF_THE_PUPIL_ADDITIONAL_PROPERTY,
  DEFAULT_DEADLINE_FOR_EXAM_ADDITIONAL_PROPERTY,
  DEFAULT_SHOW_TEACHERS_NEARBY_PUPIL_ADDITIONAL_PROPERTY,
  DEFAULT_COMMENTS_ADDITIONAL_PROPERTY,
  DEFAULT_APPOINT_TEACHER_TO_ORDER_WITHOUT_CLIENT_ADDITIONAL_PROPERTY,
  DEFAULT_DAYS_OF_WEEKS_AND_HOURS_ADDITIONAL_PROPERTY,
  DEFAULT_PUPIL_ADDRESS_ADDITIONAL_PROPERTY,
  DEFAULT_STUDENT_COURSE_ADDITIONAL_PROPERTY,
  DEFAULT_EXAM_PREPARATION_LEVEL_ADDITIONAL_PROPERTY,
  DEFAULT_CURRENT_SCORES_ON_THE_EXAM_ADDITIONAL_PROPERTY,
  DEFAULT_DESIRED_SCORES_ON_THE_EXAM_ADDITIONAL_PROPERTY,
  DEFAULT_TYPE_OF_MATH_EXAM_ADDITIONAL_PROPERTY,
  DEFAULT_PHONE_COUNSELING_NEEDED_ADDITIONAL_PROPERTY,
  DEFAULT_ANSWERS_TO_QUESTIONS_IN_THE_CHAT_ADDITIONAL_PROPERTY,
  DEFAULT_EDUCATIONAL_INSTITUTION_ADDITIONAL_PROPERTY,
  DEFAULT_CLIENT_IS_TUTEE_ADDITIONAL_PROPERTY,
];
