// The questionnaire that asks a new teacher for his profile: what is wrong with an answer.

import { dayjs } from '../../../app/dates';
import { AwayConditions } from '../../../enums';
import { valueIsArrayAndHasLength } from '../../../orderParams';
import { MAX_LESSON_DURATION, MIN_LESSON_DURATION } from '../../../orderParams/constants';
import { hasMetroWithoutTimes } from '../teacherEdit/rules';
import { AvatarRequirements, DATE_FORMAT_TEMPLATE, TeacherEditQuizSteps as Step } from './constants';
import type { InvalidMessages, TeacherEditQuizState } from './state';

type Field = keyof TeacherEditQuizState;
/** Gives the message of a wrong answer. */
type Rule = (answers: TeacherEditQuizState) => string | false | undefined;

const whatIsWrongWithPrice = (price: number, least: number | null, lessons: string) => {
  if (price && price >= (least ?? 0)) return;
  return least ? `Минимальная стоимость ${lessons} ${least}` : `Укажите стоимость ${lessons}`;
};

const whatIsWrongWithAddress: Rule = ({ teachingPlaceAddress }) => {
  // The message has a Latin "c", as it always had.
  if (!teachingPlaceAddress) return 'Укажите адрес с номером дома';
  return !teachingPlaceAddress.details.house && 'Указание номера дома в адресе обязательно';
};

const whatIsWrongWithStations: Rule = ({ stationsInRange, lessonPlace }) => {
  if (!valueIsArrayAndHasLength(stationsInRange)) return 'Выберите хотя бы один район';
  return lessonPlace.isExternalLessons && hasMetroWithoutTimes(stationsInRange) && 'Не указано расстояние от метро';
};

const { ANY_AREA, TEACHER_AREA, WITH_CONDITIONS } = AwayConditions;

const rules: { [Name in Field]?: Rule } = {
  teachingSubject: ({ teachingSubject }) => !teachingSubject && 'Предмет не выбран',
  teachingSubjectDivisions: ({ teachingSubjectDivisions }) =>
    !valueIsArrayAndHasLength(teachingSubjectDivisions) && 'Выберите хотя бы один раздел',
  teachingSubjectAdditions: ({ teachingSubjectAdditions }) =>
    !valueIsArrayAndHasLength(teachingSubjectAdditions) && 'Выберите хотя бы одно дополнение',
  teachingSubjectCategories: ({ teachingSubjectCategories }) =>
    !valueIsArrayAndHasLength(teachingSubjectCategories) && 'Выберите возраст учеников',
  teachingSubjectKnowledgeLevels: ({ teachingSubjectKnowledgeLevels }) =>
    !valueIsArrayAndHasLength(teachingSubjectKnowledgeLevels) && 'Укажите уровень знаний учеников',

  lessonPlace: ({ lessonPlace }) => !Object.values(lessonPlace).some(Boolean) && 'Укажите место проведения занятий',
  lessonDuration: ({ lessonDuration }) =>
    (lessonDuration < MIN_LESSON_DURATION || lessonDuration > MAX_LESSON_DURATION) &&
    `Продолжительность занятия может быть в диапазоне ${MIN_LESSON_DURATION}-${MAX_LESSON_DURATION} мин.`,
  price: ({ lessonPlace, price, minLessonPrice }) =>
    lessonPlace.isHomeLessons && whatIsWrongWithPrice(price, minLessonPrice, 'занятий у себя'),
  priceExternal: ({ lessonPlace, priceExternal, minLessonPrice }) =>
    lessonPlace.isExternalLessons && whatIsWrongWithPrice(priceExternal, minLessonPrice, 'занятий у ученика'),
  priceRemote: ({ lessonPlace, priceRemote, minRemoteLessonPrice }) =>
    lessonPlace.isRemoteLessons && whatIsWrongWithPrice(priceRemote, minRemoteLessonPrice, 'занятий онлайн'),

  teachingPlaceAddress: whatIsWrongWithAddress,
  stationsInRange: whatIsWrongWithStations,
  awayConditions: ({ awayConditions }) =>
    ![ANY_AREA, TEACHER_AREA, WITH_CONDITIONS].includes(awayConditions) && 'Укажите условия выезда к ученикам',
  awayConditionsTime: ({ awayConditions, awayConditionsTime }) =>
    awayConditions === WITH_CONDITIONS && !(Number(awayConditionsTime) >= 1) && 'Укажите время на дорогу',

  educationInstitution: ({ educationInstitution }) => !educationInstitution && 'Укажите учебное заведение',
  educationInstitutionDivision: ({ educationInstitutionDivision }) =>
    !educationInstitutionDivision && 'Укажите факультет',
  educationSpeciality: ({ educationSpeciality }) => !educationSpeciality && 'Укажите специальность',
  educationGraduationYear: ({ educationGraduationYear }) => !educationGraduationYear && 'Укажите год окончания',

  teacherStatus: ({ teacherStatus }) => !teacherStatus && 'Укажите ваш статус',
  statusRelevantDate: ({ statusRelevantDate }) =>
    !dayjs(statusRelevantDate, DATE_FORMAT_TEMPLATE, true).isValid() && 'Укажите дату окончания',
  statusLocality: ({ statusLocality }) => !statusLocality && 'Укажите город',
  statusInstitution: ({ statusInstitution }) => !statusInstitution && 'Укажите учебное заведение',
  statusCountry: ({ statusCountry }) => !statusCountry && 'Укажите страну',
  statusRussianLevel: ({ statusRussianLevel }) => !statusRussianLevel && 'Укажите уровень владения русским языком',

  photo: ({ photo }) => !photo && 'Выберите фотографию',
  photoSize: ({ photoSize: { width = 0, height = 0 } = {} }) =>
    (width < AvatarRequirements.minShortEdge || height < AvatarRequirements.minLongEdge) &&
    'Это фото не соответствует минимальным требованиям.',
};

