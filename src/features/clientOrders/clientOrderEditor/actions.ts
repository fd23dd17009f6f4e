import type {
  AdditionalPropertyValues,
  AddressSuggestion,
  AreaData,
  DistrictData,
  InstitutionData,
  NamedItem,
  OrderParams,
  PurposeData,
  RemoteExistingOrderParams,
} from '../../../api';
import type { DayOfWeek, LessonPlace, Sex, TeacherStatus, YesNo } from '../../../enums';
import type { FieldName } from './fields';

export enum UseClientOrderEditorReducerActionType {
  LOADING_EDITABLE_ORDER_PARAMS_START = 'LOADING_EDITABLE_ORDER_PARAMS_START',
  LOADING_EDITABLE_ORDER_PARAMS_ERROR = 'LOADING_EDITABLE_ORDER_PARAMS_ERROR',
  LOADING_EDITABLE_ORDER_PARAMS_SUCCESS = 'LOADING_EDITABLE_ORDER_PARAMS_SUCCESS',
  RENEW_EDITABLE_ORDER_PARAMS = 'RENEW_EDITABLE_ORDER_PARAMS',
  LOADING_EDIT_ORDER_START = 'LOADING_EDIT_ORDER_START',
  LOADING_EDIT_ORDER_ERROR = 'LOADING_EDIT_ORDER_ERROR',
  LOADING_EDIT_ORDER_SUCCESS = 'LOADING_EDIT_ORDER_SUCCESS',
  LOADING_ADDITIONS_START = 'LOADING_ADDITIONS_START',
  LOADING_ADDITIONS_ERROR = 'LOADING_ADDITIONS_ERROR',
  LOADING_ADDITIONS_SUCCESS = 'LOADING_ADDITIONS_SUCCESS',
  LOADING_DIVISIONS_START = 'LOADING_DIVISIONS_START',
  LOADING_DIVISIONS_ERROR = 'LOADING_DIVISIONS_ERROR',
  LOADING_DIVISIONS_SUCCESS = 'LOADING_DIVISIONS_SUCCESS',
  LOADING_AREAS_START = 'LOADING_AREAS_START',
  LOADING_AREAS_ERROR = 'LOADING_AREAS_ERROR',
  LOADING_AREAS_SUCCESS = 'LOADING_AREAS_SUCCESS',
  LOADING_CURRENT_AREA_START = 'LOADING_CURRENT_AREA_START',
  LOADING_CURRENT_AREA_ERROR = 'LOADING_CURRENT_AREA_ERROR',
  LOADING_CURRENT_AREA_SUCCESS = 'LOADING_CURRENT_AREA_SUCCESS',
  LOADING_DISTRICTS_START = 'LOADING_DISTRICTS_START',
  LOADING_DISTRICTS_ERROR = 'LOADING_DISTRICTS_ERROR',
  LOADING_DISTRICTS_SUCCESS = 'LOADING_DISTRICTS_SUCCESS',
  LOADING_ADDRESSES_START = 'LOADING_ADDRESSES_START',
  LOADING_ADDRESSES_ERROR = 'LOADING_ADDRESSES_ERROR',
  LOADING_ADDRESSES_SUCCESS = 'LOADING_ADDRESSES_SUCCESS',
  LOADING_EDUCATIONAL_INSTITUTIONS_START = 'LOADING_EDUCATIONAL_INSTITUTIONS_START',
  LOADING_EDUCATIONAL_INSTITUTIONS_ERROR = 'LOADING_EDUCATIONAL_INSTITUTIONS_ERROR',
  LOADING_EDUCATIONAL_INSTITUTIONS_SUCCESS = 'LOADING_EDUCATIONAL_INSTITUTIONS_SUCCESS',

  SET_ADDRESS_SEARCH_TERM = 'SET_ADDRESS_SEARCH_TERM',
  SET_DISTRICT_SEARCH_TERM = 'SET_DISTRICT_SEARCH_TERM',
  SET_AREA_SEARCH_TERM = 'SET_AREA_SEARCH_TERM',
  SET_EDUCATIONAL_INSTITUTION_SEARCH_TERM = 'SET_EDUCATION_INSTITUTION_SEARCH_TERM',

