// The questionnaire that asks a new teacher for his profile: all answers in words.

import { dayjs } from '../../../app/dates';
import { TeacherStatusName } from '../../../widgets/TeacherStatus';
import type { TeacherEditQuiz } from './controls';
import type { TeacherEditQuizState } from './state';

/**
 * Answers about education are either an item of a list or a typed text. Both end up as plain text
 * here.
 */
const nameOf = (value: { name: string } | string) => (typeof value === 'string' ? value : value.name);

const getSubjectDetails = (answers: TeacherEditQuizState) => {
  // Names may come with spaces around them: untrimmed, "лексика " would be joined as "лексика ,
  // ЕГЭ".
  const namesIn = (list: { name: string }[]) => list.map(({ name }) => name.trim());
  // Only the first word of a category is told. "школьники 1-4 классов" and "школьники 5-7 классов"
  // both become "школьники", and the Set below leaves one of them. The trim has to come first,
  // since a leading space would make the first word empty.
  const categories = namesIn(answers.teachingSubjectCategories).map((name) => name.split(' ')[0]);
  return [
    ...namesIn(answers.teachingSubjectDivisions),
    ...namesIn(answers.teachingSubjectAdditions),
    ...new Set(categories),
    ...namesIn(answers.teachingSubjectKnowledgeLevels),
  ].join(', ');
};

/**
 * What was not answered or does not apply mostly becomes null. The fields of the save are passed
 * along too, so its progress can be shown beside the answers.
 */
export const selectSummary = ({ state, controls }: TeacherEditQuiz) => {
  // These flags decide which prices are told, not the prices themselves: a price left in the state
  // for a kind of lesson that is switched off stays hidden.
  const { isHomeLessons, isExternalLessons, isRemoteLessons } = state.lessonPlace;
  // One duration holds for all three kinds. A price of 2000 with 60 minutes gives "занятия у
  // репетитора - 2000 ₽ / 60 мин".
  const toPrice = (lessons: string, price: number) => `занятия ${lessons} - ${price} ₽ / ${state.lessonDuration} мин`;
  return {
    photo: state.photo,
    squareCropParams: state.squareCropParams,
    subject: {
      name: state.teachingSubject?.name,
      details: getSubjectDetails(state),
      price: isHomeLessons ? toPrice('у репетитора', state.price) : null,
      priceExternal: isExternalLessons ? toPrice('у ученика', state.priceExternal) : null,
      priceRemote: isRemoteLessons ? toPrice('онлайн', state.priceRemote) : null,
      comments: state.teachingSubjectComments,
    },
    address: {
      value: state.teachingPlaceAddress?.value ?? '',
      stations: state.stationsInRange.map(({ name }) => name),
      showOnMap: state.showOnMap,
    },
    education: {
      institution: nameOf(state.educationInstitution),
      institutionDivision: nameOf(state.educationInstitutionDivision),
      speciality: state.educationSpeciality,
      graduationYear: state.educationGraduationYear,
      comments: state.educationComments,
    },
    status: {
      name: state.teacherStatus && TeacherStatusName[state.teacherStatus.id],
      institution: state.statusInstitution?.name ?? null,
      statusRelevantDate: state.statusRelevantDate ? dayjs(state.statusRelevantDate).format('LL') : null,
      country: state.statusCountry?.name ?? null,
    },
    saveRequest: state.saveRequest,
    photoLoadingProgress: state.photoLoadingProgress,
    complete: state.complete,
    controls,
  };
};