/** Only the fields with a wrong answer have a message. */
export const fieldsValidation = (fields: readonly Field[], answers: TeacherEditQuizState): InvalidMessages =>
  Object.fromEntries(fields.map((field) => [field, rules[field]?.(answers)]).filter(([, message]) => message));

const fieldsOfSteps: { [Name in Step]?: readonly Field[] } = {
  [Step.Subject]: ['teachingSubject'],
  [Step.Divisions]: ['teachingSubjectDivisions'],
  [Step.Additions]: ['teachingSubjectAdditions'],
  [Step.Categories]: ['teachingSubjectCategories'],
  [Step.KnowledgeLevels]: ['teachingSubjectKnowledgeLevels'],
  [Step.LessonPlaces]: ['lessonPlace'],
  [Step.LessonDuration]: ['lessonDuration'],
  [Step.LessonPrice]: ['price', 'priceExternal', 'priceRemote'],
  [Step.Address]: ['teachingPlaceAddress'],
  [Step.AwayConditions]: ['awayConditions', 'awayConditionsTime'],
  [Step.StationsInRange]: ['stationsInRange'],
  [Step.EducationInstitution]: ['educationInstitution'],
  [Step.EducationInstitutionDivision]: ['educationInstitutionDivision'],
  [Step.EducationSpeciality]: ['educationSpeciality'],
  [Step.EducationGraduationYear]: ['educationGraduationYear'],
  [Step.Status]: ['teacherStatus'],
  [Step.StatusGraduationYear]: ['statusRelevantDate'],
  [Step.StatusInstitution]: ['statusLocality', 'statusInstitution'],
  [Step.StatusSchool]: ['statusLocality', 'statusInstitution'],
  [Step.StatusRussianLevel]: ['statusCountry', 'statusRussianLevel'],
  [Step.UploadPhoto]: ['photo', 'photoSize'],
};

export const stepValidation = (step: Step, answers: TeacherEditQuizState) =>
  fieldsValidation(fieldsOfSteps[step] ?? [], answers);
