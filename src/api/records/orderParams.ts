import type {
  DayOfWeek,
  DeadlineForExam,
  ExamPreparationLevel,
  KnowledgeLevelId,
  LessonPlace,
  LessonsPerWeek,
  PlannedLessonNumber,
  PupilCategoryId,
  Sex,
  SortingField,
  StudentCourse,
  TeacherStatus,
  TypeOfMathExam,
  YesNo,
} from '../../enums';
import type { AddressSuggestion, InstitutionData } from './reference';

/** What the lessons are for. Two purposes are the same when their keys are. */
export type PurposeData = Readonly<{ name: string; id: number; key: string }>;

export type WeekdayHours = Readonly<{
  name: string;
  value: DayOfWeek;
  /** Whole hours from 0 to 23, in no order: 9 stands for the time from 9:00 to 10:00. */
  hours: readonly number[];
}>;

/** A day may be missing or null: it has no hours then. */
export type DaysOfWeeksAndHours = { readonly [Day in DayOfWeek]?: WeekdayHours | null };

export type ChatQuestion = Readonly<{ text: string; title: string }>;

export type ChatQuestionAnswer = Readonly<{ question: ChatQuestion; text: string }>;

/** The additional properties of an order with the types that the app works with. */
export type AdditionalPropertyValues = Readonly<{
  subjectDivisionFreeText: string;
  subjectAdditionFreeText: string;
  purposesData: readonly PurposeData[];
  purposesFreeText: string;
  travelDistanceOfThePupil: string;
  deadlineForExam: DeadlineForExam;
  showTeachersNearbyPupil: YesNo;
  comments: string;
  appointTeacherToOrderWithoutClient: YesNo;
  daysOfWeeksAndHours: DaysOfWeeksAndHours;
  pupilAddress: AddressSuggestion | null;
  studentCourse: StudentCourse;
  examPreparationLevel: ExamPreparationLevel;
  currentScoresOnTheExam: string;
  desiredScoresOnTheExam: string;
  typeOfMathExam: TypeOfMathExam;
  phoneCounselingNeeded: YesNo;
  answersToQuestionsInTheChat: readonly ChatQuestionAnswer[];
  educationalInstitution: string | InstitutionData | null;
  clientIsTutee: YesNo;
}>;

/**
 * One additional property as the server sends and takes it: texts and enumerated values (as decimal text) travel in
 * `value`, lists and records in `jsonValue`.
 */
export type OrderParamsAdditionalProperty = Readonly<{
  /** 0 until the server has stored the property. */
  id: number;
  /** One of `OrderParamsAdditionalPropertiesNames`, or a name that this version does not know. */
  name: string;
  value: string | null;
  jsonValue: unknown;
  ordinal: number;
  propertyGroup: number;
}>;

export type AdditionalPropertyEntry<Name extends keyof AdditionalPropertyValues> = Readonly<{
  id: number;
  name: Name;
  value: AdditionalPropertyValues[Name];
  ordinal: number;
  propertyGroup: number;
}>;

/** The additional properties as the app works with them, by name. */
export type OrderParamsAdditionalPropertiesObject = {
  readonly [Name in keyof AdditionalPropertyValues]: AdditionalPropertyEntry<Name>;
};

/** A client's order. Its lists are shared with the defaults: replace them, never change them in place. */
export type OrderParams = {
  areaId: number | null;
  subjectId: number | null;
  topicId: null;
  lessonPlace: LessonPlace;
  districtId: number | null;
  /** The prices are whole roubles for a lesson of `lessonDuration` minutes. */
  minPrice: number | null;
  maxPrice: number | null;
  pupilCategoryId: PupilCategoryId;
  /** The purposes and the subject's details in words, written when the order is sent. */
  purpose: string;
  subjectAdditionIds: readonly number[];
  subjectDivisionIds: readonly number[];
  knowledgeLevel: KnowledgeLevelId;
  lessonsPerWeek: LessonsPerWeek;
  plannedLessonNumber: PlannedLessonNumber;
  teacherSex: Sex;
  minAge: number | null;
  maxAge: number | null;
  teacherStatusIds: readonly TeacherStatus[];
  minExperience: number | null;
  maxExperience: number | null;
  /** The teachers that the client prefers. */
  teacherIds: readonly number[];
  /** The client's wishes in words, written when the order is sent. */
  information: string;
  contactName: string;
  /** The contact name while the client is the pupil himself, else empty. */
  studentName: string;
  phone: string;
  /** Where the order was made: 17 Android, 18 iOS, 23 the web. */
  orderSource: number;
  /** The proof of a confirmed phone number. */
  phoneVerificationHash: string | null;
  testGroup: null;
  lessonDuration: number;
  additionalProperties: readonly OrderParamsAdditionalProperty[];
};

/** A stored order. Fields of the server's record that are not named here travel back with an edit. */
export type ExistingOrderParams = OrderParams & { id: number };

type FieldThatMayBeEmpty =
  | 'lessonPlace'
  | 'subjectAdditionIds'
  | 'subjectDivisionIds'
  | 'lessonsPerWeek'
  | 'plannedLessonNumber'
  | 'teacherStatusIds';

/** A stored order as it comes from the server, which may leave a field out. */
export type RemoteExistingOrderParams = Partial<Omit<OrderParams, FieldThatMayBeEmpty>> & {
  [Field in FieldThatMayBeEmpty]?: OrderParams[Field] | null;
} & { id: number };

/** What the teacher catalogue is searched by. */
export type FilterParams = {
  subjectId: number | null;
  lessonPlace: LessonPlace;
  /** The prices are whole roubles for a lesson of `lessonDuration` minutes. */
  minPricePerHour: number | null;
  maxPricePerHour: number | null;
  pupilCategoryId: PupilCategoryId;
  minAge: number | null;
  maxAge: number | null;
  teacherStatusIds: readonly TeacherStatus[];
  minExperience: number | null;
  maxExperience: number | null;
  areaId: number | null;
  closestDistrictIds: readonly number[];
  closestStationId?: number;
  sex: Sex;
  additionIds: readonly number[];
  divisionIds: readonly number[];
  lessonDuration: number;
  sortingFields: readonly SortingField[];
  searchRemoteFromOtherAreas: boolean;
  remoteAreaRatingCoef: number;
};
