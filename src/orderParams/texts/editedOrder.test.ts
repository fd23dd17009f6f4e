/*
 * Checks the two texts written for an edited order, its purpose and its information, along with
 * the helpers for purposes and hours. Full cases send stored sample orders through conversion and
 * parsing and compare the whole text, so the order of lines, full stops and breaks count. Small
 * cases start from the defaults and change a value or two, which shows what each one adds. The
 * last test damages the input and expects an empty text and one call of the failure listener.
 */
import { describe, expect, it, vi } from 'vitest';
import type { AdditionalPropertyValues, OrderParams, RemoteExistingOrderParams } from '../../api/records/orderParams';
import {
  DEFAULT_ORDER_PARAMS,
  DEFAULT_ORDER_PARAMS_ADDITIONAL_PROPERTIES_OBJECT as DEFAULTS,
  PURPOSES,
} from '../constants';
import { getExistingOrderParamsFromRemoteExistingOrderParams } from '../order/existingOrder';
import { parseOrderParamsAdditionalProperties } from '../order/sentProperties';
import '../frozenVocabulary';
import { englishOrder, mathsOrder } from '../order/sampleOrders';
import { getHoursRangeString } from '../schedule/scheduleText';
import { getOrderParamsInformationField } from './editedOrderInformation';
import {
  getOrderParamsPurposeArr,
  getOrderParamsPurposeField,
  getOrderParamsPurposeString,
} from './editedOrderPurpose';

const divisions = [
  { id: 7, name: 'алгебра' },
  { id: 5, name: 'геометрия' },
];
const additions = [{ id: 1, name: 'ЕГЭ' }];

/**
 * The record is converted first, because the parsing of the properties works on the converted
 * order's additionalProperties.
 */
const stored = (remoteExistingOrderParams: RemoteExistingOrderParams) => {
  const orderParams = getExistingOrderParamsFromRemoteExistingOrderParams({ remoteExistingOrderParams });
  const orderParamsAdditionalPropertiesObject = parseOrderParamsAdditionalProperties({
    orderParamsAdditionalProperties: orderParams.additionalProperties,
  });
  return { orderParams, orderParamsAdditionalPropertiesObject, additions, divisions };
};

const order = (fields: Partial<OrderParams> = {}, values: Partial<AdditionalPropertyValues> = {}) => {
  // Borrows the remaining fields of the comments property for each entry; the texts read only
  // value, so the borrowed ones don't matter here.
  const entries = Object.entries(values).map(([name, value]) => [name, { ...DEFAULTS.comments, name, value }]);
  return {
    orderParams: { ...DEFAULT_ORDER_PARAMS, ...fields },
    orderParamsAdditionalPropertiesObject: { ...DEFAULTS, ...Object.fromEntries(entries) },
    additions,
    divisions,
  };
};

describe('the purpose of an order', () => {
  it('tells all that an order holds', () => {
    // "геометрия" (5) comes before "алгебра" (7) although the list above has them the other way
    // round: names follow the order's ids, not the list.
    expect(getOrderParamsPurposeField(stored(mathsOrder))).toBe(
      `Цели: улучшить оценки, для себя, поступить в вуз.
Свободный выбор раздела: теория чисел.
Свободный выбор дополнения: олимпиады.
Разделы: геометрия, алгебра.
Дополнения: ЕГЭ.
Категория ученика: 11 класс.
Уровень знаний: средний.
До экзамена осталось: Несколько месяцев.
Желаемый балл на экзамене: 80-100.
Текущий балл на экзамене: 30-60.
Тип ЕГЭ по математике: профильный ЕГЭ.
`,
    );
    expect(getOrderParamsPurposeField(stored(englishOrder))).toBe(
      'Категория ученика: Студенты.\nУровень знаний: средний.\nУровень экзамена: B2.\nКурс студента: 3.\n',
    );
  });

  // Row four has a division id but no list of divisions, and an addition id 2 that its list lacks;
  // neither gets a line. Row five has null in place of the ids, passed through JSON.parse to get
  // past the type.
  it.each([
    [order(), ''],
    [order({}, { purposesFreeText: 'сдать зачёт' }), 'Цели: сдать зачёт.\n'],
    [order({}, { purposesData: [PURPOSES.FOR_WORK] }), 'Цели: для работы.\n'],
    [{ ...order({ subjectDivisionIds: [7], subjectAdditionIds: [2] }), divisions: undefined }, ''],
    [order({ subjectDivisionIds: JSON.parse('null'), knowledgeLevel: 1 }), 'Уровень знаний: с нуля.\n'],
  ])('has no line for what is not set (%#)', (input, text) => {
    expect(getOrderParamsPurposeField(input)).toBe(text);
  });

  // Choosing "другое" drops the other names, and choosing another name drops "другое". A name that
  // is already there is taken away, while remove never adds: with "для себя" not in the text, the
  // text stays as it was.
  it.each([
    ['другое', 'улучшить оценки, для себя', false, 'другое'],
    ['другое', 'другое', false, ''],
    ['для себя', 'другое', false, 'для себя'],
    ['для себя', 'улучшить оценки, для себя', false, 'улучшить оценки'],
    ['для себя', 'улучшить оценки', true, 'улучшить оценки'],
    ['для себя', '', false, 'для себя'],
  ])('switches "%s" in "%s" (remove: %s)', (name, text, remove, expected) => {
    expect(getOrderParamsPurposeString(name, text, remove)).toBe(expected);
  });

  it('is split at a comma with a blank only', () => {
    expect(getOrderParamsPurposeArr('ВПР, для себя,для работы')).toEqual(['ВПР', 'для себя,для работы']);
  });
});

