// The questionnaire that asks a new teacher for his profile: which step follows which.

import { TeacherStatus } from '../../../enums';
import { isKnowledgeLevelPossible } from '../../../orderParams';
import { TeacherEditQuizSteps as Step } from './constants';
import type { TeacherEditQuizState } from './state';

type Answers = TeacherEditQuizState;

/**
 * Used both after the divisions and straight after the subject when the divisions are skipped.
 * Without a subject, or with an empty list of additions, the length is not truthy and the way goes
 * on to the categories.
 */
const afterDivisions = ({ teachingSubject }: Answers) =>
  teachingSubject?.additions.length ? Step.Additions : Step.Categories;

/**
 * A status missing from this map gives undefined, which getNextStep turns into the first step. So
 * a new status needs an entry here even if it asks for nothing more, as the self-employed teacher
 * has, who goes straight to the photo.
 */
const stepOfStatus: { [Status in TeacherStatus]?: Step } = {
  [TeacherStatus.STUDENT]: Step.StatusGraduationYear,
  [TeacherStatus.GRADUATE]: Step.StatusGraduationYear,
  [TeacherStatus.SCHOOL_TEACHER]: Step.StatusSchool,
  [TeacherStatus.COLLEGE_TEACHER]: Step.StatusInstitution,
  [TeacherStatus.NATIVE_SPEAKER]: Step.StatusRussianLevel,
  [TeacherStatus.SELF_EMPLOYED_TEACHER]: Step.UploadPhoto,
};

/**
 * An entry is a function only where the answers decide. Summary has no entry, so the questionnaire
 * starts again after it.
 */
const following: { [From in Step]?: Step | ((answers: Answers) => Step | undefined) } = {
  // A single division is chosen together with the subject. Only several make a question.
  [Step.Subject]: (answers) =>
    answers.teachingSubject && answers.teachingSubject.divisions.length <= 1 ? afterDivisions(answers) : Step.Divisions,
  [Step.Divisions]: afterDivisions,
  [Step.Additions]: Step.Categories,
  [Step.Categories]: ({ teachingSubject }) =>
    isKnowledgeLevelPossible(teachingSubject?.id) ? Step.KnowledgeLevels : Step.LessonPlaces,
  [Step.KnowledgeLevels]: Step.LessonPlaces,
  [Step.LessonPlaces]: Step.LessonDuration,
  [Step.LessonDuration]: Step.LessonPrice,
  // Online lessons alone need no place, so the address, the stations and the conditions of travel
  // are all passed over.
  [Step.LessonPrice]: ({ lessonPlace: { isHomeLessons, isExternalLessons } }) =>
    isHomeLessons || isExternalLessons ? Step.Address : Step.EducationInstitution,
  [Step.Address]: Step.StationsInRange,
  // Whoever teaches only at home does not travel and is not asked about the conditions of travel.
  [Step.StationsInRange]: ({ lessonPlace }) =>
    lessonPlace.isExternalLessons ? Step.AwayConditions : Step.EducationInstitution,
  [Step.AwayConditions]: Step.EducationInstitution,
  [Step.EducationInstitution]: Step.EducationInstitutionDivision,
  [Step.EducationInstitutionDivision]: Step.EducationSpeciality,
  [Step.EducationSpeciality]: Step.EducationGraduationYear,
  [Step.EducationGraduationYear]: Step.Status,
  // Without a status the result is undefined, which leads back to the subject.
  [Step.Status]: ({ teacherStatus }) => teacherStatus && stepOfStatus[teacherStatus.id],
  [Step.StatusGraduationYear]: Step.UploadPhoto,
  [Step.StatusSchool]: Step.UploadPhoto,
  [Step.StatusInstitution]: Step.UploadPhoto,
  [Step.StatusRussianLevel]: Step.UploadPhoto,
  [Step.UploadPhoto]: Step.CropPhotoRect,
  [Step.CropPhotoRect]: Step.CropPhotoSquare,
  [Step.CropPhotoSquare]: Step.Summary,
};

/** The questionnaire begins anew where nothing follows. */
export const getNextStep = (step: Step, answers: Answers): Step => {
  const next = following[step];
  // A function may also return undefined, so the fallback stands after the call and covers both a
  // missing entry and a missing result.
  return (typeof next === 'function' ? next(answers) : next) ?? Step.Subject;
};