  SET_APPOINT_TEACHER_TO_ORDER_WITHOUT_CLIENT = 'SET_APPOINT_TEACHER_TO_ORDER_WITHOUT_CLIENT',
  SET_SUBJECT_ADDITION_FREE_TEXT = 'SET_SUBJECT_ADDITION_FREE_TEXT',
  SET_PURPOSES_FREE_TEXT = 'SET_PURPOSES_FREE_TEXT',
  SET_COMMENTS = 'SET_COMMENTS',
  SET_DEADLINE_FOR_EXAM = 'SET_DEADLINE_FOR_EXAM',
  SET_EXAM_PREPARATION_LEVEL = 'SET_EXAM_PREPARATION_LEVEL',
  SET_STUDENT_COURSE = 'SET_STUDENT_COURSE',
  SET_TRAVEL_DISTANCE_OF_THE_PUPIL = 'SET_TRAVEL_DISTANCE_OF_THE_PUPIL',
  SET_DESIRED_SCORES_ON_THE_EXAM = 'SET_DESIRED_SCORES_ON_THE_EXAM',
  SET_CURRENT_SCORES_ON_THE_EXAM = 'SET_CURRENT_SCORES_ON_THE_EXAM',
  SET_TYPE_OF_MATH_EXAM = 'SET_TYPE_OF_MATH_EXAM',
  SET_LESSONS_PER_WEEK = 'SET_LESSONS_PER_WEEK',
  SET_TEACHER_SEX = 'SET_TEACHER_SEX',
  SET_KNOWLEDGE_LEVEL = 'SET_KNOWLEDGE_LEVEL',
  SET_MIN_MAX_PRICE = 'SET_MIN_MAX_PRICE',

  SET_AREA = 'SET_AREA',
  SET_DISTRICT = 'SET_DISTRICT',
  SET_LESSON_PLACE = 'SET_LESSON_PLACE',
  SET_PUPIL_CATEGORY_ID = 'SET_PUPIL_CATEGORY_ID',
  SET_SUBJECT_ADDITION_ID = 'SET_SUBJECT_ADDITION_ID',
  SET_PURPOSE_DATA = 'SET_PURPOSE_DATA',
  SET_SHOW_TEACHERS_NEARBY_PUPIL = 'SET_SHOW_TEACHERS_NEARBY_PUPIL',
  SET_MIN_MAX_AGE = 'SET_MIN_MAX_AGE',
  SET_TEACHER_STATUS_ID = 'SET_TEACHER_STATUS_ID',
  SET_EDUCATIONAL_INSTITUTION = 'SET_EDUCATIONAL_INSTITUTION',
  SET_PUPIL_ADDRESS = 'SET_PUPIL_ADDRESS',
  SET_DAYS_OF_WEEKS_AND_HOURS = 'SET_DAYS_OF_WEEKS_AND_HOURS',
  RESET_DAYS_OF_WEEKS_AND_HOURS = 'RESET_DAYS_OF_WEEKS_AND_HOURS',

  SET_INITIAL_FIELD = 'SET_INITIAL_FIELD',
  CALCULATE_FIELDS_ROADMAP = 'CALCULATE_FIELDS_ROADMAP',
  NEXT_FIELD = 'NEXT_FIELD',
  PREV_FIELD = 'PREV_FIELD',
  RESET = 'RESET',
}

/** What each load brings. */
type Loaded = {
  LOADING_EDITABLE_ORDER_PARAMS: { editableOrderParams: RemoteExistingOrderParams; initialField: FieldName };
  LOADING_EDIT_ORDER: { editableOrderParams: RemoteExistingOrderParams };
  LOADING_ADDITIONS: { additions: readonly NamedItem[] };
  LOADING_DIVISIONS: { divisions: readonly NamedItem[] };
  LOADING_AREAS: { areas: readonly AreaData[] };
  LOADING_CURRENT_AREA: undefined;
  LOADING_DISTRICTS: { districts: DistrictData[] };
  LOADING_ADDRESSES: { addresses: readonly AddressSuggestion[] };
  LOADING_EDUCATIONAL_INSTITUTIONS: { educationalInstitutions: readonly InstitutionData[] };
};

export type LoadActionPrefix = keyof Loaded;

type SearchTerm = { searchTerm: string };
type Property<Name extends keyof AdditionalPropertyValues> = Pick<AdditionalPropertyValues, Name>;

