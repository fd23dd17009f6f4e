import type {
  AddressSuggestion,
  AreaData,
  CreatedOrder,
  DistrictData,
  InstitutionData,
  NamedItem,
  NumberOfTeachers,
  PriceRange,
  SearchSubjectData,
  TeacherFull,
  TeacherShort,
} from '../../../api';
import type { SetState } from '../../../app/store';
import { LessonsPerWeek, PlannedLessonNumber } from '../../../enums';
import {
  DEFAULT_ORDER_PARAMS,
  DEFAULT_ORDER_PARAMS_ADDITIONAL_PROPERTIES_OBJECT,
  type OrderParams,
  type OrderParamsAdditionalPropertiesObject,
} from '../../../orderParams/constants';
import { Step } from './steps';

/** The failure of a load or of a sending. */
type Failure = Error | null;

/** The order's way from the wizard to the teachers. */
type Lifecycle = {
  /** Grows with each new beginning: what was asked of the server before it no longer counts, and is asked anew. */
  startCount: number;
  /** Something has been answered since the start: whoever comes back is asked whether to go on. */
  changed: boolean;
  /** The questions are being asked. While it is false, nothing is loaded for them. */
  initialized: boolean;
  loadingCreateOrder: boolean;
  errorLoadingCreateOrder: Failure;
  /** There once the server has created the order. */
  createOrderResponse?: CreatedOrder;
  /** True until an attempt to publish has ended. */
  publishingOrder: boolean;
  errorPublishingOrder: Failure;
  orderPublished: boolean;
};

type Order = {
  orderParams: OrderParams;
  orderParamsAdditionalPropertiesObject: OrderParamsAdditionalPropertiesObject;
};

/** What steps with two fields say about each. */
type MessagesOfFields = {
  [Step.ContactName]: { contactName?: string; clientIsTutee?: string };
  [Step.AreaDistrict]: { area?: string; district?: string };
  [Step.ShowTeachersNearbyPupilAddress]: { showTeachersNearby?: string; pupilAddress?: string };
};

/** What is missing in a step. An empty text says nothing, as a missing one. */
export type StepsValidity = {
  [Name in Step]?: Name extends keyof MessagesOfFields ? MessagesOfFields[Name] : string;
};

/** A step can be asked only while its flag is set. */
export type StepsFilterFlags = {
  withSearchSubjectField: boolean;
  withPupilCategoryField: boolean;
  withEducationalInstitutionField: boolean;
  withStudentCourseField: boolean;
  withContactNameField: boolean;
  withSubjectDivision: boolean;
  withSubjectAddition: boolean;
  withDeadlineForExamField: boolean;
  withPlannedLessonNumber: boolean;
  withKnowledgeLevelField: boolean;
  withLessonPlace: boolean;
  withArea: boolean;
  withAreaDistrict: boolean;
  withShowTeachersNearbyPupilAddressField: boolean;
  withTravelDistanceOfThePupilField: boolean;
  withTeacherSexField: boolean;
  withDaysOfWeeksAndHoursField: boolean;
  withMinMaxPriceField: boolean;
  withPhoneField: boolean;
};

type Steps = {
  /** Worked out anew at each move forward. */
  steps: readonly Step[];
  stepIndex: number;
  stepsFilterFlags: StepsFilterFlags;
  stepsValidity: StepsValidity;
  /** Lessons online are offered to whom they didn't occur, once. */
  showRemoteLessonPlaceOffer: boolean;
  remoteLessonPlaceOfferShowed: boolean;
};

/** On them depends what there is to choose. */
export type SubjectAndPupil = Pick<OrderParams, 'subjectId' | 'pupilCategoryId'>;

