/*
 * Defines the subjects that can be taught, with their additions and divisions, and what the
 * subject search offers. Three helpers build a subject for each group with that group's usual
 * additions, and createSubjects lists them all. Search entries are then made from that list, with
 * phrases added whose ids start at 1001 to stay apart from the subjects. The converters at the end
 * cut subjects and parts down to the plain data that goes into profiles.
 */
import type { NamedItem, SearchSubjectData, SubjectData } from '../../src/api/records';
import { PupilCategoryId } from '../../src/enums';
import { SUBJECT_ADDITION_IDS, SUBJECTS_IDS } from '../../src/orderParams/constants';

/** An addition or division that only suits some pupils. */
export type SubjectPart = NamedItem & { categoryIds?: readonly number[] };

/**
 * The group is the heading the subject belongs to, one of the three constants below.
 */
export type Subject = NamedItem & { group: string; additions: SubjectPart[]; divisions: SubjectPart[] };

/**
 * Category ids, not class numbers: 11 and 12 are classes 10 and 11, because pupilCategories gives
 * each class an id one above its number.
 */
const SENIOR = [11, 12, PupilCategoryId.STUDENTS, PupilCategoryId.ADULTS];
const STUDENTS_AND_ADULTS = [PupilCategoryId.STUDENTS, PupilCategoryId.ADULTS];

/**
 * These parts are single objects shared by many subjects, so a change to one in place would show
 * in all of them.
 */
const ege: SubjectPart = { id: SUBJECT_ADDITION_IDS.EGE, name: 'ЕГЭ', categoryIds: SENIOR };
/**
 * By the same shift these are classes 7, 8 and 9.
 */
const oge: SubjectPart = { id: SUBJECT_ADDITION_IDS.OGE, name: 'ОГЭ (ГИА)', categoryIds: [8, 9, 10] };
/**
 * Without categoryIds a part is not limited to certain pupils.
 */
const olympiads: SubjectPart = { id: 45, name: 'подготовка к олимпиадам' };
const conversation: SubjectPart = { id: 50, name: 'разговорная речь' };
const business: SubjectPart = { id: 51, name: 'деловой язык', categoryIds: STUDENTS_AND_ADULTS };
const lessonsHelp: SubjectPart = { id: 52, name: 'помощь с уроками' };

/** A teacher must choose a division, so nearly every subject has one. */
const wholeCourse = (subjectId: number): SubjectPart => ({ id: 200 + subjectId, name: 'общий курс' });

const LANGUAGES = 'Языки';
const SCHOOL = 'Школьные предметы';
const OTHER = 'Творчество и развитие';

/**
 * All languages get the same four additions and a single division, whose id is 200 plus the
 * subject's id.
 */
const language = (id: number, name: string): Subject => ({
  id,
  name,
  group: LANGUAGES,
  additions: [ege, oge, conversation, business],
  divisions: [wholeCourse(id)],
});
/**
 * The default division is built from the id given just before it. A list passed in replaces it
 * entirely, so maths and physics have no general course.
 */
const school = (id: number, name: string, divisions = [wholeCourse(id)]): Subject => ({
  id,
  name,
  group: SCHOOL,
  additions: [ege, oge, olympiads],
  divisions,
});
/**
 * Here it is the additions that can be replaced, while the division is always the general course.
 */
const other = (id: number, name: string, additions: SubjectPart[] = [lessonsHelp]): Subject => ({
  id,
  name,
  group: OTHER,
  additions,
  divisions: [wholeCourse(id)],
});

/**
 * Named apart because subjectsOf hands out these two by their own rules and keeps them from the
 * teachers who share the rest.
 */
export const JAPANESE = SUBJECTS_IDS.JAPANESE;
export const MATHS = SUBJECTS_IDS.MATH;
/** Nobody teaches it, and it has neither additions nor divisions. */
export const CHESS = 42;

/**
 * The order is relied on: subjectsOf takes indexes 0 to 3 for teacher 2, and 11 and 12, physics
 * and computer science, for teacher 3. Add new subjects after those, or these teachers change what
 * they teach. Chess overrides the helper's lists with empty ones, which also keeps it out of the
 * random-looking shares of other teachers.
 */
