/** The widgets that screens share. Parts of screens, such as `PagedList`, come from their own folders beside this one. */
export { AttachmentItem } from './Attachments';
export { Avatar } from './Avatar';
export { BellMessages } from './BellMessages';
export { ClientOrderState } from './ClientOrderState';
export { Crop, FreehandCropper } from './Croppers';
export { DaysOfWeeksAndHoursSelect } from './DaysOfWeeksAndHoursSelect';
export { InAppWebView } from './InAppWebView';
export { LessonPlaceSelection } from './LessonPlaceSelection';
export { LoadingOrError } from './LoadingOrError';
export {
  AddressSelect,
  AreaSelect,
  CountrySelect,
  InstitutionDivisionSelect,
  InstitutionSelect,
  InstitutionSelectAutocomplete,
  LocalitySelect,
  LocalitySelectAutocomplete,
  SpecialitySelect,
  SubjectSelect,
} from './Lookups';
export {
  CommentsSelect,
  DeadlineForExamSelect,
  ExamPreparationLevelSelect,
  ExamResultSelect,
  getPriceSets,
  isFifthPriceSet,
  isFirstPriceSet,
  isFourthPriceSet,
  isSecondPriceSet,
  isSixthPriceSet,
  isThirdPriceSet,
  KnowledgeLevelSelect,
  LessonPlaceSelect,
  LessonsPerWeekSelect,
  MinMaxAgeSelect,
  MinMaxPriceSelect,
  PlannedLessonNumberSelect,
  PupilCategoryIdSelect,
  PurposesDataSelect,
  SexSelect,
  StudentCourseSelect,
  SubjectAdditionsIdsSelect,
  SubjectDivisionsIdsSelect,
  TeacherStatusIdsSelect,
  TravelDistanceOfThePupilSelect,
  TypeOfMathExamSelect,
  YesNoSelect,
} from './OrderFields';
export { ChangePhone, LoginWithPhone } from './PhoneConfirmation';
export { Price } from './Price';
export { AwayConditionsSelect, MonthYearSelect, RussianLevelSelect, YearSelect } from './ProfileFields';
export { FiveGradeScaleSelect, StarRating } from './Rating';
export { SearchNewTeacherButton } from './SearchNewTeacherButton';
export { StationsInRangeSelect } from './StationsInRangeSelect';
export { TeacherCardShort } from './TeacherCardShort';
export { TeacherInfo } from './TeacherInfo';
export { IsTeacherStatusNotDisplaySelect, TeacherStatusDropdownSelect } from './TeacherStatus';
