// What is done with orders: rules, conversions and texts. Ids, defaults and limits are in `constants.ts`.
export * from './codecs/additionalProperties';
export * from './codecs/catalogueFilter';
export * from './codecs/existingOrder';
export * from './codecs/pageQuery';
export * from './codecs/teacherSex';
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
export * from './summaries/areas';
export * from './summaries/districts';
export * from './summaries/fieldHeadings';
export * from './summaries/information';
export * from './summaries/listPages';
export * from './summaries/numEnding';
export * from './summaries/orderCard';
export * from './summaries/purpose';
export * from './summaries/readableOrder';
export * from './summaries/relatedTeacher';
export * from './summaries/relativeDate';
export * from './summaries/schedule';
export * from './summaries/teacherCard';
export * from './summaries/travelDistance';
