// The `purpose` that teachers read of an order whose client has edited it.

import type { OrderParams, OrderParamsAdditionalPropertiesObject, PurposeData } from '../../api/records/orderParams';
import type { NamedItem } from '../../api/records/reference';
import {
  DEADLINE_FOR_EXAM_MAP,
  EXAM_PREPARATION_LEVEL_MAP,
  KNOWLEDGE_LEVEL_MAP,
  PUPIL_CATEGORY_ID_MAP,
  PURPOSES,
  STUDENT_COURSE_MAP,
  TYPE_OF_MATH_EXAM_MAP,
} from '../constants';
import { toggleItemInArr } from '../editing/toggles';
import { listOrEmpty } from '../order/storedValues';
import { buildOrFallBack, type FailureListener } from '../tools/failure';

export const ORDER_PARAMS_PURPOSE_SEPARATOR = ', ';
export const PURPOSE_SEPARATOR = ORDER_PARAMS_PURPOSE_SEPARATOR;

export const getPurposesNamesArrayFromPurposesData = ({ purposesData }: { purposesData: readonly PurposeData[] }) =>
  purposesData.map(({ name }) => name);

export const getPurposeFromPurposesNamesArray = ({ purposesNamesArray }: { purposesNamesArray: readonly string[] }) =>
  purposesNamesArray.join(PURPOSE_SEPARATOR);

const getGoals = ({ purposesData, purposesFreeText }: OrderParamsAdditionalPropertiesObject) => {
  const names = getPurposesNamesArrayFromPurposesData({ purposesData: purposesData.value });
  const ownWords = purposesFreeText.value ? [purposesFreeText.value] : [];
  return getPurposeFromPurposesNamesArray({ purposesNamesArray: [...names, ...ownWords] });
};

type Items = readonly NamedItem[] | null | undefined;

/** Ids that the list doesn't hold have no name. */
export const getChosenNames = (ids: readonly number[], items: Items) =>
  listOrEmpty(ids)
    .flatMap((id) => listOrEmpty(items).find((item) => item.id === id)?.name ?? [])
    .join(', ');

type Order = {
  orderParams: OrderParams;
  orderParamsAdditionalPropertiesObject: OrderParamsAdditionalPropertiesObject;
  /** What the order's subject offers to its pupil category. */
  additions: Items;
  divisions: Items;
};

/** What the lessons are for, in the words that teachers read. A value that is not set (0, null or "") has no line. */
const getPurposeText = ({
  orderParams: { pupilCategoryId, knowledgeLevel, subjectDivisionIds, subjectAdditionIds },
  orderParamsAdditionalPropertiesObject: properties,
  additions,
  divisions,
}: Order) => {
  const examPreparationLevel = properties.examPreparationLevel.value;
  const deadlineForExam = properties.deadlineForExam.value;
  const studentCourse = properties.studentCourse.value;
  const typeOfMathExam = properties.typeOfMathExam.value;

  const lines = [
    ['Цели', getGoals(properties)],
    ['Свободный выбор раздела', properties.subjectDivisionFreeText.value],
    ['Свободный выбор дополнения', properties.subjectAdditionFreeText.value],
    ['Разделы', getChosenNames(subjectDivisionIds, divisions)],
    ['Дополнения', getChosenNames(subjectAdditionIds, additions)],
    ['Категория ученика', pupilCategoryId && PUPIL_CATEGORY_ID_MAP.get(pupilCategoryId)],
    ['Уровень знаний', knowledgeLevel && KNOWLEDGE_LEVEL_MAP[knowledgeLevel]],
    ['Уровень экзамена', examPreparationLevel && EXAM_PREPARATION_LEVEL_MAP[examPreparationLevel]],
    ['До экзамена осталось', deadlineForExam && DEADLINE_FOR_EXAM_MAP[deadlineForExam]],
    ['Курс студента', studentCourse && STUDENT_COURSE_MAP[studentCourse]],
    ['Желаемый балл на экзамене', properties.desiredScoresOnTheExam.value],
    ['Текущий балл на экзамене', properties.currentScoresOnTheExam.value],
    ['Тип ЕГЭ по математике', typeOfMathExam && TYPE_OF_MATH_EXAM_MAP[typeOfMathExam]],
  ];
  return lines.map(([heading, text]) => (text ? `${heading}: ${text}.\n` : '')).join('');
};

/** The `purpose` of an order that is sent. After a failure it is empty and must not be saved. */
export const getOrderParamsPurposeField = ({ onFailure, ...order }: Order & { onFailure?: FailureListener }) =>
  buildOrFallBack(() => getPurposeText(order), '', onFailure);

export const getOrderParamsPurposeArr = (purposeText: string) => purposeText.split(ORDER_PARAMS_PURPOSE_SEPARATOR);

const getCompatibleNames = (purposeName: string, names: readonly string[]) => {
  const other = PURPOSES.OTHER.name;
  if (purposeName !== other) return names.filter((name) => name !== other);
  return names.includes(other) ? names : [];
};

/** Switches one purpose on or off in a text of purpose names. "другое" replaces the others, and any other replaces it. */
export const getOrderParamsPurposeString = (purposeName: string, purposeText: string, remove = false) => {
  const names = purposeText ? getOrderParamsPurposeArr(purposeText) : [];
  return toggleItemInArr(purposeName, getCompatibleNames(purposeName, names), remove).join(
    ORDER_PARAMS_PURPOSE_SEPARATOR,
  );
};