describe('the information of an order', () => {
  it('tells all that an order holds', () => {
    expect(getOrderParamsInformationField(stored(mathsOrder))).toBe(
      `Ищу репетитора не для себя.
Адрес ученика: улица Мира, 5.
Как далеко могу ехать к репетитору: две станции.
Желаемое время для занятий:
Пн: 9:00 - 11:00, 14:00 - 15:00
Вс: 23:00 - 00:00
Пожелания: Нужен спокойный человек.
Количество занятий в неделю: 2.
Опыт репетитора: от 5 лет.
Возраст репетитора: от 25 лет до 50 лет.
Пол репетитора: Женский.
Нужна помощь консультанта.
Мотивация: сильно.
Об ученике: хорошист.
Учебное заведение: Школа № 57`,
    );
  });

  // Typed as number, so the compiler doesn't hold the literal 99 against the values that
  // lessonsPerWeek knows.
  const valueOfALaterVersion: number = 99;
  const lessons = 'Количество занятий в неделю: 1-2.\n';
  const anyAge = 'Возраст репетитора: не важно.\n';
  const anySex = 'Пол репетитора: Не важно.\n';
  // JSON.stringify leaves out a key whose value is undefined, so clientIsTutee is absent
  // altogether and not merely empty.
  const withoutAnswers: typeof DEFAULTS = JSON.parse(
    JSON.stringify({ ...DEFAULTS, clientIsTutee: undefined, answersToQuestionsInTheChat: { value: null } }),
  );

  // Zero counts as a value: minAge 0 gives "от 0 лет" and minExperience 0 gives "не важно". A
  // number that has no text, such as 99 lessons or an experience of 3, drops its line.
  it.each([
    [order(), lessons + anyAge + anySex],
    [{ ...order(), orderParamsAdditionalPropertiesObject: withoutAnswers }, lessons + anyAge + anySex],
    [order({ minAge: 0 }), `${lessons}Возраст репетитора: от 0 лет.\n${anySex}`],
    [order({ maxAge: 22 }), `${lessons}Возраст репетитора: до 22 года.\n${anySex}`],
    [order({ minExperience: 0 }), `${lessons}Опыт репетитора: не важно.\n${anyAge}${anySex}`],
    [order({ lessonsPerWeek: 0, teacherSex: 3 }), `Количество занятий в неделю: пока не знаю.\n${anyAge}`],
    [order({ lessonsPerWeek: valueOfALaterVersion, minExperience: 3 }), anyAge + anySex],
    [order({}, { clientIsTutee: 1 }), `Ищу репетитора для себя.\n${lessons}${anyAge}${anySex}`],
    [order({}, { educationalInstitution: 'МГТУ' }), `${lessons}${anyAge}${anySex}Учебное заведение: МГТУ`],
  ])('tells the age always and the rest as far as it is known (%#)', (input, text) => {
    expect(getOrderParamsInformationField(input)).toBe(text);
  });
});

// Each number stands for the hour that starts then, so 22 and 23 run until 00:00, and 0 to 22
// until 23:00. The frozen list is unsorted and holds 10 twice; sorting it in place would throw.
it.each([
  [[], ''],
  [[22, 23], '22:00 - 00:00'],
  [Array.from({ length: 23 }, (_, hour) => hour), '0:00 - 23:00'],
  [Array.from({ length: 24 }, (_, hour) => hour), 'В любое время'],
  [Object.freeze([14, 10, 9, 10]), '9:00 - 11:00, 14:00 - 15:00'],
])('tells the hours %j as "%s"', (hours, text) => {
  expect(getHoursRangeString(hours)).toBe(text);
});

it.each([
  ['purpose', getOrderParamsPurposeField],
  ['information', getOrderParamsInformationField],
])('tells whoever wants to save that the %s is not to be saved', (_, getText) => {
  const consoleError = vi.spyOn(console, 'error').mockReturnValue();
  const onFailure = vi.fn();
  // There is no properties object at all, so both functions throw at their first read from it.
  const damaged: ReturnType<typeof order> = JSON.parse('{ "orderParams": {} }');

  expect(getText({ ...damaged, onFailure })).toBe('');
  expect(onFailure).toHaveBeenCalledOnce();
  expect(consoleError).toHaveBeenCalledOnce();
  // Otherwise the spy could carry its call into the next row, where exactly one is expected.
  consoleError.mockRestore();
});