export const createSubjects = (): Subject[] => [
  language(SUBJECTS_IDS.ENGLISH, 'Английский язык'),
  language(SUBJECTS_IDS.GERMAN, 'Немецкий язык'),
  language(SUBJECTS_IDS.FRENCH, 'Французский язык'),
  language(SUBJECTS_IDS.ITALIAN, 'Итальянский язык'),
  language(SUBJECTS_IDS.SPANISH, 'Испанский язык'),
  language(SUBJECTS_IDS.CHINESE, 'Китайский язык'),
  language(JAPANESE, 'Японский язык'),
  language(SUBJECTS_IDS.RARE_FOREIGN_LANG, 'Редкие иностранные языки'),
  language(SUBJECTS_IDS.RUSSIAN_AS_A_FOREIGN_LANGUAGE, 'Русский язык как иностранный'),
  school(MATHS, 'Математика', [
    { id: 101, name: 'алгебра' },
    { id: 102, name: 'геометрия' },
    { id: 103, name: 'теория вероятностей' },
    { id: 104, name: 'высшая математика', categoryIds: STUDENTS_AND_ADULTS },
    { id: 105, name: 'математический анализ', categoryIds: STUDENTS_AND_ADULTS },
  ]),
  school(SUBJECTS_IDS.RUSSIAN, 'Русский язык'),
  school(SUBJECTS_IDS.PHYSICS, 'Физика', [{ id: 106, name: 'механика' }]),
  school(SUBJECTS_IDS.COMPUTER_SCIENCE_OR_PROGRAMMING, 'Информатика и программирование'),
  school(SUBJECTS_IDS.CHEMISTRY, 'Химия'),
  school(SUBJECTS_IDS.BIOLOGY, 'Биология'),
  school(SUBJECTS_IDS.HISTORY, 'История'),
  school(SUBJECTS_IDS.SOCIAL_SCIENCE, 'Обществознание'),
  school(SUBJECTS_IDS.LITERATURE, 'Литература'),
  school(SUBJECTS_IDS.GEOGRAPHY, 'География'),
  school(SUBJECTS_IDS.ECONOMICS, 'Экономика'),
  school(SUBJECTS_IDS.PRIMARY_SCHOOL, 'Начальная школа'),
  other(SUBJECTS_IDS.MUSIC, 'Музыка', [
    {
      id: SUBJECT_ADDITION_IDS.PREPARATION_FOR_ADMISSION_MUSIC_SCHOOL,
      name: 'подготовка к поступлению в муз. уч. заведения',
    },
  ]),
  other(SUBJECTS_IDS.SPEECH_THERAPIST, 'Логопед'),
  other(SUBJECTS_IDS.OTHER, 'Другое'),
  other(SUBJECTS_IDS.ART, 'Рисование', [
    {
      id: SUBJECT_ADDITION_IDS.PREPARATION_FOR_ADMISSION_ART_UNIVERSITY,
      name: 'подготовка к поступлению в худ. вуз',
    },
  ]),
  other(SUBJECTS_IDS.ACTIVITIES_WITH_PRESCHOOLERS, 'Занятия с дошкольниками'),
  other(SUBJECTS_IDS.SPORTS_AND_FITNESS, 'Спорт и фитнес'),
  other(40, 'Актёрское мастерство'),
  other(41, 'Черчение'),
  { ...other(CHESS, 'Шахматы'), additions: [], divisions: [] },
];

/** What the subject search finds: every subject by its name, and phrases that stand for more. */
export const createSearchSubjects = (subjects: Subject[]): SearchSubjectData[] => [
  ...subjects.map(({ id, name }) => ({
    id,
    name,
    subject: { id },
    categoryIds: [],
    additionIds: [],
    divisionIds: [],
  })),
  { id: 1001, name: 'ЕГЭ по математике', subject: { id: MATHS }, categoryIds: [], additionIds: [1], divisionIds: [] },
  {
    id: 1002,
    name: 'Английский язык для взрослых и студентов',
    subject: { id: SUBJECTS_IDS.ENGLISH },
    categoryIds: STUDENTS_AND_ADULTS,
    additionIds: [],
    divisionIds: [],
  },
  {
    id: 1003,
    name: 'Математика для себя',
    subject: { id: MATHS },
    categoryIds: null,
    additionIds: null,
    divisionIds: null,
  },
];

/**
 * Makes a new object with just these two properties, which leaves out categoryIds.
 */
const named = ({ id, name }: NamedItem): NamedItem => ({ id, name });

/**
 * Keeps the order and gives an empty list for an empty one, so it works for chess too.
 */
export const toNamedItems = (items: readonly NamedItem[]) => items.map(named);

/**
 * Leaves out the group as well as the categoryIds of the parts; code that needs either must work
 * with the Subject itself.
 */
export const toSubjectData = ({ id, name, additions, divisions }: Subject): SubjectData => ({
  id,
  name,
  additions: toNamedItems(additions),
  divisions: toNamedItems(divisions),
});
