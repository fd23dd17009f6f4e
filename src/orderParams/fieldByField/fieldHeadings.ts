// A form that asks an order field by field: the questions and their short names.

import type { OrderFieldKey } from '../constants';

/**
 * Only the heading is required, so an entry cannot have a hint or a short name without a question.
 * `short` is what `getOrderFieldTexts` hands out as `shortHeading`.
 */
type FieldTexts = { heading: string; subheading?: string; short?: string };

/** How the order form asks for a field, the hint under the question and the name of the field in a summary. */
const FIELD_TEXTS: { readonly [Key in OrderFieldKey]?: FieldTexts } = {
  areaId: { heading: 'Уточним местоположение?', short: 'Регион' },
  subjectId: { heading: 'Уточним предмет?', short: 'Предмет' },
  lessonPlace: {
    heading: 'Где вы хотели\nбы заниматься?',
    subheading: 'Онлайн дешевле и доступно больше репетиторов',
    short: 'Формат',
  },
  districtId: { heading: 'Ближайший район или метро?', short: 'Район или метро' },
  pupilCategoryId: { heading: 'Класс или возраст ученика?', short: 'Возраст ученика' },
  knowledgeLevel: { heading: 'Как оцените уровень\nзнаний?', short: 'Уровень' },
  lessonsPerWeek: { heading: 'Сколько занятий\nв неделю планируете?', short: 'Занятий в неделю' },
  plannedLessonNumber: { heading: 'Сколько всего\nпланируете заниматься?', short: 'Продолжительность' },
  teacherSex: { heading: 'Укажите пол репетитора, если важно', short: 'Пол' },
  teacherStatusIds: {
    heading: 'Место работы репетитора',
    subheading: 'Укажите статус репетитора, если важно',
    short: 'Место работы',
  },
  minExperience: { heading: 'Выберите желаемый\nопыт репетитора', short: 'Опыт' },
  teacherIds: { heading: 'Выберите подходящих репетиторов', short: 'Рептиторы' },
  contactName: { heading: 'Представьтесь, пожалуйста', short: 'Контакты' },
  travelDistanceOfThePupil: { heading: 'Как далеко вы готовы ехать к репетитору?', short: 'До репетитора' },
  time: { heading: 'Желаемое время занятий?', short: 'Время' },
  comments: { heading: 'Пожелания', short: 'Комментарии' },
  studentCourse: { heading: 'Курс студента', short: 'Курс студента' },
  pupilAddress: { heading: 'Где вам удобно заниматься?', short: 'Адрес' },
  daysOfWeeksAndHours: {
    heading: 'Свободное время',
    subheading:
      'Укажите как можно больше вариантов, когда вы можете заниматься. Чем больше выберете, тем больше репетиторов вам подойдёт.',
    short: 'Время',
  },
  examPreparationLevel: { heading: 'На какой уровень вы хотели бы сдать?', short: 'Желаемый уровень' },
  currentGradesOnTheExam: { heading: 'Сколько баллов вы бы набрали сейчас?', subheading: 'Примерно', short: 'Уровень' },
  desiredGradesOnTheExam: {
    heading: 'Сколько баллов планируете получить?',
    subheading: 'Примерно',
    short: 'Желаемый уровень',
  },
  currentGradesInMusicOnTheExam: {
    heading: 'Как бы вы сдали экзамен сейчас?',
    subheading: 'Примерно',
    short: 'Уровень',
  },
  desiredGradesInMusicOnTheExam: {
    heading: 'Как вы планируете сдать экзамен?',
    subheading: 'Примерно',
    short: 'Желаемый уровень',
  },
  currentGradesInArtOnTheExam: { heading: 'Как бы вы сдали экзамен сейчас?', subheading: 'Примерно', short: 'Уровень' },
  desiredGradesInArtOnTheExam: {
    heading: 'Как вы планируете сдать экзамен?',
    subheading: 'Примерно',
    short: 'Желаемый уровень',
  },
  currentScoresOnTheExam: {
    heading: 'Сколько баллов вы бы набрали сейчас?',
    subheading: 'Примерно',
    short: 'Баллы сейчас',
  },
  desiredScoresOnTheExam: {
    heading: 'Сколько баллов планируете получить?',
    subheading: 'Примерно',
    short: 'Желаемые баллы',
  },
  typeOfMathExam: { heading: 'Базовый или профильный ЕГЭ?', short: 'Тип ЕГЭ' },
  deadlineForExam: { heading: 'До экзамена осталось', short: 'До экзамена' },
  districtIdWithAreaId: { heading: 'Ближайший район или метро?' },
  lessonPlaceWithDistrictIdWithAreaId: { heading: 'Где будете заниматься?', short: 'Район' },
  showTeachersNearbyPupilWithPupilAddress: { heading: 'Показать репетиторов\nрядом с вашим домом?', short: 'Адрес' },
  minMaxPrice: { heading: 'Сколько вы готовы платить за 60 минут?', short: 'Цена' },
  purposeSubjectAdditionDivisionIds: {
    heading: 'Какую выберем\nцель занятий?',
    subheading: 'Можете выбрать несколько вариантов',
    short: 'Цель',
  },
  minMaxAge: {
    heading: 'Возраст репетитора',
    subheading: 'Укажите желаемый возраст репетитора',
    short: 'Возраст репетитора',
  },
  contactNamePhone: {
    heading: 'Представьтесь, пожалуйста',
    subheading: 'Оставьте телефон, чтобы не потерять репетиторов и получать уведомления.',
    short: 'Контакты',
  },
  commentsTeacherStatusIdsPlannedLessonNumberLessonsPerWeek: {
    heading: 'Особые пожелания',
    subheading: 'Отметьте то, что для вас важно',
    short: 'Пожелания',
  },
};

