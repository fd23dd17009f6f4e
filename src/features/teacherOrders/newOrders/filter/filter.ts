import type { DistrictData, NamedItem } from '../../../../api';
import { LessonPlace } from '../../../../enums';

type ItemsById = ReadonlyMap<number, NamedItem>;

/** A subject with all that can be chosen within it, and what the teacher has chosen. */
export type FilterSubject = NamedItem & {
  divisions: ItemsById;
  additions: ItemsById;
  categories: ItemsById;
  knowledgeLevels: ItemsById;
  divisionIds: number[];
  additionIds: number[];
  categoryIds: number[];
  knowledgeLevelIds: number[];
  /** What is chosen, in words. Selectors fill it in. */
  details: string;
};

export type FilterDistrict = DistrictData & { details: string; includeNeighbourhood: boolean };

/** Maps, because they keep the order in which the teacher has chosen. */
export type Catalogues = {
  allSubjects: ReadonlyMap<number, FilterSubject>;
  /** Of the teacher's region. */
  allDistricts: ReadonlyMap<number, FilterDistrict>;
};

/** The filter as the teacher edits it. */
export type UiFilterObject = Catalogues & {
  subjects: ReadonlyMap<number, FilterSubject>;
  districts: ReadonlyMap<number, FilterDistrict>;
  areaId: number;
  /** Hide orders whose wishes on the teacher's sex, age and status the teacher does not meet. */
  hideUnsuitable: boolean;
  filterEnabled: boolean;
  lessonPlace: LessonPlace;
  minPrice: number;
  maxPrice: number;
  /** Null until the teacher has decided. */
  subscribeForMatches: boolean | null;
};

export const MAX_PRICE = 20_000;

export const initialFilter: UiFilterObject = {
  subjects: new Map(),
  districts: new Map(),
  areaId: 1,
  hideUnsuitable: false,
  filterEnabled: false,
  lessonPlace: LessonPlace.NOT_SET,
  minPrice: 0,
  maxPrice: MAX_PRICE,
  subscribeForMatches: null,
  allSubjects: new Map(),
  allDistricts: new Map(),
};
