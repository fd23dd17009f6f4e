/*
 * Holds the Russian texts for exam deadlines, language levels and kinds of maths exam, and the
 * score ranges to choose from. Two of the order tables extend their button tables with a text for
 * `NOT_SET`; the deadline tables differ in their capital letters instead.
 */
import { DeadlineForExam, ExamPreparationLevel, TypeOfMathExam } from '../../enums';
import type { TextsOf } from '../tools/textsOf';

// The `..._MAP` tables serve the texts sent with an order, the `..._TEXTS_MAP` tables the buttons and field values.

export const DEADLINE_FOR_EXAM_MAP: TextsOf<DeadlineForExam, DeadlineForExam.NOT_SET> = {
  [DeadlineForExam.LESS_THEN_ONE_MONTH]: 'Меньше месяца',
  [DeadlineForExam.MORE_THEN_ONE_MONTH]: 'Несколько месяцев',
  [DeadlineForExam.MORE_THEN_ONE_YEAR]: 'Год и больше',
};

export const DEADLINE_FOR_EXAM_TEXTS_MAP: TextsOf<DeadlineForExam, DeadlineForExam.NOT_SET> = {
  [DeadlineForExam.LESS_THEN_ONE_MONTH]: 'меньше месяца',
  [DeadlineForExam.MORE_THEN_ONE_MONTH]: 'несколько месяцев',
  [DeadlineForExam.MORE_THEN_ONE_YEAR]: 'год и больше',
};

export const EXAM_PREPARATION_LEVEL_TEXTS_MAP: TextsOf<ExamPreparationLevel, ExamPreparationLevel.NOT_SET> = {
  [ExamPreparationLevel.A1]: 'A1',
  [ExamPreparationLevel.A2]: 'A2',
  [ExamPreparationLevel.B1]: 'B1',
  [ExamPreparationLevel.B2]: 'B2',
  [ExamPreparationLevel.C1]: 'C1',
  [ExamPreparationLevel.C2]: 'C2',
};

/**
 * Spreading the button table keeps the level names in one place.
 */
export const EXAM_PREPARATION_LEVEL_MAP: TextsOf<ExamPreparationLevel> = {
  ...EXAM_PREPARATION_LEVEL_TEXTS_MAP,
  [ExamPreparationLevel.NOT_SET]: 'не выбрано',
};

export const TYPE_OF_MATH_EXAM_TEXTS_MAP: TextsOf<TypeOfMathExam, TypeOfMathExam.NOT_SET> = {
  [TypeOfMathExam.UNKNOWN]: 'пока не знаю',
  [TypeOfMathExam.PROFILE]: 'профильный ЕГЭ',
  [TypeOfMathExam.BASIC]: 'базовый ЕГЭ',
};

export const TYPE_OF_MATH_EXAM_MAP: TextsOf<TypeOfMathExam> = {
  ...TYPE_OF_MATH_EXAM_TEXTS_MAP,
  [TypeOfMathExam.NOT_SET]: '',
};

/**
 * Ids follow the position in the list and start at 1.
 */
const scoreChoices = (...scores: readonly string[]) =>
  scores.map((score, index) => ({ id: index + 1, value: score, label: score }));

/** The score that the pupil would reach now. */
export const EXAM_RESULT_SELECT_DATA = scoreChoices('0-30', '30-60', '60-80', '80-100');

/**
 * The lowest range is missing here, so the ids shift: "30-60" has id 1 in this list but 2 in the
 * one above. Ranges of the two lists must be compared by value.
 */
export const DESIRED_EXAM_RESULT_SELECT_DATA = scoreChoices('30-60', '60-80', '80-100');
