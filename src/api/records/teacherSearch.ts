import type { AwayConditions, Sex } from '../../enums';
import type { FilterParams } from './orderParams';
import type { NamedItem } from './reference';

export type TeachingSubject = {
  id: number;
  subject: NamedItem;
  /** Whole roubles at the teacher's, at the pupil's and online; 0 where he doesn't teach. */
  price: number;
  priceExternal: number;
  priceRemote: number;
  divisions: NamedItem[];
  additions: NamedItem[];
  categories: NamedItem[];
  /** The categories in words. */
  categoriesString: string;
  knowledgeLevels: NamedItem[];
  /** The teacher's remarks as shown, and as plain text. */
  comments: string;
  pureComments: string;
};

export type TeacherEducation = {
  id: number;
  institution: (NamedItem & { shortName?: string }) | null;
  institutionDivision: NamedItem | null;
  speciality: string | null;
  graduationYear: number;
  isVerified: boolean;
};

/** A teacher as the catalogue shows him. */
export type TeacherShort = {
  id: number;
  firstName: string;
  patrName: string;
  statusName: string;
  age: number;
  /** Years. */
  experience: number;
  starRating: number;
  reviewCount: number;
  isVerified: boolean;
  area: NamedItem;
  photoPath: string;
  photoPathLarge: string;
  photoPathSquare: string;
  photoPathSquareLarge: string;
  presentationVimeoLink: string;
  /** Minutes of the lesson that the prices refer to. */
  lessonDuration: number;
  isHomeLessons: boolean;
  isExternalLessons: boolean;
  isRemoteLessons: boolean;
  sex: Sex;
  lastVisited: string;
  lastClientReview: { grade: number; review: string } | null;
  educations: TeacherEducation[];
  teachingSubjects: TeachingSubject[];
};

/** A teacher's relation to an order of the client. */
export type OrderRelation = {
  /** Contacts were exchanged for this order. */
  isAppointed: boolean;
  isPreviouslyAppointed: boolean;
  /** The teacher responded. */
  isRequested: boolean;
  /** The client chose the teacher and waits for his answer. */
  isPreferred: boolean;
  /** The client may exchange contacts with him now. */
  isAppointable: boolean;
  isUnsuitable: boolean;
  /** The client removed the teacher from the order. */
  isUnsuitableForClient: boolean;
  /** The teacher declined. */
  isUnsuitableForTeacher: boolean;
  teacherRequestId: number | null;
  /** When this relation last changed. */
  relevanceDate: string;
  /** When the client saw the response. */
  requestViewedDate: string | null;
};

/** What a teacher's record also carries when the call names an order. */
export type OrderRelatedData = {
  orderData: OrderRelation;
  /** The teacher can be appointed now. */
  isAvailable: boolean;
  /** Only once contacts are exchanged. */
  cellPhone: string | null;
};

export type CatalogueTeacher = TeacherShort & Partial<OrderRelatedData>;

export type OrderRelatedTeacher = TeacherShort & OrderRelatedData & { lastName: string; fullName: string };

export type ClientReviewData = {
  id: number;
  /** "DD.MM.YYYY", as the date of the response. */
  date: string;
  clientName: string;
  /** From 1 to 5; an average may have a fraction. */
  grade: number;
  review: string;
  response: string;
  responseDate: string;
  /** Published, or still under moderation. */
  isConfirmed: boolean;
  orderId: number;
  fewLessons: boolean;
  canEditResponse: boolean;
};

export type FullAddress = {
  city: string | null;
  street: string | null;
  /** The house. */
  number: string | null;
  building: string | null;
  block: string | null;
};

export type StationInRange = {
  id: number;
  name: string;
  /** Minutes. */
  walkTime: number | null;
  transportTime: number | null;
  station: { metroLineColor: string };
};

export type TeachingPlace = {
  id: number;
  /** Lessons are held at this address. */
  isLessonsConducted: boolean;
  /** The teacher travels out from here. */
  isDeparting: boolean;
  addressString: string;
  fullAddress: FullAddress;
  /** Nearby stations or, for travelling, the districts served. */
  stationsInRange: StationInRange[];
  awayConditions: AwayConditions;
  /** Minutes on the way. */
  awayConditionsTime: number | null;
  districtName: string;
  metro: { id: number } | null;
};

export type Certificate = { id: number; name: string; imageUrl: string };

/** A teacher's whole profile. */
export type TeacherFull = TeacherShort &
  Partial<OrderRelatedData> & {
    lastName: string;
    /** Rich text whose tags are written with square brackets. */
    information: string;
    presentationVideoYoutubeId: string;
    user: { phoneNumber: string };
    certificates: Certificate[];
    teachingPlaces: TeachingPlace[];
    clientReviews: ClientReviewData[];
  };

export type NamedFilter = { filter: FilterParams; name: string };

export type NumberOfTeachers = { name: string; resultsNum: number };

export type PriceRange = {
  priceFrom: number;
  /** Null for an open end. */
  priceTo: number | null;
  resultsNum: number;
};

export type OrderAndTeacher = { orderId: number; teacherId: number };
