import { StyleSheet, View, type ViewStyle } from 'react-native';
import { useSelector } from '../../../../app/store';
import { mediaQueries } from '../../../../app/theme';
import { YesNo } from '../../../../enums';
import { Step } from '../../../../features/clientOrders/createOrder';
import { type StyleSets, useMediaQuery } from '../../../../ui';
import { AddressList, NOTHING_FOUND } from '../../../../widgets/SearchLists';
import { takeTyped } from '../useForward';
import { type RadioOption, Radios } from './Radios';
import { StepScreen } from './StepScreen';
import { useMoveOn } from './useMoveOn';

const AddressSelect = () => {
  const { items, searchTerm, searchedTerm, chosen, loading, hasFailed, areaId, controls } = useSelector(
    ({ createOrder }) => ({
      items: createOrder.state.pupilAddresses,
      searchTerm: createOrder.state.pupilAddressSearchTerm,
      searchedTerm: createOrder.state.searchedAddressTerm,
      chosen: createOrder.state.orderParamsAdditionalPropertiesObject.pupilAddress.value,
      loading: createOrder.state.loadingPupilAddresses,
      hasFailed: !!createOrder.state.errorLoadingPupilAddresses,
      areaId: createOrder.state.orderParams.areaId,
      controls: createOrder.showTeachersNearbyPupilAddressControls,
    }),
  );
  return (
    <AddressList
      searchTerm={searchTerm}
      onSetSearchTerm={({ searchTerm: term }) => controls.setPupilAddressSearchTerm(term)}
      loading={loading}
      searchedTerm={searchedTerm}
      hasFailed={hasFailed}
      onRetry={() => controls.loadPupilAddresses(searchTerm, areaId)}
      submitRef={takeTyped(searchTerm, chosen)}
      items={items}
      emptyListText={searchTerm && !hasFailed ? NOTHING_FOUND.address : undefined}
      address={chosen}
      onSetItem={({ item }) => controls.setPupilAddress(item)}
    />
  );
};

const ANSWERS: readonly RadioOption<YesNo>[] = [
  { value: YesNo.YES, label: 'Да' },
  { value: YesNo.NO, label: 'Нет' },
];

const HEADING = 'Показать репетиторов рядом с вашим домом?';

/** Only whoever wants teachers nearby has to tell where he lives. */
export const ShowTeachersNearbyPupilAddressStep = () => {
  const { answer, hasFailed, searchTerm, areaId, controls } = useSelector(({ createOrder }) => ({
    answer: createOrder.state.orderParamsAdditionalPropertiesObject.showTeachersNearbyPupil.value,
    hasFailed: !!createOrder.state.errorLoadingPupilAddresses && !createOrder.state.pupilAddresses.length,
    searchTerm: createOrder.state.pupilAddressSearchTerm,
    areaId: createOrder.state.orderParams.areaId,
    controls: createOrder.showTeachersNearbyPupilAddressControls,
  }));
  const setAnswer = controls.setShowTeachersNearbyPupil;
  const setAnswerAndMoveOn = useMoveOn(setAnswer);
  return (
    <StepScreen
      step={Step.ShowTeachersNearbyPupilAddress}
      heading={HEADING}
      failure={
        hasFailed &&
        answer === YesNo.YES && {
          message: 'Не удалось загрузить адреса.',
          onRetry: () => controls.loadPupilAddresses(searchTerm, areaId),
        }
      }
    >
      <View style={useMediaQuery(mediaQueries).select(widths)}>
        <View role="radiogroup" aria-label={HEADING}>
          <Radios
            options={ANSWERS}
            value={answer}
            leadsOn
            onPick={(value) => (value === YesNo.NO ? setAnswerAndMoveOn(value) : setAnswer(value))}
          />
        </View>
        {answer === YesNo.YES && (
          <View style={styles.address}>
            <AddressSelect />
          </View>
        )}
      </View>
    </StepScreen>
  );
};

const widths: StyleSets<ViewStyle> = { desktop: { width: '50%' } };

const styles = StyleSheet.create({ address: { marginTop: 20 } });
