// The `information` that teachers read of an order whose client has edited it.

import type {
  AdditionalPropertyValues,
  OrderParams,
  OrderParamsAdditionalPropertiesObject,
} from '../../api/records/orderParams';
import { type MinExperience, YesNo } from '../../enums';
import { LESSONS_PER_WEEK_MAP, MIN_EXPERIENCE_MAP, SEX_TEXTS_MAP } from '../constants';
import { listOrEmpty } from '../order/storedValues';
import { getDayOfWeeksAndHoursText } from '../schedule/scheduleText';
import { buildOrFallBack, type FailureListener } from '../tools/failure';
import { valueIsNumber } from '../tools/values';
import { getNumEnding } from './numEnding';

export const PUPIL_ADDRESS_TEXT_IN_INFORMATION_FIELD = 'Адрес ученика:';
export const TRAVEL_DISTANCE_OF_THE_PUPIL_IN_INFORMATION_FIELD = 'Как далеко могу ехать к репетитору:';

/**
 * A missing or empty text gives an empty string and not a blank line, so the parts can be joined
 * without filtering.
 */
const line = (text: string | null | undefined) => (text ? `${text}.\n` : '');

/**
 * The text is checked before the heading is put on; otherwise a missing one would be written out
 * as "Пожелания: null."
 */
const headedLine = (heading: string, text: string | null | undefined) => line(text && `${heading} ${text}`);

/**
 * Anything but YES or NO, undefined included, gives null and so no line.
 */
const getClientText = (clientIsTutee: YesNo | undefined) => {
  if (clientIsTutee === YesNo.YES) return 'Ищу репетитора для себя';
  return clientIsTutee === YesNo.NO ? 'Ищу репетитора не для себя' : null;
};

/**
 * Tested as a number and not for truth, because 0 has a text of its own, "не важно". A number
 * without a text gives undefined, and headedLine drops it.
 */
const getExperienceText = (minExperience: MinExperience | null) =>
  valueIsNumber(minExperience) ? MIN_EXPERIENCE_MAP[minExperience] : null;

/**
 * Ages 25 and 50 give "от 25 лет до 50 лет"; one bound alone gives its half. With neither, the
 * text is "не важно", so the age line is never missing. A bound of 0 counts as set.
 */
const getAgeText = ({ minAge, maxAge }: OrderParams) => {
  const bounds = [
    { word: 'от', age: minAge },
    { word: 'до', age: maxAge },
  ];
  const texts = bounds.flatMap(({ word, age }) =>
    valueIsNumber(age) ? `${word} ${age} ${getNumEnding(age, ['год', 'года', 'лет'])}` : [],
  );
  return texts.join(' ') || 'не важно';
};

/**
 * Each answer becomes "title: text." on a line of its own, with no break after the last one. Null
 * answers give an empty text.
 */
const getChatText = (answers: AdditionalPropertyValues['answersToQuestionsInTheChat']) =>
  listOrEmpty(answers)
    .map(({ question, text }) => `${question.title}: ${text}.`)
    .join('\n');

/** Typed, or picked from the list. */
export const getInstitutionText = (institution: AdditionalPropertyValues['educationalInstitution']) => {
  const name = typeof institution === 'string' ? institution : institution?.name;
  return name ? `Учебное заведение: ${name}` : '';
};

type Order = {
  orderParams: OrderParams;
  orderParamsAdditionalPropertiesObject: OrderParamsAdditionalPropertiesObject;
};

const getInformationText = ({ orderParams, orderParamsAdditionalPropertiesObject: properties }: Order) => {
  // The schedule spans several lines and ends without a full stop, so below it gets only a break
  // instead of going through line.
  const schedule = getDayOfWeeksAndHoursText(properties.daysOfWeeksAndHours.value ?? {});
  // Neither the chat nor the institution ends its line: a break stands between them only.
  const ending = [
    getChatText(properties.answersToQuestionsInTheChat.value),
    getInstitutionText(properties.educationalInstitution.value),
  ];

  // Every part but the last is empty or ends its own line, so nothing is put between them. With an
  // institution and no chat, the last part is just "Учебное заведение: МГТУ", without a break in
  // front.
  return [
    line(getClientText(properties.clientIsTutee?.value)),
    headedLine(PUPIL_ADDRESS_TEXT_IN_INFORMATION_FIELD, properties.pupilAddress.value?.value),
    headedLine(TRAVEL_DISTANCE_OF_THE_PUPIL_IN_INFORMATION_FIELD, properties.travelDistanceOfThePupil.value),
    schedule && `${schedule}\n`,
    headedLine('Пожелания:', properties.comments.value),
    headedLine('Количество занятий в неделю:', LESSONS_PER_WEEK_MAP[orderParams.lessonsPerWeek]),
    headedLine('Опыт репетитора:', getExperienceText(orderParams.minExperience)),
    headedLine('Возраст репетитора:', getAgeText(orderParams)),
    headedLine('Пол репетитора:', SEX_TEXTS_MAP.get(orderParams.teacherSex)),
    line(properties.phoneCounselingNeeded.value === YesNo.YES ? 'Нужна помощь консультанта' : null),
    ending.filter(Boolean).join('\n'),
  ].join('');
};

/** The `information` of an order that is sent. After a failure it is empty and must not be saved. */
export const getOrderParamsInformationField = ({ onFailure, ...order }: Order & { onFailure?: FailureListener }) =>
  buildOrFallBack(() => getInformationText(order), '', onFailure);
