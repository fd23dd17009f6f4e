import type {
  DocumentVerificationStatus,
  LessonPlace,
  OrderStatusCode,
  PlannedLessonNumber,
  TeacherRequestStatus,
  TeacherStatus,
} from '../../enums';
import type { AreaData, DistrictData, NamedItem } from './reference';
import type { TeacherEducation, TeacherFull } from './teacherSearch';

export { TeacherRequestStatus } from '../../enums';

/** The teacher's relation to an order. */
export type OrderForTeacherRelation = {
  /** The teacher matches the client's wishes. */
  isSuitable: boolean;
  preferredByClient: boolean;
  /** The teacher pays a commission on each lesson in place of the order's coefficient. */
  paymentPerLesson: boolean;
  /** The teacher may take the order at once, without a request. */
  enableAutoAssign: boolean;
};

/** An order as a teacher sees it. */
export type OrderForTeacher = {
  id: number;
  orderDate: string;
  subject: NamedItem | null;
  subjectAdditions: NamedItem[];
  subjectDivisions: NamedItem[];
  minPrice: number | null;
  maxPrice: number | null;
  /** Minutes. */
  lessonDuration: number;
  lessonPlace: LessonPlace;
  area: AreaData | null;
  homeMetro: DistrictData | null;
  /** Hours from the teacher's own region; 0 or null for none. */
  areaDifference: number | null;
  plannedLessonNumber: PlannedLessonNumber;
  purpose: string | null;
  information: string | null;
  /** Counted in lessons; may have a fraction. */
  orderCoef: number;
  /** Missing where the teacher has nothing to do with the order yet. */
  forTeacher?: OrderForTeacherRelation;
};

/** An order in the feed of new orders. */
export type NewOrderForTeacher = OrderForTeacher;

/** An order given to the teacher. */
export type MyOrderForTeacher = OrderForTeacher & {
  statusObject: { id: OrderStatusCode; name: string };
  amountToPay: number;
  contactName: string;
  pupilName: string;
  client: {
    orderPhoneNumber: string;
    /** When empty, the account's address counts. */
    orderEmail: string;
    userAccount?: { email: string };
  };
};

/** A teacher's response to an order. */
export type TeacherRequest = {
  id: number;
  order: OrderForTeacher;
  status: TeacherRequestStatus;
  comments: string;
  clientViewedDate: string | null;
  coefOriginal: number;
};

export type NewTeacherRequest = {
  order: { id: number };
  comments: string;
  /** Only when the teacher lowered the coefficient. */
  coef?: number;
};

export type TeacherRequestsQuery = {
  span: number;
  /** A sum of `TeacherRequestStatus` values; 0 for all. */
  status: number;
  sequenceLength: number;
  offset: number;
};

export type SearchingSubject = {
  subjectId: number;
  subject: NamedItem;
  divisionIds: number[];
  additionIds: number[];
  categoryIds: number[];
  knowledgeLevelIds: number[];
  divisions: NamedItem[];
  additions: NamedItem[];
  categories: NamedItem[];
};

export type SearchingDistrict = {
  districtId: number;
  /** Also show orders from the nearest districts. */
  includeNeighbourhood: boolean;
};

/** The teacher's filter of new orders as the server keeps it. */
export type RemoteOrdersFilter = {
  searchingSubjects: SearchingSubject[];
  districts: SearchingDistrict[];
  areaId: number;
  filterEnabled: boolean;
  lessonPlace: LessonPlace;
  minPrice: number | null;
  maxPrice: number | null;
  searchRemoteFromAllAreas: boolean;
  /** Hide orders whose wishes on the teacher's sex, age and status the teacher does not meet. */
  sexAgeEtcFilterIsEnabled: boolean;
  subscribeForMatches: boolean | null;
};

/** The client's contact, given to a teacher who took an order at once. */
export type AppointedOrderContact = {
  firstName: string;
  lastName: string;
  userAccount?: { phoneNumber: string };
};

export enum ReportFieldDataType {
  String = 'String',
  Date = 'Date',
  Time = 'Time',
  Integer = 'Integer',
  Float = 'Float',
  Money = 'Money',
}

export enum ReportFieldType {
  TextInput = 'TextInput',
  TextArea = 'TextArea',
  RadioButtonList = 'RadioButtonList',
  RadioButton = 'RadioButton',
}

export enum ReportFieldValidatorType {
  MinValue = 'MinValue',
  MaxValue = 'MaxValue',
  Required = 'Required',
}

export type ReportFieldValidator = {
  type: ReportFieldValidatorType;
  /** Dates as "DD.MM.YYYY HH:mm:ss", times as "HH:mm:ss". */
  valueToCompare: string | number | null;
  validationErrorTemplate: string;
};

export type ReportField = {
  id: number;
  label: string;
  dataType: ReportFieldDataType;
  type: ReportFieldType;
  value: string | number | null;
  validators: ReportFieldValidator[];
};

/** A form of report on a taken order. */
export type ReportOption = { id: number; name: string; reportFields: ReportField[] };

export type ReportHistoryItem = {
  /** "DD.MM.YYYY HH:mm" */
  date: string;
  author: string;
  text: string;
};

export type ReportSendResult = {
  message: string;
  /** Its presence marks a refusal. */
  errorMessage?: string;
  showNextReport: boolean;
  askForAppReview: boolean;
};

/** The teacher's own profile. */
export type MyInfo = Omit<TeacherFull, 'educations'> & {
  status: TeacherStatus;
  personVerificationState: DocumentVerificationStatus;
  statusVerificationState: DocumentVerificationStatus;
  educations: (TeacherEducation & { verificationState: DocumentVerificationStatus })[];
};