/**
 * Each key is optional because a field may have no entry at all, or an entry without the part in
 * question. Reading such a key gives undefined, which whoever uses these tables directly has to
 * expect.
 */
type Headings = { readonly [Key in OrderFieldKey]?: string };

/**
 * Turns the table of fields around into a table for one part. The callback returns a list holding
 * one key and text pair, or an empty list, and `flatMap` removes just that outer list, so a field
 * without the part leaves no key behind instead of a key with undefined. An empty text is dropped
 * in the same way. For `districtIdWithAreaId`, which has only a heading, 'heading' yields one
 * pair, while 'subheading' and 'short' yield none.
 */
const pick = (part: keyof FieldTexts): Headings =>
  Object.fromEntries(Object.entries(FIELD_TEXTS).flatMap(([key, texts]) => (texts[part] ? [[key, texts[part]]] : [])));

/**
 * Built once, when the module loads, from `FIELD_TEXTS`; a text is changed there and not here.
 * Since the heading is required, this table has a key for each entry with a question that is not
 * empty.
 */
export const HEADINGS = pick('heading');
/**
 * Much sparser than the headings: `areaId`, for one, has a question and no hint, so it is absent
 * here.
 */
export const SUBHEADINGS = pick('subheading');
/**
 * Names for a summary, which need not be unique: `time` and `daysOfWeeksAndHours` share one, so a
 * short name cannot serve to find its field.
 */
export const HEADINGS_SHORT = pick('short');

/**
 * The result has the same three members for any field, with null for what is missing, so callers
 * can test for null and need not look for absent keys. `phone` is a valid field key without an
 * entry and gives null three times; `lessonPlace` gives three texts. `??` replaces only a missing
 * text.
 */
export const getOrderFieldTexts = ({ orderField }: { orderField: OrderFieldKey }) => ({
  heading: HEADINGS[orderField] ?? null,
  subheading: SUBHEADINGS[orderField] ?? null,
  shortHeading: HEADINGS_SHORT[orderField] ?? null,
});
