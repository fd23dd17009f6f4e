/*
 * Draws the choice of stations with none chosen, with two chosen, and with the same two for a
 * teacher who travels.
 */
import { StationsInRangeSelect } from '../../src/widgets';
import { Kept, type States } from '../exhibit';
import { world } from '../samples';

type Stations = Parameters<typeof StationsInRangeSelect>[0]['stationsInRange'];

/**
 * The ids are places in this list, not ids of stations. The walk times come out as 0 and 7, so a
 * zero time is shown too.
 */
const chosen: Stations = world.districts
  .filter(({ areaId }) => areaId === 1)
  .slice(0, 2)
  .map((station, index) => ({ id: index, name: station.name, station, walkTime: index * 7, transportTime: null }));

/**
 * The message follows the kept list: an empty one asks for a district, any other for a distance.
 */
const select = (from: Stations, isExternalLessons = true) => (
  <Kept<Stations> from={from}>
    {(stationsInRange, onChange) => (
      <StationsInRangeSelect
        areaId={1}
        isExternalLessons={isExternalLessons}
        stationsInRange={stationsInRange}
        onSetStationsInRange={onChange}
        invalidMessage={
          stationsInRange.length ? 'Укажите хотя бы одно расстояние от метро' : 'Укажите хотя бы один район'
        }
      />
    )}
  </Kept>
);

export const size = { width: 660 };

export const states: States = {
  'none chosen': select([]),
  'near the metro': select(chosen),
  'where the teacher travels': select(chosen, false),
};
