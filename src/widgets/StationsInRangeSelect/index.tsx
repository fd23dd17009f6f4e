/*
 * Lets a person pick districts of a region and, for metro stations, enter the minutes to them. The
 * parent owns the list: on each drawing the stations and both tables of minutes are derived from
 * stationsInRange, and each change reports a complete new list. The districts on offer are loaded
 * by region and sorted before they reach MultiSelect.
 */
import { mdiPlusCircleOutline } from '@mdi/js';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { type DistrictData, getDistrictsShortMW } from '../../api';
import { mediaQueries } from '../../app/theme';
import { DistrictType } from '../../enums';
import { filterDistrictBySearchTerm, getSortedDistrictsByTypeAndName } from '../../orderParams';
import { FormFieldInvalidMessage, LightButtonWithIcon, MultiSelect, useMediaQuery } from '../../ui';
import { useList } from '../Lookups/hooks';
import { lookupFailure } from '../Lookups/LookupFailure';
import { idOf, nameOf } from '../Lookups/LookupSelect';
import { StationItem } from './StationItem';
import {
  getSelectedStations,
  getStationsInRange,
  getStationsTransportTimesFromStationsInRange,
  getStationsWalkTimesFromStationsInRange,
  type StationInRange,
} from './stations';

const MOST = 3;

/**
 * Asks for districts whenever the region changes. Null and undefined ask for nothing, while a
 * region with id 0 would be asked for, because the test is on the type and not on truth.
 */
const useDistricts = (areaId: number | null | undefined) => {
  const { load, ...districts } = useList<DistrictData, number>({
    ask: async (id) => getSortedDistrictsByTypeAndName(await getDistrictsShortMW({ areaId: id })),
  });
  useEffect(() => {
    if (typeof areaId === 'number') load(areaId);
  }, [areaId, load]);
  // Repeats the request for the current region after a failure, and does nothing when there is no
  // region.
  return { ...districts, reload: () => typeof areaId === 'number' && load(areaId) };
};

const matches = (term: string, district: DistrictData) => filterDistrictBySearchTerm(term, district, true);

type StationsInRangeSelectProps = {
  /** The region whose districts are offered. */
  areaId?: number | null;
  /** Pupils come to this address: they want to know how far the metro is. */
  isExternalLessons: boolean;
  stationsInRange: readonly StationInRange[];
  /** Receives the whole new list. */
  onSetStationsInRange: (stations: StationInRange[]) => void;
  /**
   * Stands below the button while nothing is chosen. Later it moves to those cards that show
   * minutes and have neither time filled in.
   */
  invalidMessage?: string;
};

/** Up to three districts or metro stations near an address. */
export const StationsInRangeSelect = ({
  areaId,
  isExternalLessons,
  stationsInRange,
  onSetStationsInRange,
  invalidMessage,
}: StationsInRangeSelectProps) => {
  const { found, loading, failed, reload } = useDistricts(areaId);
  const { desktop } = useMediaQuery(mediaQueries);
  const selected = getSelectedStations(stationsInRange);
  const walkTimes = getStationsWalkTimesFromStationsInRange(stationsInRange);
  const transportTimes = getStationsTransportTimesFromStationsInRange(stationsInRange);

  // Picks, removals and edits of minutes all end here. Minutes left out of the call stay as they
  // are and are found by district id: with walk times { 5: 7 }, reporting districts 5 and 9 gives
  // 7 and 0 minutes.
  const report = (districts: readonly DistrictData[], walk = walkTimes, transport = transportTimes) =>
    onSetStationsInRange(getStationsInRange(districts, walk, transport));

  // Removal compares objects and not ids, which works because station comes from the same selected
  // array that is filtered. An edit copies the table and replaces one id, so the props aren't
  // changed in place.
  const cards = selected.map((station) => {
    const { id, name, type } = station;
    // A missing or null time is shown as 0, and one time above 0 is enough: 0 on foot and 12 by
    // transport clear the message, 0 and 0 keep it.
    const walkTime = walkTimes[id] ?? 0;
    const transportTime = transportTimes[id] ?? 0;
    return (
      <View key={id} style={desktop ? styles.half : styles.whole}>
        <StationItem
          name={name}
          onRemove={() => report(selected.filter((other) => other !== station))}
          showTimeToMetro={isExternalLessons && type === DistrictType.MetroStation}
          walkTime={walkTime}
          onChangeWalkTime={(minutes) => report(selected, { ...walkTimes, [id]: minutes })}
          transportTime={transportTime}
          onChangeTransportTime={(minutes) => report(selected, walkTimes, { ...transportTimes, [id]: minutes })}
          invalidMessage={walkTime || transportTime ? '' : invalidMessage}
        />
      </View>
    );
  });

  // The cards serve as the form field of MultiSelect. At three stations the add button goes away,
  // and removing a card brings it back.
  return (
    <MultiSelect
      data={found}
      selected={selected}
      maxSelected={MOST}
      onSelect={report}
      placeholder="Районы и станции метро"
      getTitle={nameOf}
      keyExtractor={idOf}
      filter={matches}
      loading={loading}
      failure={lookupFailure(failed, reload)}
      renderFormField={({ onPress }) => (
        <View>
          <View style={styles.cards}>{cards}</View>
          {selected.length < MOST && (
            <LightButtonWithIcon text="Добавить" icon={mdiPlusCircleOutline} onPress={onPress} />
          )}
          {selected.length === 0 && <FormFieldInvalidMessage>{invalidMessage}</FormFieldInvalidMessage>}
        </View>
      )}
    />
  );
};

/**
 * Two cards of 49% leave 2% of the row, which space-between turns into the gap between them.
 */
const styles = StyleSheet.create({
  cards: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 15 },
  half: { width: '49%' },
  whole: { width: '100%' },
});
