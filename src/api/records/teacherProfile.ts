import type { AwayConditions, RussianLevel, TeacherStatus } from '../../enums';
import type { AreaData, DistrictData, InstitutionData, NamedItem, SubjectData } from './reference';
import type { Certificate, FullAddress, TeachingSubject } from './teacherSearch';

export enum VerifyingDocumentType {
  Person = 1,
  Status = 2,
  /** The diploma of the education that `educationId` names. */
  Education = 3,
}

export enum TeacherProfileStatusAlertLevel {
  UNKNOWN = 0,
  OK = 1,
  PENDING = 2,
  WARNING = 3,
  CRITICAL = 4,
}

/** How far the moderation of the profile's changes has come. */
export enum EntityChangesState {
  NotSet = 0,
  New = 1,
  Moderated = 2,
  Obsolete = 3,
  Invalid = 4,
  PartiallyProcessed = 5,
  FullyProcessed = 6,
}

/** An item with an `action` leads somewhere. */
export type ProfileStatusItem = {
  name: string;
  message: string;
  status: TeacherProfileStatusAlertLevel;
  action?: string;
  actionParams?: string;
  recipientId?: string;
};

export type ProfileStatus = {
  profileState?: ProfileStatusItem | null;
  verificationState?: ProfileStatusItem | null;
  payoutCardState?: ProfileStatusItem | null;
  emailState?: ProfileStatusItem | null;
  ordersState?: ProfileStatusItem | null;
  /** The teacher has not yet completed the questionnaire and confirmed who he is. */
  notConfirmed: boolean;
};

/** Entries that the server has not stored yet have a negative `id`, here and in the other lists of the profile. */
export type EditableTeachingSubject = Omit<TeachingSubject, 'subject'> & { subject: SubjectData };

export type EditableEducation = {
  id: number;
  /** Chosen from the list; else the names below hold what was typed. */
  institution: InstitutionData | null;
  institutionName: string | null;
  institutionDivision: NamedItem | null;
  divisionName: string | null;
  localityName: string | null;
  speciality: string;
  graduationYear: number;
  comments: string;
  isVerified: boolean;
  facultyName?: null;
  faculty?: null;
  college?: null;
  collegeName?: null;
};

export type EditableStationInRange = {
  id: number;
  name: string;
  station: DistrictData;
  walkTime: number | null;
  transportTime: number | null;
};

export type EditableTeachingPlace = {
  id: number;
  isLessonsConducted: boolean;
  isDeparting: boolean;
  fullAddress: FullAddress & { unparsed: null };
  latitude: number;
  longitude: number;
  metro: DistrictData | null;
  stationsInRange: EditableStationInRange[];
  awayConditions: AwayConditions;
  awayConditionsTime: number | null;
  transportTime: null;
  comments: string;
  pureComments: string;
  addressString: string;
};

/** The teacher's profile in the form in which it is edited and sent back whole. */
export type EditableTeacher = {
  firstName: string;
  patrName: string;
  lastName: string;
  birthDate: string;
  teachingStartDate: string;
  /** Years, computed by the server. */
  experience: number;
  photoPathSquareLarge: string;
  /** Rich text whose tags are written with square brackets. */
  information: string;
  /** Minutes; every price is for a lesson of this length. */
  lessonDuration: number;
  isHomeLessons: boolean;
  isExternalLessons: boolean;
  isRemoteLessons: boolean;
  showOnMap: boolean;
  area?: AreaData;
  teacherStatus?: { id: TeacherStatus; name: string };
  /** Where a school or college teacher works. */
  statusInstitution?: InstitutionData | null;
  /** When a student or postgraduate finishes. */
  statusRelevantDate: string | null;
  russianLevel: RussianLevel;
  /** The status is shown in the public profile. */
  isStatusDisplay: boolean;
  homeCountry?: NamedItem | null;
  locality?: NamedItem | null;
  teachingSubjects: EditableTeachingSubject[];
  educations: EditableEducation[];
  teachingPlaces: EditableTeachingPlace[];
  certificates: Certificate[];
};

export type TeacherValidationGroup = { valid: boolean; messages: string[] };

export type TeacherValidationResult = {
  valid: boolean;
  /** By section: `photo`, `teachingSubjects`, `educations`, `teachingPlaces`. */
  groups: { [Section in string]?: TeacherValidationGroup };
};

export type TeacherChangesVerdict = { validationResult: TeacherValidationResult; changesState: EntityChangesState };

export type TeacherEditInfo = TeacherChangesVerdict & {
  teacher: EditableTeacher;
  minLessonPrice: number;
  minRemoteLessonPrice: number;
};

/** A part of the full picture, in its pixels. */
export type CropParams = {
  x: number;
  y: number;
  width: number;
  height: number;
  rotate: number;
  originalWidth: number;
  originalHeight: number;
};

export type TeacherRatingComponent = {
  name: string;
  /** HTML, as the other descriptions. */
  description: string;
  /** 0 low, 1 middling, 2 good. */
  status: number;
  value: number;
};

/** The total is the sum of the components' values times the coefficients. */
export type TeacherRatingData = {
  totalRating: number;
  topValue: number;
  goodValue: number;
  mediumValue: number;
  components: TeacherRatingComponent[];
  coef: number;
  coefDescription: string;
  /** Null when it does not apply. */
  reportsCoef: number | null;
  reportsCoefDescription: string;
};

export type ReviewResponse = { reviewId: number; text: string };

export type TaughtSubject = { id: number; subject: NamedItem };
