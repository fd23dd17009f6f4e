// Keys of the page address's query string. Each value is the exact key.

export enum URLSearchParamsKeysForOnboardingPage {
  UTMSource = 'utm_source',
}

export enum URLSearchParamsKeysForOrderPage {
  CurrentTab = 'CurrentTab',
}

export enum URLSearchParamsKeysForLogInPage {
  InitialPhoneNumber = 'Phone',
  LocationReplaceRedirectURL = 'LocationReplaceRedirectURL',
  SendOTPToPhoneImmediately = 'SendOTPToPhoneImmediately',
  OTPType = 'OTPType',
  PhoneCanBeChanged = 'PhoneCanBeChanged',
  RedirectPath = 'RedirectPath',
  WithCloseButton = 'WithCloseButton',
  WithTeacherRegistrationLink = 'WithTeacherRegistrationLink',
}

/** Fields of the catalogue filter. */
export enum URLSearchParamsKeysForFilterParams {
  areaId = 'areaId',
  subjectId = 'subjectId',
  searchSubjectId = 'searchSubjectId',
  searchSubjectName = 'searchSubjectName',
  lessonPlace = 'lessonPlace',
  minPricePerHour = 'minPricePerHour',
  maxPricePerHour = 'maxPricePerHour',
  pupilCategoryId = 'pupilCategoryId',
  minAge = 'minAge',
  maxAge = 'maxAge',
  teacherStatusIds = 'teacherStatusIds',
  minExperience = 'minExperience',
  maxExperience = 'maxExperience',
  lessonDuration = 'lessonDuration',
  closestDistrictIds = 'closestDistrictIds',
  closestStationId = 'closestStationId',
  sex = 'sex',
  additionIds = 'additionIds',
  divisionIds = 'divisionIds',
}

/** Fields of an order. */
export enum URLSearchParamsKeysForOrderParams {
  id = 'orderId',
  areaId = 'areaId',
  subjectId = 'subjectId',
  topicId = 'topicId',
  lessonPlace = 'lessonPlace',
  districtId = 'districtId',
  minPrice = 'minPrice',
  maxPrice = 'maxPrice',
  pupilCategoryId = 'pupilCategoryId',
  purpose = 'purpose',
  subjectAdditionIds = 'subjectAdditionIds',
  subjectDivisionIds = 'subjectDivisionIds',
  knowledgeLevel = 'knowledgeLevel',
  lessonsPerWeek = 'lessonsPerWeek',
  plannedLessonNumber = 'plannedLessonNumber',
  teacherSex = 'teacherSex',
  minAge = 'minAge',
  maxAge = 'maxAge',
  teacherStatusIds = 'teacherStatusIds',
  minExperience = 'minExperience',
  maxExperience = 'maxExperience',
  lessonDuration = 'lessonDuration',
  information = 'information',
  teacherIds = 'teacherIds',
  contactName = 'contactName',
  phone = 'phone',
}

/** Keys that belong to no single page. Some keys differ from those of a page in case only. */
export enum URLSearchParamsKeys {
  token = 'token',
  RedirectPath = 'RedirectPath',
  RedirectPathAfterCreateOrder = 'RedirectPathAfterCreateOrder',
  Phone = 'phone',
  StoriesCollectionId = 'story-collection-id',
  StoryIndex = 'story-index',
  UTMSource = 'utm_source',
  OrderId = 'orderId',
  Editing = 'editing',
  OrderParams = 'orderParams',
  OrderFillCurrField = 'OrderFillCurrField',
  OrderEditCurrField = 'OrderEditCurrField',
  SearchSubject = 'SearchSubject',
  SearchSubjectId = 'searchSubjectId',
  Subject = 'Subject',
  SubjectName = 'subjectName',
  ClientOrderCabinetPageDefaultCurrentField = 'OrderEditAndCreatePageDefaultCurrentField',
  OrderEditAndCreatePageDefaultCurrentField = ClientOrderCabinetPageDefaultCurrentField,
  OrderAndFilterDefaultMenuField = ClientOrderCabinetPageDefaultCurrentField,
  PhoneCanBeChanged = 'phoneCanBeChanged',
  OTPType = 'OTPType',
  TopicId = 'TopicId',
  FromWA = 'fromWA',
  FilterAndOrderParamsInURLSearchParams = 'FilterAndOrderParamsInURLSearchParams',
  StateFromOldDovrelaInURLSearchParams = 'StateFromOldDovrelaInURLSearchParams',
  OrderParamsStateFromOldDovrelaInURLSearchParams = 'OrderParamsStateFromOldDovrelaInURLSearchParams',
  FilterParamsStateFromOldDovrelaInURLSearchParams = 'FilterParamsStateFromOldDovrelaInURLSearchParams',
  SearchSubjectParamsStateFromOldDovrelaInURLSearchParams = 'SearchSubjectParamsStateFromOldDovrelaInURLSearchParams',
  LocationReplaceRedirectURL = 'LocationReplaceRedirectURL',
  SendOTPToPhoneImmediately = 'SendOTPToPhoneImmediately',
  WithPhoneConfirmation = 'WithPhoneConfirmation',
  WithMenuForNavigationWhileEditOrder = 'WithMenuForNavigationWhileEditOrder',
  URLSearchParamsForFillAndCreateOrder = 'URLSearchParamsForFillAndCreateOrder',
}

export enum URLSearchParamsKeysForClientOrderCabinet {
  CurrentTab = 'tab',
  CurrentTabOld = 'OrderEditAndCreatePageDefaultCurrentField',
}

export enum URLSearchParamsKeysForCreateOrderReviewPage {
  OrderId = 'OrderId',
}

/** Fields of a search subject. */
export enum URLSearchParamsKeysForSearchSubject {
  name = 'name',
  id = 'id',
  categoryIds = 'categoryIds',
  divisionIds = 'divisionIds',
  additionIds = 'additionIds',
  subjectId = 'subjectId',
  subjectName = 'subjectName',
}

/** How a flag is written into the query string. */
export enum EncodeBoolean {
  FALSE = 0,
  TRUE = 1,
}
