/*
 * Lists the pupil categories and knowledge levels that teachers choose from, youngest and lowest
 * first.
 */
import type { NamedItem } from '../../src/api/records';
import { KnowledgeLevelId, PupilCategoryId } from '../../src/enums';
import { repeat } from './sample';

/**
 * A school class has an id one above its number: class 1 is 2, class 11 is 12. Teachers' lists
 * drop entries from the start, so keep the order by age.
 */
export const pupilCategories: NamedItem[] = [
  { id: PupilCategoryId.CHILDREN_1_3, name: 'дети 1-3 лет' },
  { id: PupilCategoryId.CHILDREN_4_5, name: 'дети 4-5 лет' },
  { id: PupilCategoryId.CHILDREN_6_7, name: 'дети 6-7 лет' },
  ...repeat(11, (position) => ({ id: position + 2, name: `${position + 1} класс` })),
  { id: PupilCategoryId.STUDENTS, name: 'студенты' },
  { id: PupilCategoryId.ADULTS, name: 'взрослые' },
];

/**
 * Teachers take the first two to four.
 */
export const knowledgeLevels: NamedItem[] = [
  { id: KnowledgeLevelId.BASIC, name: 'с нуля' },
  { id: KnowledgeLevelId.ELEMENTARY, name: 'начальный' },
  { id: KnowledgeLevelId.INTERMEDIATE, name: 'средний' },
  { id: KnowledgeLevelId.ADVANCED, name: 'продвинутый' },
];
