// What is done with orders: rules, conversions and texts. Ids, defaults and limits are in `constants.ts`.
export * from './fieldValidity';
export {
  isPrepareForAdmissionArtUniversity,
  isPrepareForAdmissionMusicSchool,
  isPrepareForEgeInSubjectAdditionIds,
  isPrepareForOgeInSubjectAdditionIds,
} from './rules/additions';
export * from './rules/dependentFields';
export * from './rules/estimates';
export * from './rules/lessonPlaces';
export * from './rules/offeredPurposes';
export * from './rules/priceBands';
export * from './rules/pupilCategories';
export * from './rules/purposes';
export * from './rules/roadmap';
export * from './rules/stepNavigation';
export * from './rules/subjects';
export * from './rules/teacherAges';
export * from './rules/toggles';
export * from './rules/values';
export * from './rules/weeklyHours';
