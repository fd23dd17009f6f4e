// The questionnaire that asks a new teacher for his profile: how the answers are saved.

import { type AddressSuggestion, type SubjectData, saveTeacherInfoMW, uploadAvatarMW } from '../../../api';
import { watchSession } from '../../../app/latest';
import type { SetState } from '../../../app/store';
import { tellFailedPress } from '../../../services';
import { toChosenAndTyped } from '../teacherEdit/education';
import { emptyPlace } from '../teacherEdit/teachingPlace';
import type { TeacherEditQuizState } from './state';

/** In milliseconds: so long the progress is seen at 100 %. */
const PAUSE_AT_THE_END = 100;

/** Of an entry that the server hasn't stored yet. */
const id = -1;

/**
 * The subject from the catalogue lists every division and addition on offer. Both lists are taken
 * out of it, and the entry gets the chosen ones instead: with five divisions on offer and two
 * chosen, two are sent.
 */
const toSubject = ({ divisions, additions, ...subject }: SubjectData, answers: TeacherEditQuizState) => ({
  id,
  subject,
  divisions: answers.teachingSubjectDivisions,
  additions: answers.teachingSubjectAdditions,
  categories: answers.teachingSubjectCategories,
  knowledgeLevels: answers.teachingSubjectKnowledgeLevels,
  comments: answers.teachingSubjectComments,
  categoriesString: '',
  pureComments: '',
  price: answers.price,
  priceRemote: answers.priceRemote,
  priceExternal: answers.priceExternal,
});

/**
 * Text parts use `||`, so an empty string counts as missing: a house "12" with an empty block
 * gives number "12" and block null. Coordinates use `??`, which replaces just null and undefined.
 * Lessons at the teacher's home make the place one where lessons are conducted, and external
 * lessons make it one he departs from.
 */
const toPlace = ({ details }: AddressSuggestion, answers: TeacherEditQuizState) => ({
  ...emptyPlace,
  id,
  awayConditions: answers.awayConditions,
  awayConditionsTime: answers.awayConditionsTime,
  fullAddress: {
    block: details.block || null,
    building: details.building || null,
    city: details.city || null,
    number: details.house || '',
    street: details.street || '',
    unparsed: null,
  },
  isDeparting: answers.lessonPlace.isExternalLessons,
  isLessonsConducted: answers.lessonPlace.isHomeLessons,
  latitude: details.latitude ?? 0,
  longitude: details.longitude ?? 0,
  stationsInRange: answers.stationsInRange,
});

/**
 * Both the institution and its division may be picked from a list or typed by hand, so each answer
 * is split into a chosen item and a typed name, which go into separate fields. The year is
 * converted because the profile holds it as a number.
 */
const toEducation = (answers: TeacherEditQuizState) => {
  const [institution, institutionName] = toChosenAndTyped(answers.educationInstitution);
  const [institutionDivision, divisionName] = toChosenAndTyped(answers.educationInstitutionDivision);
  return {
    id,
    comments: answers.educationComments,
    graduationYear: Number(answers.educationGraduationYear),
    institution,
    institutionName,
    institutionDivision,
    divisionName,
    localityName: null,
    isVerified: false,
    speciality: answers.educationSpeciality,
  };
};

/** The loaded profile with the answers in place of what it had. */
const toProfile = (teachingSubject: SubjectData, answers: TeacherEditQuizState) => ({
  ...answers.teacher,
  teachingSubjects: [toSubject(teachingSubject, answers)],
  lessonDuration: answers.lessonDuration,
  ...answers.lessonPlace,
  teachingPlaces: answers.teachingPlaceAddress ? [toPlace(answers.teachingPlaceAddress, answers)] : [],
  showOnMap: answers.showOnMap,
  educations: [toEducation(answers)],
  teacherStatus: answers.teacherStatus,
  statusInstitution: answers.statusInstitution,
  statusRelevantDate: answers.statusRelevantDate,
  isStatusDisplay: answers.isStatusDisplay,
  russianLevel: answers.statusRussianLevel?.value ?? 0,
  homeCountry: answers.statusCountry,
});

/** Saves the profile, then the photo. After a failure both are sent again. */
export const createSave =
  (getState: () => TeacherEditQuizState, setState: SetState<TeacherEditQuizState>) => async () => {
    // One snapshot serves the whole save: answers changed while the requests run aren't sent, and
    // the photo belongs to the same answers as the profile.
    const answers = getState();
    const { teachingSubject, photo, rectCropParams: rect, squareCropParams: square } = answers;
    // Without a subject or a photo nothing is sent and no state changes, so the caller sees
    // neither progress nor a message.
    if (!teachingSubject || !photo) return;
    // Has to start before the first await, so that a change of user during the request is noticed.
    const isSameUser = watchSession();
    setState({ saveRequest: true, photoLoadingProgress: 0 });
    try {
      const { success, errorMessage } = await saveTeacherInfoMW(toProfile(teachingSubject, answers));
      // The photo would go to the next user's profile.
      if (!isSameUser()) return;
      // A refusal comes as an ordinary reply and not as a rejection. Throwing sends it down the
      // same path as a failed request and keeps the photo from being uploaded.
      if (!success) throw new Error(errorMessage);
      const onProgress = (photoLoadingProgress: number) => setState({ photoLoadingProgress });
      // Sent only once the profile is stored. If this fails, the profile remains saved on the
      // server while `complete` isn't set.
      await uploadAvatarMW({ file: photo, rect, square, onProgress });
      await new Promise((resolve) => setTimeout(resolve, PAUSE_AT_THE_END));
      // Both flags change in one update, so there is no moment at which the save has ended but
      // doesn't yet count as complete.
      setState({ saveRequest: false, complete: true });
    } catch (error) {
      // Ends the waiting but keeps the answers, so the person can press again without filling
      // anything in anew.
      setState({ saveRequest: false });
      tellFailedPress(error);
    }
  };
