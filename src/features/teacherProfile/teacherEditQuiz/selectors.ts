// The questionnaire that asks a new teacher for his profile: what each step shows.

import type { TeacherEditQuiz } from './controls';
import type { TeacherEditQuizState } from './state';

/** What a step needs of the state as it is. */
const select =
  <Field extends keyof TeacherEditQuizState>(...fields: Field[]) =>
  ({ state, controls }: TeacherEditQuiz) => ({
    ...(Object.fromEntries(fields.map((field) => [field, state[field]])) as Pick<TeacherEditQuizState, Field>),
    controls,
  });

/**
 * Like the other plain selectors here, it gives a new object at each call, so two results differ
 * by reference even when every field in them is the same.
 */
export const selectQuiz = select('initialRequest', 'error');
export const selectTeacherEditQuizSteps = select('nextStepLoading');

/* What he teaches */

export const selectTeachingSubject = select('teachingSubject', 'invalidMessages');

/**
 * The choices come from the chosen subject itself, and the list is empty while there is none. What
 * is already chosen sits beside it under its own name, so the two lists cannot overwrite each
 * other.
 */
export const selectTeachingSubjectDivisions = (quiz: TeacherEditQuiz) => ({
  allDivisions: quiz.state.teachingSubject?.divisions ?? [],
  ...select('teachingSubjectDivisions', 'invalidMessages')(quiz),
});

export const selectTeachingSubjectAdditions = (quiz: TeacherEditQuiz) => ({
  allAdditions: quiz.state.teachingSubject?.additions ?? [],
  ...select('teachingSubjectAdditions', 'invalidMessages')(quiz),
});

/**
 * Unlike divisions and additions, the choices do not depend on the subject. They come from a list
 * kept at the top of the state, which is empty at first.
 */
export const selectTeachingSubjectCategories = (quiz: TeacherEditQuiz) => ({
  allCategories: quiz.state.pupilCategories,
  ...select('teachingSubjectCategories', 'invalidMessages')(quiz),
});

export const selectTeachingSubjectKnowledgeLevels = (quiz: TeacherEditQuiz) => ({
  allKnowledgeLevels: quiz.state.knowledgeLevels,
  ...select('teachingSubjectKnowledgeLevels', 'invalidMessages')(quiz),
});

/**
 * No invalidMessages here, so a message set for this field would not reach what uses this
 * selector.
 */
export const selectTeachingSubjectComments = select('teachingSubjectComments');

/* How and where he teaches */

export const selectLessonPlaces = (quiz: TeacherEditQuiz) => ({
  ...quiz.state.lessonPlace,
  ...select('invalidMessages')(quiz),
});

export const selectLessonDuration = select('lessonDuration', 'invalidMessages');

/**
 * The flags of the lesson places tell which of the three prices matter. The invalidMessages come
 * only through selectLessonPlaces, so without that spread the messages about prices would be lost.
 */
export const selectLessonPrice = (quiz: TeacherEditQuiz) => ({
  ...selectLessonPlaces(quiz),
  ...select('lessonDuration', 'price', 'priceExternal', 'priceRemote')(quiz),
});

/**
 * The teacher is an empty object before the load, so the area may be missing and areaId is then
 * undefined.
 */
export const selectAddress = (quiz: TeacherEditQuiz) => ({
  areaId: quiz.state.teacher.area?.id,
  ...select('teachingPlaceAddress', 'showOnMap', 'invalidMessages')(quiz),
});

/**
 * isExternalLessons is passed on because the same stations can be enough for lessons at home and
 * yet be refused for a teacher who travels: then a metro station with no time to it does not pass.
 */
export const selectStationsInRange = (quiz: TeacherEditQuiz) => ({
  areaId: quiz.state.teacher.area?.id,
  isExternalLessons: quiz.state.lessonPlace.isExternalLessons,
  ...select('stationsInRange', 'invalidMessages')(quiz),
});

export const selectAwayConditions = select('awayConditions', 'awayConditionsTime', 'invalidMessages');

/* Education */

/** A typed text has no id. */
const idOf = (value: { id: number } | string) => (typeof value === 'string' ? undefined : value.id);

export const selectEducationLocality = select('educationLocality');

/**
 * A locality chosen from the list, such as one with id 1, gives localityId 1. The same name typed
 * by hand gives undefined, so there is no id to narrow the institutions by.
 */
export const selectEducationInstitution = (quiz: TeacherEditQuiz) => ({
  localityId: idOf(quiz.state.educationLocality),
  ...select('educationInstitution', 'invalidMessages')(quiz),
});

/**
 * As with the locality above: only an institution chosen from the list has an id that its
 * divisions can be looked up by.
 */
export const selectEducationInstitutionDivision = (quiz: TeacherEditQuiz) => ({
  institutionId: idOf(quiz.state.educationInstitution),
  ...select('educationInstitutionDivision', 'invalidMessages')(quiz),
});

export const selectEducationSpeciality = select('educationSpeciality', 'invalidMessages');
export const selectEducationGraduationYear = select('educationGraduationYear', 'invalidMessages');
export const selectEducationComments = select('educationComments');

/* Status */

export const selectStatus = select('teacherStatus', 'invalidMessages');
export const selectStatusRelevantDate = select('statusRelevantDate', 'invalidMessages');
export const selectStatusInstitution = select(
  'statusLocality',
  'statusInstitution',
  'isStatusDisplay',
  'invalidMessages',
);
export const selectStatusCountryAndRussianLevel = select('statusCountry', 'statusRussianLevel', 'invalidMessages');

/* Photo */

export const selectUploadPhoto = select();
export const selectCrop = select('photo', 'invalidMessages');
