export { TeacherCardShort } from './TeacherCardShort';
export { TeacherCardSubject } from './TeacherCardSubject';
export { TeacherFeatures } from './TeacherFeatures';
export { getAgeText, getExperienceText, getReviewCountText } from './texts';
