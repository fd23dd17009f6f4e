// What is done with orders: rules, conversions and texts. Ids, defaults and limits are in `constants.ts`.

export * from './editing/dependentFields';
export * from './editing/toggles';
export * from './fieldByField/fieldHeadings';
export * from './fieldByField/fieldValidity';
export * from './fieldByField/roadmap';
export * from './fieldByField/stepNavigation';
export * from './order/existingOrder';
export * from './order/pageQuery';
export * from './order/sentProperties';
export * from './places/areaList';
export * from './places/districts';
export * from './places/lessonPlaces';
export * from './places/travelDistance';
export * from './priceBands';
export * from './pupils/pupilCategories';
export * from './purposes/offeredPurposes';
export * from './purposes/purposeSetForPupil';
export * from './schedule/plannedLessons';
export * from './schedule/scheduleText';
export * from './schedule/weeklyHours';
export {
  isPrepareForAdmissionArtUniversity,
  isPrepareForAdmissionMusicSchool,
  isPrepareForEgeInSubjectAdditionIds,
  isPrepareForOgeInSubjectAdditionIds,
} from './subjects/examPreparation';
export * from './subjects/subjects';
export * from './teachers/fewTeachers';
export * from './teachers/filterForOrder';
export * from './teachers/relatedTeacher';
export * from './teachers/teacherAges';
export * from './teachers/teacherCard';
export * from './teachers/teacherSex';
export * from './texts/editedOrderInformation';
export * from './texts/editedOrderPurpose';
export * from './texts/numEnding';
export * from './texts/orderCard';
export * from './texts/readableOrder';
export * from './texts/relativeDate';
export * from './tools/failure';
export * from './tools/listPages';
export * from './tools/values';
