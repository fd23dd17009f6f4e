import type { OrderForClient, OrderParamsAdditionalPropertiesObject } from '../../../api';
import { YesNo } from '../../../enums';
import { valueIsNumber } from '../../../orderParams';
import {
  ACCEPTED_SEX_TEXTS_MAP,
  DEADLINE_FOR_EXAM_TEXTS_MAP,
  EXAM_PREPARATION_LEVEL_TEXTS_MAP,
  KNOWLEDGE_LEVEL_TEXTS_MAP,
  LESSONS_PER_WEEK_TEXTS_MAP,
  STUDENT_COURSE_TEXTS_MAP,
  TEACHER_STATUSES_TEXTS_MAP,
  TYPE_OF_MATH_EXAM_TEXTS_MAP,
} from '../../../orderParams/constants';
import { type FieldName, ClientOrderEditorFields as Fields } from './fields';
import { getDaysOfWeeksAndHoursText } from './scheduleText';

type Text = string | null | undefined | false;

type FieldTexts = {
  heading: string;
  /** By default the heading. */
  buttonText?: string;
  /** What the order says of the field. */
  getValueText: (order: OrderForClient, properties: OrderParamsAdditionalPropertiesObject) => Text;
};

const joined = (texts: readonly Text[], separator = ', ') => texts.filter(Boolean).join(separator);

/** Nothing for 0, which stands for no answer even where it has a text. */
const chosen = <Value extends number>(texts: { readonly [Key in Value]?: string }, value: Value) =>
  value ? texts[value] : null;

const amount = (before: string, value: number | null, after = '') =>
  valueIsNumber(value) && value > 0 && `${before} ${value}${after}`;

const scores = (value: string) => value && `${value} баллов`;

const APPOINTMENT: { readonly [Answer in YesNo]?: string } = {
  [YesNo.YES]: 'Разрешаю',
  [YesNo.NO]: 'Не разрешаю',
};

