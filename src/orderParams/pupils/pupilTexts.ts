/*
 * Holds the labels for pupil categories, knowledge levels and student courses. Three lists of
 * value and label pairs feed both the lookup map and the grouped choices of the form, so a label
 * is written once and stays the same in both. For levels and courses a map without NOT_SET is
 * extended by one that has it.
 */
import { KnowledgeLevelId, PupilCategoryId, StudentCourse } from '../../enums';
import type { TextsOf } from '../tools/textsOf';

type Category = Exclude<PupilCategoryId, null>;
type CategoryText = readonly [value: Category, label: string];

/**
 * The order within this list and the two below is the order in which the choices appear.
 */
const PRESCHOOLERS: readonly CategoryText[] = [
  [PupilCategoryId.CHILDREN_1_3, '1-3 года'],
  [PupilCategoryId.CHILDREN_4_5, '4-5 лет'],
  [PupilCategoryId.CHILDREN_6_7, '6-7 лет'],
];

const SCHOOL_STUDENTS: readonly CategoryText[] = [
  [PupilCategoryId.SCHOOL_STUDENT_1, '1 класс'],
  [PupilCategoryId.SCHOOL_STUDENT_2, '2 класс'],
  [PupilCategoryId.SCHOOL_STUDENT_3, '3 класс'],
  [PupilCategoryId.SCHOOL_STUDENT_4, '4 класс'],
  [PupilCategoryId.SCHOOL_STUDENT_5, '5 класс'],
  [PupilCategoryId.SCHOOL_STUDENT_6, '6 класс'],
  [PupilCategoryId.SCHOOL_STUDENT_7, '7 класс'],
  [PupilCategoryId.SCHOOL_STUDENT_8, '8 класс'],
  [PupilCategoryId.SCHOOL_STUDENT_9, '9 класс'],
  [PupilCategoryId.SCHOOL_STUDENT_10, '10 класс'],
  [PupilCategoryId.SCHOOL_STUDENT_11, '11 класс'],
];

const STUDENTS_AND_ADULTS: readonly CategoryText[] = [
  [PupilCategoryId.STUDENTS, 'Студенты'],
  [PupilCategoryId.ADULTS, 'Взрослые'],
];

/**
 * Unlike the form choices, this has a text for NOT_SET, so an order without a category can be
 * shown too. A Map does not turn its keys into strings, so an id has to be looked up as it is and
 * not as text.
 */
export const PUPIL_CATEGORY_ID_MAP: ReadonlyMap<PupilCategoryId, string> = new Map<PupilCategoryId, string>([
  [PupilCategoryId.NOT_SET, 'не выбрано'],
  ...PRESCHOOLERS,
  ...SCHOOL_STUDENTS,
  ...STUDENTS_AND_ADULTS,
]);

/**
 * Turns pairs into the fields of a form: [CHILDREN_4_5, '4-5 лет'] becomes label "4-5 лет" with
 * value CHILDREN_4_5.
 */
const group = (legend: string, categories: readonly CategoryText[]) => ({
  legend,
  inputs: categories.map(([value, label]) => ({ label, value })),
});

/**
 * A category added to one of the lists appears here and in the map by itself; a new list has to be
 * added to both.
 */
export const PUPIL_CATEGORY_SELECT_DATA = [
  group('Дошкольники', PRESCHOOLERS),
  group('Школьники', SCHOOL_STUDENTS),
  group('Студенты и взрослые', STUDENTS_AND_ADULTS),
];

/**
 * Leaves out NOT_SET, so going through its entries gives real levels only.
 */
export const KNOWLEDGE_LEVEL_TEXTS_MAP: TextsOf<KnowledgeLevelId, KnowledgeLevelId.NOT_SET> = {
  [KnowledgeLevelId.BASIC]: 'с нуля',
  [KnowledgeLevelId.ELEMENTARY]: 'начальный',
  [KnowledgeLevelId.INTERMEDIATE]: 'средний',
  [KnowledgeLevelId.ADVANCED]: 'продвинутый',
};

/**
 * For showing a stored level, which may be NOT_SET.
 */
export const KNOWLEDGE_LEVEL_MAP: TextsOf<KnowledgeLevelId> = {
  ...KNOWLEDGE_LEVEL_TEXTS_MAP,
  [KnowledgeLevelId.NOT_SET]: 'не выбрано',
};

export const STUDENT_COURSE_TEXTS_MAP: TextsOf<StudentCourse, StudentCourse.NOT_SET> = {
  [StudentCourse.FIRST]: '1',
  [StudentCourse.SECOND]: '2',
  [StudentCourse.THIRD]: '3',
  [StudentCourse.FOURTH]: '4',
  [StudentCourse.FIFTH]: '5',
  [StudentCourse.SIXTH]: '6',
  [StudentCourse.SEVENTH]: '7',
  [StudentCourse.EIGHTH]: '8',
};

/**
 * Adds the text for a course that is not set, as the map of levels does.
 */
export const STUDENT_COURSE_MAP: TextsOf<StudentCourse> = {
  ...STUDENT_COURSE_TEXTS_MAP,
  [StudentCourse.NOT_SET]: 'не выбрано',
};
