import { View, type ViewStyle } from 'react-native';
import type { AreaData, DistrictData } from '../../../../api';
import { useSelector } from '../../../../app/store';
import { mediaQueries } from '../../../../app/theme';
import { hasNoDistricts, Step } from '../../../../features/clientOrders/createOrder';
import { type StyleSets, useMediaQuery } from '../../../../ui';
import { AreaSelect } from '../../../../widgets';
import { DistrictList, NOTHING_FOUND } from '../../../../widgets/SearchLists';
import { takeTyped } from '../useForward';
import { StepScreen } from './StepScreen';
import { useMoveOn } from './useMoveOn';

const HEADING = 'Где вы находитесь?';
const REGION = 'Ваш регион';

/** For lessons online: the region alone. */
export const AreaStep = () => {
  const { area, setArea } = useSelector(({ createOrder }) => ({
    area: createOrder.state.area,
    setArea: createOrder.areaControls.setArea,
  }));
  const pick = useMoveOn<AreaData>(setArea);
  return (
    <StepScreen step={Step.Area} heading={HEADING} style={useMediaQuery(mediaQueries).select(widths)}>
      <AreaSelect label={REGION} selected={area} onSelect={pick} />
    </StepScreen>
  );
};

const DistrictSelect = () => {
  const { districts, searchTerm, chosen, loading, isOff, controls } = useSelector(({ createOrder }) => ({
    districts: createOrder.state.districts,
    searchTerm: createOrder.state.districtSearchTerm,
    chosen: createOrder.state.district,
    loading: createOrder.state.loadingDistricts,
    isOff: createOrder.state.orderParams.areaId === null,
    controls: createOrder.districtControls,
  }));
  const pick = useMoveOn<DistrictData>(controls.setDistrict);
  return (
    <DistrictList
      textInputLabel="Метро или населенный пункт области"
      searchTerm={searchTerm}
      onSetSearchTerm={({ searchTerm: term }) => controls.setDistrictSearchTerm(term)}
      loading={!isOff && loading}
      disabled={isOff}
      submitRef={takeTyped(searchTerm, chosen)}
      districts={districts}
      emptyListText={searchTerm && districts.length ? NOTHING_FOUND.district : undefined}
      selectedItemId={chosen?.id}
      onSetItem={({ item }) => pick(item)}
    />
  );
};

/** For lessons in person: the region, then a station or a place of it. */
export const AreaDistrictStep = () => {
  const { area, areaId, isUndivided, error, setArea, loadDistricts } = useSelector(({ createOrder }) => ({
    area: createOrder.state.area,
    areaId: createOrder.state.orderParams.areaId,
    isUndivided: hasNoDistricts(createOrder.state),
    error: createOrder.state.errorLoadingDistricts,
    setArea: createOrder.areaControls.setArea,
    loadDistricts: createOrder.districtControls.loadDistricts,
  }));
  return (
    <StepScreen
      step={Step.AreaDistrict}
      heading={HEADING}
      failure={
        !!error &&
        areaId !== null && { message: 'Не удалось загрузить список районов.', onRetry: () => loadDistricts(areaId) }
      }
      style={useMediaQuery(mediaQueries).select(widths)}
    >
      <View style={{ marginBottom: 20 }}>
        <AreaSelect label={REGION} selected={area} onSelect={setArea} />
      </View>
      {!isUndivided && <DistrictSelect />}
    </StepScreen>
  );
};

const widths: StyleSets<ViewStyle> = { desktop: { width: '60%' } };
