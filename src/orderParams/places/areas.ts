/**
 * Ids of the areas that the district texts treat apart from the rest, with the label for each.
 * District labels are chosen by comparing an area's id with these.
 */
export const MOSCOW_AREA_ID = 1;
export const SPB_AREA_ID = 2;
export const CITIES_OF_RUSSIA_AREA_ID = 3;
export const DEFAULT_AREA_ID = MOSCOW_AREA_ID;

export const MOSCOW_AREA_ID_SELECT_LABEL = 'Укажите метро в Москве или населённый пункт в Московской области.';
export const SPB_AREA_ID_SELECT_LABEL =
  'Укажите метро в Санкт-Петербурге или населённый пункт в Ленинградской области.';
export const CITIES_OF_RUSSIA_AREA_ID_SELECT_LABEL = 'Укажите город';