/** What the steps offer. Flags that begin true hold the step's button until its list has come. */
type Lists = {
  searchSubjects: readonly SearchSubjectData[];
  searchSubjectsSearchTerm: string;
  /** The text of the last search, here and below: one begins only once the typing rests. */
  searchedSubjectsTerm: string;
  searchSubject: SearchSubjectData | null;
  loadingSearchSubjects: boolean;
  errorLoadingSearchSubjects: Failure;

  /** Whom the additions and divisions are for, or are being loaded for. */
  detailsOf?: SubjectAndPupil;

  additions: readonly NamedItem[];
  loadingAdditions: boolean;
  errorLoadingAdditions: Failure;

  divisions: readonly NamedItem[];
  loadingDivisions: boolean;
  errorLoadingDivisions: Failure;

  area?: AreaData;
  loadingCurrentArea: boolean;
  errorLoadingCurrentArea: Failure;

  districts: readonly DistrictData[];
  district?: DistrictData;
  districtSearchTerm: string;
  loadingDistricts: boolean;
  errorLoadingDistricts: Failure;

  educationalInstitutions: readonly InstitutionData[];
  educationalInstitutionSearchTerm: string;
  searchedInstitutionTerm: string;
  loadingEducationalInstitutions: boolean;
  errorLoadingEducationalInstitutions: Failure;

  pupilAddresses: readonly AddressSuggestion[];
  pupilAddressSearchTerm: string;
  searchedAddressTerm: string;
  loadingPupilAddresses: boolean;
  errorLoadingPupilAddresses: Failure;
};

/** How many teachers each answer of a step would leave. */
type TeacherCounts = {
  numberOfTeachersForLessonPlaces: readonly NumberOfTeachers[];
  loadingNumberOfTeachersForLessonPlaces: boolean;
  errorLoadingNumberOfTeachersForLessonPlaces: Failure;

  numberOfTeachersForSex: readonly NumberOfTeachers[];
  loadingNumberOfTeachersForSex: boolean;
  errorLoadingNumberOfTeachersForSex: Failure;

  priceRangesWithNumberOfTeachers: readonly PriceRange[];
  loadingPriceRangesWithNumberOfTeachers: boolean;
  errorLoadingPriceRangesWithNumberOfTeachers: Failure;

  customPriceRange: boolean;
};

/** The teachers who suit the answers so far, and the one whose card is open. */
type Catalogue = {
  teachersIds: number[];
  /** How many pages of cards have been loaded. */
  teachersIdsPageIndex: number;
  teachersIdsLoaded: boolean;
  catalogTeachersIsEmpty: boolean;
  catalogTeachers: TeacherShort[];
  loadingTeachersIds: boolean;
  errorLoadingTeachersIds: Failure;
  loadingTeachersIdsPage: boolean;
  errorLoadingTeachersIdsPage: Failure;

  /** The subjects of those who were chosen, by the teacher's id. */
  taughtSubjects: { readonly [teacherId in number]?: readonly number[] };

  teacher: TeacherFull | null;
  loadingTeacher: boolean;
  errorLoadingTeacher: Failure;
};

export type CreateOrderState = Lifecycle & Order & Steps & Lists & TeacherCounts & Catalogue;

export type GetCreateOrderState = () => CreateOrderState;
export type SetCreateOrderState = SetState<CreateOrderState>;

const lifecycle: Lifecycle = {
  startCount: 0,
  changed: false,
  initialized: false,
  loadingCreateOrder: false,
  errorLoadingCreateOrder: null,
  createOrderResponse: undefined,
  publishingOrder: true,
  errorPublishingOrder: null,
  orderPublished: false,
};

const order: Order = {
  orderParams: {
    ...DEFAULT_ORDER_PARAMS,
    plannedLessonNumber: PlannedLessonNumber.NOT_SET,
    lessonsPerWeek: LessonsPerWeek.ANY,
  },
  orderParamsAdditionalPropertiesObject: DEFAULT_ORDER_PARAMS_ADDITIONAL_PROPERTIES_OBJECT,
};

