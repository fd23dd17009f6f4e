/*
 * Supplies the sample places of study, with lists of specialities and countries. Universities and
 * schools are generated by position over the same localities, so their ids and names are the same
 * on each run for the same localities. Universities also carry faculties, which toInstitutionData
 * drops when only the common fields are wanted.
 */
import type { InstitutionData, NamedItem } from '../../src/api/records';
import { pick, repeat } from './sample';

export type Institution = InstitutionData & { divisions: NamedItem[] };

/**
 * The length of this list also sets how often the number in a university's name grows.
 */
const kinds = ['педагогический', 'технический', 'медицинский', 'лингвистический', 'экономический'];
const faculties = [
  'Математический факультет',
  'Физический факультет',
  'Химический факультет',
  'Биологический факультет',
  'Исторический факультет',
  'Филологический факультет',
  'Факультет иностранных языков',
  'Экономический факультет',
  'Юридический факультет',
  'Факультет психологии',
  'Факультет журналистики',
  'Факультет информатики',
];

/** The first city has half of them, so that its list is longer than one page shows. */
const cityOf = (localities: NamedItem[], position: number, count: number) =>
  position < count / 2 ? pick(localities, 0) : pick(localities, 1 + (position % 10));

export const createInstitutions = (localities: NamedItem[]): Institution[] =>
  repeat(40, (position) => {
    // The count must equal the number of repeats, because half of it is the border: positions 0 to
    // 19 get the first locality, and 25 gets index 1 + 25 % 10 = 6.
    const locality = cityOf(localities, position, 40);
    const kind = pick(kinds, position);
    // Keeps names of one kind apart: position 12 gives floor(12 / 5) + 1 = 3, and the numbers run
    // from 1 to 8.
    const number = Math.floor(position / kinds.length) + 1;
    // Each university has a block of 100 division ids: position 12 owns those from 21200. Every
    // seventh has an empty short name.
    return {
      id: 2000 + position,
      name: `${locality.name}: ${kind} университет № ${number}`,
      shortName: position % 7 === 6 ? '' : `${kind.charAt(0).toUpperCase()}У-${number}`,
      locality,
      divisions: faculties.map((name, index) => ({ id: 20000 + position * 100 + index, name })),
    };
  });

export const createSchools = (localities: NamedItem[]): InstitutionData[] =>
  repeat(40, (position) => ({
    id: 3000 + position,
    name: `Средняя школа № ${position * 7 + 1}`,
    shortName: position % 5 === 4 ? '' : `Школа ${position * 7 + 1}`,
    locality: cityOf(localities, position, 40),
  }));

export const specialities = [
  'Математика',
  'Прикладная математика',
  'Физика',
  'Химия',
  'Биология',
  'География',
  'История',
  'Филология',
  'Лингвистика',
  'Переводоведение',
  'Журналистика',
  'Психология',
  'Педагогика',
  'Дошкольное образование',
  'Начальное образование',
  'Логопедия',
  'Экономика',
  'Менеджмент',
  'Социология',
  'Политология',
  'Юриспруденция',
  'Информатика',
  'Программная инженерия',
  'Механика',
  'Архитектура',
  'Живопись',
  'Музыкальное искусство',
  'Актёрское искусство',
  'Физическая культура',
  'Востоковедение',
];

/**
 * Ids follow the order of the names, so one inserted in the middle renumbers those after it.
 */
export const countries: NamedItem[] = [
  'Великобритания',
  'Германия',
  'Испания',
  'Италия',
  'Канада',
  'Китай',
  'США',
  'Франция',
  'Швейцария',
  'Япония',
].map((name, position) => ({ id: position + 1, name }));

/**
 * Copies field by field, because an Institution also fits the parameter's type and would otherwise
 * keep its divisions.
 */
export const toInstitutionData = ({ id, name, shortName, locality }: InstitutionData): InstitutionData => ({
  id,
  name,
  shortName,
  locality,
});
