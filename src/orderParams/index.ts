// What is done with orders: rules, conversions and texts. Ids, defaults and limits are in `constants.ts`.
// What the wizard and the order's editor ask, and when an answer will do, stands with their slices.

export * from './editing/dependentFields';
export * from './editing/toggles';
export * from './order/existingOrder';
export * from './order/pageQuery';
export * from './order/propertyValues';
export * from './order/sentProperties';
export * from './places/areaList';
export * from './places/districts';
export * from './places/lessonPlaces';
export * from './pupils/pupilCategories';
export * from './schedule/scheduleText';
export * from './schedule/weeklyHours';
export * from './subjects/examPreparation';
export * from './subjects/subjects';
export * from './teachers/teacherAges';
export * from './teachers/teacherSex';
export * from './texts/editedOrderInformation';
export * from './texts/editedOrderPurpose';
export * from './texts/numEnding';
export * from './texts/orderCard';
export * from './texts/relativeDate';
export * from './tools/failure';
export * from './tools/values';

// No screen uses what follows. Part of it are the rules of a third form, which asks an order field by field.

export * from './fieldByField/fieldHeadings';
export * from './fieldByField/fieldValidity';
export * from './fieldByField/roadmap';
export * from './fieldByField/stepNavigation';
export * from './places/travelDistance';
export * from './priceBands';
export * from './purposes/offeredPurposes';
export * from './purposes/purposeSetForPupil';
export * from './schedule/plannedLessons';
export * from './teachers/fewTeachers';
export * from './teachers/filterForOrder';
export * from './teachers/relatedTeacher';
export * from './teachers/teacherCard';
export * from './texts/readableOrder';
export * from './tools/listPages';