const steps: Steps = {
  steps: [
    Step.SearchSubject,
    Step.PupilCategory,
    Step.ContactName,
    Step.SubjectDivisions,
    Step.PlannedLessonNumber,
    Step.LessonPlace,
    Step.Area,
    Step.TeacherSex,
    Step.DaysOfWeeksAndHours,
    Step.MinMaxPrice,
    Step.Phone,
  ],
  stepIndex: 0,
  stepsFilterFlags: {
    withSearchSubjectField: true,
    withPupilCategoryField: true,
    withEducationalInstitutionField: true,
    withStudentCourseField: true,
    withContactNameField: true,
    withSubjectDivision: true,
    withSubjectAddition: true,
    withDeadlineForExamField: true,
    withPlannedLessonNumber: true,
    withKnowledgeLevelField: true,
    withLessonPlace: true,
    withArea: true,
    withAreaDistrict: true,
    withShowTeachersNearbyPupilAddressField: true,
    withTravelDistanceOfThePupilField: true,
    withTeacherSexField: true,
    withDaysOfWeeksAndHoursField: true,
    withMinMaxPriceField: true,
    withPhoneField: true,
  },
  stepsValidity: {},
  showRemoteLessonPlaceOffer: false,
  remoteLessonPlaceOfferShowed: false,
};

const lists: Lists = {
  searchSubjects: [],
  searchSubjectsSearchTerm: '',
  searchedSubjectsTerm: '',
  searchSubject: null,
  loadingSearchSubjects: true,
  errorLoadingSearchSubjects: null,

  detailsOf: undefined,

  additions: [],
  loadingAdditions: true,
  errorLoadingAdditions: null,

  divisions: [],
  loadingDivisions: true,
  errorLoadingDivisions: null,

  area: undefined,
  loadingCurrentArea: false,
  errorLoadingCurrentArea: null,

  districts: [],
  district: undefined,
  districtSearchTerm: '',
  loadingDistricts: false,
  errorLoadingDistricts: null,

  educationalInstitutions: [],
  educationalInstitutionSearchTerm: '',
  searchedInstitutionTerm: '',
  loadingEducationalInstitutions: true,
  errorLoadingEducationalInstitutions: null,

  pupilAddresses: [],
  pupilAddressSearchTerm: 'ул.',
  searchedAddressTerm: 'ул.',
  loadingPupilAddresses: true,
  errorLoadingPupilAddresses: null,
};

const teacherCounts: TeacherCounts = {
  numberOfTeachersForLessonPlaces: [],
  loadingNumberOfTeachersForLessonPlaces: true,
  errorLoadingNumberOfTeachersForLessonPlaces: null,

  numberOfTeachersForSex: [],
  loadingNumberOfTeachersForSex: true,
  errorLoadingNumberOfTeachersForSex: null,

  priceRangesWithNumberOfTeachers: [],
  loadingPriceRangesWithNumberOfTeachers: true,
  errorLoadingPriceRangesWithNumberOfTeachers: null,

  customPriceRange: false,
};

const catalogue: Catalogue = {
  teachersIds: [],
  teachersIdsPageIndex: 0,
  teachersIdsLoaded: false,
  catalogTeachersIsEmpty: false,
  catalogTeachers: [],
  loadingTeachersIds: false,
  errorLoadingTeachersIds: null,
  loadingTeachersIdsPage: false,
  errorLoadingTeachersIdsPage: null,

  taughtSubjects: {},

  teacher: null,
  loadingTeacher: true,
  errorLoadingTeacher: null,
};

export const CREATE_ORDER_STATE: CreateOrderState = {
  ...lifecycle,
  ...order,
  ...steps,
  ...lists,
  ...teacherCounts,
  ...catalogue,
};

/** The wizard as it begins anew. */
export const getStateAnew = ({ startCount }: Pick<CreateOrderState, 'startCount'>): CreateOrderState => ({
  ...CREATE_ORDER_STATE,
  startCount: startCount + 1,
});