const FIELD_TEXTS: { readonly [Field in Fields]: FieldTexts } = {
  LessonPlaceDistrict: {
    heading: 'Формат занятий',
    getValueText: ({ lessonPlaceRemote, lessonPlacePupil, lessonPlaceTeacher }) =>
      joined([
        lessonPlaceRemote && 'онлайн',
        lessonPlacePupil && 'на дому у ученика',
        lessonPlaceTeacher && 'у репетитора',
      ]),
  },
  MinMaxPrice: {
    heading: 'Цена за 60 минут',
    getValueText: ({ minPrice, maxPrice }) =>
      joined([amount('от', minPrice, ' ₽.'), amount('до', maxPrice, ' ₽.')], ' '),
  },
  District: { heading: 'Ваш район', getValueText: ({ homeMetro }) => homeMetro?.name },
  PupilAddress: { heading: 'Ваш адрес', getValueText: (_order, { pupilAddress }) => pupilAddress.value?.value },
  TravelDistanceOfThePupil: {
    heading: 'Как далеко вы готовы ехать к репетитору',
    getValueText: (_order, { travelDistanceOfThePupil }) => travelDistanceOfThePupil.value,
  },
  SubjectAddition: {
    heading: 'Цели занятий',
    getValueText: ({ subjectAdditions }, { subjectAdditionFreeText }) =>
      joined([...subjectAdditions.map(({ name }) => name), subjectAdditionFreeText.value]),
  },
  PupilCategory: { heading: 'Возраст ученика', getValueText: ({ pupilCategory }) => pupilCategory?.name },
  EducationalInstitution: {
    heading: 'Ваше учебное заведение',
    getValueText: (_order, { educationalInstitution: { value } }) => (typeof value === 'string' ? value : value?.name),
  },
  StudentCourse: {
    heading: 'Курс',
    getValueText: (_order, { studentCourse }) => chosen(STUDENT_COURSE_TEXTS_MAP, studentCourse.value),
  },
  DeadlineForExam: {
    heading: 'До экзамена осталось',
    getValueText: (_order, { deadlineForExam }) => chosen(DEADLINE_FOR_EXAM_TEXTS_MAP, deadlineForExam.value),
  },
  DaysOfWeeksAndHours: {
    heading: 'Желаемое время занятий',
    getValueText: (_order, { daysOfWeeksAndHours: { value } }) => value && getDaysOfWeeksAndHoursText(value),
  },
  Comments: {
    heading: 'Комментарии, информация об ученике',
    getValueText: (_order, { comments }) => comments.value,
  },
  LessonsPerWeek: {
    heading: 'Сколько занятий в неделю планируете',
    getValueText: ({ lessonsPerWeek }) => chosen(LESSONS_PER_WEEK_TEXTS_MAP, lessonsPerWeek),
  },
  KnowledgeLevel: {
    heading: 'Ваш уровень знаний',
    getValueText: ({ pupilKnowledgeLvl }) => chosen(KNOWLEDGE_LEVEL_TEXTS_MAP, pupilKnowledgeLvl),
  },
  ExamPreparationLevel: {
    heading: 'На какой уровень вы хотели бы сдать',
    getValueText: (_order, { examPreparationLevel }) =>
      chosen(EXAM_PREPARATION_LEVEL_TEXTS_MAP, examPreparationLevel.value),
  },
  CurrentScoresOnTheExam: {
    heading: 'Сколько баллов вы бы набрали сейчас',
    getValueText: (_order, { currentScoresOnTheExam }) => scores(currentScoresOnTheExam.value),
  },
  DesiredScoresOnTheExam: {
    heading: 'Сколько баллов планируете получить',
    getValueText: (_order, { desiredScoresOnTheExam }) => scores(desiredScoresOnTheExam.value),
  },
  TypeOfMathExam: {
    heading: 'Какой тип ЕГЭ планируете сдавать',
    getValueText: (_order, { typeOfMathExam }) => chosen(TYPE_OF_MATH_EXAM_TEXTS_MAP, typeOfMathExam.value),
  },
  TeacherSex: {
    heading: 'Пол репетитора',
    getValueText: ({ teacherSex }) => ACCEPTED_SEX_TEXTS_MAP.get(teacherSex),
  },
  MinMaxAge: {
    heading: 'Возраст репетитора',
    getValueText: ({ teacherAgeFrom, teacherAgeTo }) =>
      joined([amount('от', teacherAgeFrom), amount('до', teacherAgeTo)], ' '),
  },
  TeacherStatus: {
    heading: 'Статус репетитора (студент, аспирант, школьный учитель и т.д.)',
    getValueText: ({ teacherStatuses }) =>
      joined((teacherStatuses ?? []).map((status) => chosen(TEACHER_STATUSES_TEXTS_MAP, status))),
  },
  Area: { heading: 'Регион', getValueText: ({ area }) => area?.name },
  AppointTeacherToOrderWithoutClient: {
    heading: 'Разрешите передать ваш номер 1-2 репетиторам',
    buttonText: 'Разрешаю консультанту передать мой телефон 1-2 подходящим репетиторам',
    getValueText: (_order, { appointTeacherToOrderWithoutClient }) =>
      APPOINTMENT[appointTeacherToOrderWithoutClient.value],
  },
};

const texts = new Map<FieldName, FieldTexts>(Object.entries(FIELD_TEXTS));

export const getClientOrderEditorFieldsFieldHeading = ({ field }: { field: FieldName }) =>
  texts.get(field)?.heading ?? '';

export const getClientOrderEditorFieldsFieldButtonText = ({ field }: { field: FieldName }) =>
  texts.get(field)?.buttonText ?? getClientOrderEditorFieldsFieldHeading({ field });

/** What a client's order says of a field; null where it says nothing. */
export const getClientOrderEditorFieldsFieldText = ({
  field,
  order,
  orderParamsAdditionalPropertiesObject: properties,
}: {
  field: FieldName;
  order: OrderForClient | null | undefined;
  orderParamsAdditionalPropertiesObject: OrderParamsAdditionalPropertiesObject | null | undefined;
}) => {
  if (!order || !properties) return null;
  // Any age is a value too, which has no words.
  const withoutWords = field === Fields.MinMaxAge ? '' : null;
  return texts.get(field)?.getValueText(order, properties) || withoutWords;
};
