import type { DistrictData, EditableStationInRange } from '../../api';

export type StationInRange = EditableStationInRange;

/** Minutes by the id of the district, since the entries' own ids change with each report. */
export type Minutes = Readonly<Record<number, number | null>>;

export const getSelectedStations = (stations: readonly StationInRange[]) => stations.map(({ station }) => station);

export const getStationsWalkTimesFromStationsInRange = (stations: readonly StationInRange[]): Minutes =>
  Object.fromEntries(stations.map(({ station, walkTime }) => [station.id, walkTime]));

export const getStationsTransportTimesFromStationsInRange = (stations: readonly StationInRange[]): Minutes =>
  Object.fromEntries(stations.map(({ station, transportTime }) => [station.id, transportTime]));

/** The list as it is reported, with new ids: -1, -2, -3. */
export const getStationsInRange = (
  districts: readonly DistrictData[],
  walkTimes: Minutes,
  transportTimes: Minutes,
): StationInRange[] =>
  districts.map(({ id, name, type, metroLineColor, metroLineId }, index) => ({
    id: -(index + 1),
    name,
    station: { id, name, type, metroLineColor, metroLineId },
    walkTime: walkTimes[id] ?? 0,
    transportTime: transportTimes[id] ?? 0,
  }));
