/*
 * Narrows the regions to those that match what was typed, and picks the texts of the region
 * chooser by whether a region is already set.
 */
import { nameMatches } from '../../app/names';
import { valueIsNumber } from '../tools/values';

type FilterAreas<Area> = { areas: readonly Area[] | null | undefined; areaSearchTerm: string };

/**
 * A list that is null or undefined counts as empty, so the result is an array either way.
 */
export const filterAreasByAreaName = <Area extends { name: string }>({ areas, areaSearchTerm }: FilterAreas<Area>) =>
  (areas ?? []).filter(({ name }) => nameMatches(name, areaSearchTerm));

export const getAreasTexts = ({ areaId }: { areaId?: number | null }) => ({
  buttonText: valueIsNumber(areaId) ? 'Изменить регион' : 'Выбрать регион',
  label: 'Укажите регион',
  placeholder: 'Введите название региона',
  status: { loading: 'Загрузка...', notFound: 'Не найдено ни одного региона.' },
});