/** Presses in the week's table: of one day or several, on one hour or several. */
export type HoursPress = {
  dayValue?: DayOfWeek;
  daysValues?: readonly DayOfWeek[];
  dayHour?: number;
  dayHours?: readonly number[];
  keepDayHourIfPresent?: boolean;
};

export type EditorPayloads = { [Prefix in LoadActionPrefix as `${Prefix}_START`]: undefined } & {
  [Prefix in LoadActionPrefix as `${Prefix}_ERROR`]: { error: Error };
} & { [Prefix in LoadActionPrefix as `${Prefix}_SUCCESS`]: Loaded[Prefix] } & {
  RENEW_EDITABLE_ORDER_PARAMS: { editableOrderParams: RemoteExistingOrderParams };

  SET_ADDRESS_SEARCH_TERM: SearchTerm;
  SET_DISTRICT_SEARCH_TERM: SearchTerm;
  SET_AREA_SEARCH_TERM: SearchTerm;
  SET_EDUCATION_INSTITUTION_SEARCH_TERM: SearchTerm;

  SET_APPOINT_TEACHER_TO_ORDER_WITHOUT_CLIENT: Property<'appointTeacherToOrderWithoutClient'>;
  SET_SUBJECT_ADDITION_FREE_TEXT: Property<'subjectAdditionFreeText'>;
  SET_PURPOSES_FREE_TEXT: Property<'purposesFreeText'>;
  SET_COMMENTS: Property<'comments'>;
  SET_DEADLINE_FOR_EXAM: Property<'deadlineForExam'>;
  SET_EXAM_PREPARATION_LEVEL: Property<'examPreparationLevel'>;
  SET_STUDENT_COURSE: Property<'studentCourse'>;
  SET_TRAVEL_DISTANCE_OF_THE_PUPIL: Property<'travelDistanceOfThePupil'>;
  SET_DESIRED_SCORES_ON_THE_EXAM: Property<'desiredScoresOnTheExam'>;
  SET_CURRENT_SCORES_ON_THE_EXAM: Property<'currentScoresOnTheExam'>;
  SET_TYPE_OF_MATH_EXAM: Property<'typeOfMathExam'>;
  SET_LESSONS_PER_WEEK: Pick<OrderParams, 'lessonsPerWeek'>;
  SET_TEACHER_SEX: { sex: Sex };
  SET_KNOWLEDGE_LEVEL: { knowledgeLevelId: OrderParams['knowledgeLevel'] };
  SET_MIN_MAX_PRICE: Pick<OrderParams, 'minPrice' | 'maxPrice'>;

  SET_AREA: { area: AreaData };
  SET_DISTRICT: { district: DistrictData };
  /** The places to switch on or off. */
  SET_LESSON_PLACE: { lessonPlace: LessonPlace };
  SET_PUPIL_CATEGORY_ID: Pick<OrderParams, 'pupilCategoryId'>;
  SET_SUBJECT_ADDITION_ID: { subjectAdditionId: number };
  SET_PURPOSE_DATA: { purposeData: PurposeData };
  SET_SHOW_TEACHERS_NEARBY_PUPIL: { showTeachersNearbyPupil: YesNo };
  SET_MIN_MAX_AGE: Pick<OrderParams, 'minAge' | 'maxAge'>;
  SET_TEACHER_STATUS_ID: { teacherStatusId: TeacherStatus };
  /** Found, or typed. */
  SET_EDUCATIONAL_INSTITUTION: { educationalInstitution: InstitutionData | string };
  SET_PUPIL_ADDRESS: { pupilAddress: AddressSuggestion };
  SET_DAYS_OF_WEEKS_AND_HOURS: HoursPress;
  RESET_DAYS_OF_WEEKS_AND_HOURS: { dayValue: DayOfWeek };

  SET_INITIAL_FIELD: { initialField: FieldName };
  CALCULATE_FIELDS_ROADMAP: undefined;
  NEXT_FIELD: undefined;
  PREV_FIELD: undefined;
  RESET: undefined;
};

export type EditorActionType = keyof EditorPayloads;

export type EditorAction = {
  [Type in EditorActionType]: EditorPayloads[Type] extends undefined
    ? { type: Type; payload?: undefined }
    : { type: Type; payload: EditorPayloads[Type] };
}[EditorActionType];
