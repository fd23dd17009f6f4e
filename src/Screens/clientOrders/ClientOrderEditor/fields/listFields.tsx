/*
 * Binds the searchable lists of the order editor to its slice: regions, districts, addresses and
 * institutions, along with the choice of lesson places. The search term, the items, the loading
 * flag and the errors come from the state, and typing or choosing goes back through the handlers,
 * so nothing is kept here. Lesson places are a set of bits: if 1 was set and the select reports 3,
 * then 3 ^ 1 = 2 is handed on, the one place that changed. The components that field makes draw
 * nothing until the order is loaded.
 */
import { View } from 'react-native';
import {
  filterAreasByAreaName,
  getAreasTexts,
  getDistrictsTexts,
  isNotSetLessonPlace,
  isOnlyRemoteLessonPlace,
  valueIsNumber,
} from '../../../../orderParams';
import { ADDRESSES_TEXTS, EDUCATIONAL_INSTITUTIONS_TEXTS } from '../../../../orderParams/constants';
import { ListWithTextInput } from '../../../../ui';
import { LessonPlaceSelect } from '../../../../widgets';
import { AddressList, DistrictList, InstitutionList } from '../../../../widgets/SearchLists';
import { field } from './field';

/**
 * The only list here that is filtered in place; the others hand the search term on. It doesn't
 * scroll itself, as it stands inside the scroll view of Quiz.
 */
export const AreaField = field(({ state, order, handlers }) => {
  const texts = getAreasTexts({ areaId: order.areaId });
  return (
    <ListWithTextInput
      scrollEnabled={false}
      textInputPlaceholder={texts.placeholder}
      searchTerm={state.areaSearchTerm}
      onSetSearchTerm={handlers.handleSetAreaSearchTerm}
      items={filterAreasByAreaName({ areas: state.areas, areaSearchTerm: state.areaSearchTerm })}
      itemValueKey="name"
      selectedItemId={order.areaId}
      onSetItem={({ item }) => handlers.handleSetArea({ area: item })}
      loading={state.loadingAreas || state.loadingCurrentArea}
      errors={[state.errorLoadingAreas, state.errorLoadingCurrentArea]}
      onRetry={() => {
        // The list of regions and the current region are two requests behind one retry button.
        // Each is repeated only if it failed, so a press after one failure doesn't load the other
        // again.
        if (state.errorLoadingAreas) handlers.handleLoadAreas();
        if (state.errorLoadingCurrentArea) handlers.handleLoadCurrentArea();
      }}
      emptyListText={texts.status.notFound}
    />
  );
});

/**
 * Also drawn inside LessonPlaceDistrictField, so a change here shows in both questions.
 */
export const DistrictField = field(({ state, order, handlers }) => {
  // The texts depend on the region and on its districts, so they change when another region is
  // loaded.
  const texts = getDistrictsTexts({ area: state.area, districts: state.districts });
  return (
    <DistrictList
      textInputLabel={texts.label}
      textInputPlaceholder={texts.placeholder}
      searchTerm={state.districtSearchTerm}
      onSetSearchTerm={handlers.handleSetDistrictSearchTerm}
      districts={state.districts}
      selectedItemId={order.districtId}
      onSetItem={({ item }) => handlers.handleSetDistrict({ district: item })}
      loading={state.loadingDistricts}
      errors={[state.errorLoadingDistricts]}
      onRetry={handlers.handleLoadDistricts}
      emptyListText={texts.status.empty}
    />
  );
});

/** Where the lessons may take place, and where that is unless they are online. */
export const LessonPlaceDistrictField = field(({ order: { lessonPlace }, handlers }) => (
  <View>
    <LessonPlaceSelect
      lessonPlace={lessonPlace}
      // The select tells all places, the editor takes those that have changed.
      onSetLessonPlace={({ lessonPlace: places }) =>
        handlers.handleSetLessonPlace({ lessonPlace: places ^ lessonPlace })
      }
    />
    {!isNotSetLessonPlace(lessonPlace) && !isOnlyRemoteLessonPlace(lessonPlace) && (
      <View style={{ marginTop: 25 }}>
        <DistrictField />
      </View>
    )}
  </View>
));

/**
 * The region comes from the order's params, while the chosen address is one of its additional
 * properties.
 */
export const PupilAddressField = field(({ state, order, properties, handlers }) => {
  // Before the first search an empty list doesn't mean that nothing was found. Without a region there is none to wait for.
  const isSearchable = valueIsNumber(order.areaId);
  // The items fall back to an empty list, which hides whether a search has been made, so
  // emptyListText looks at state.addresses itself. With a region and no search yet there is no
  // text; with a region and an empty result, or with no region at all, it says that nothing was
  // found. Without a region searchedTerm is left undefined too, as no search will answer the typed
  // text.
  return (
    <AddressList
      textInputPlaceholder={ADDRESSES_TEXTS.placeholder}
      searchTerm={state.addressSearchTerm}
      searchedTerm={isSearchable ? state.searchedAddressTerm : undefined}
      onSetSearchTerm={handlers.handleSetAddressSearchTerm}
      items={state.addresses ?? []}
      address={properties.pupilAddress.value}
      onSetItem={({ item }) => handlers.handleSetPupilAddress({ pupilAddress: item })}
      loading={state.loadingAddresses}
      errors={[state.errorLoadingAddresses]}
      onRetry={() => handlers.handleLoadAddresses({ atOnce: true })}
      emptyListText={isSearchable && !state.addresses ? undefined : ADDRESSES_TEXTS.status.notFound}
    />
  );
});

/**
 * Picking passes on the institution itself, not an object with an item as in the lists above, so a
 * typed name that the search doesn't know can be taken the same way. The retry asks for loading at
 * once, and its arrow function keeps whatever the list passes to onRetry away from the handler.
 */
export const EducationalInstitutionField = field(({ state, properties, handlers }) => (
  <InstitutionList
    textInputPlaceholder={EDUCATIONAL_INSTITUTIONS_TEXTS.placeholder}
    searchTerm={state.educationInstitutionSearchTerm}
    searchedTerm={state.searchedInstitutionTerm}
    onSetSearchTerm={handlers.handleSetEducationalInstitutionSearchTerm}
    items={state.educationalInstitutions ?? []}
    institution={properties.educationalInstitution.value}
    onPick={(educationalInstitution) => handlers.handleSetEducationalInstitution({ educationalInstitution })}
    loading={state.loadingEducationalInstitutions}
    errors={[state.errorLoadingEducationalInstitutions]}
    onRetry={() => handlers.handleLoadEducationalInstitutions({ atOnce: true })}
  />
));
