import { useSelector } from '../../../../app/store';
import { Step } from '../../../../features/clientOrders/createOrder';
import { InstitutionList } from '../../../../widgets/SearchLists';
import { takeTyped } from '../useForward';
import { StepScreen } from './StepScreen';
import { useMoveOn } from './useMoveOn';

/** Where a student studies: found, or told in his own words. */
export const EducationalInstitutionStep = () => {
  const { items, searchTerm, searchedTerm, chosen, loading, hasFailed, controls } = useSelector(({ createOrder }) => ({
    items: createOrder.state.educationalInstitutions,
    searchTerm: createOrder.state.educationalInstitutionSearchTerm,
    searchedTerm: createOrder.state.searchedInstitutionTerm,
    chosen: createOrder.state.orderParamsAdditionalPropertiesObject.educationalInstitution.value,
    loading: createOrder.state.loadingEducationalInstitutions,
    hasFailed: !!createOrder.state.errorLoadingEducationalInstitutions,
    controls: createOrder.educationalInstitutionControls,
  }));
  const pick = useMoveOn(controls.setEducationalInstitution);
  return (
    <StepScreen step={Step.EducationalInstitution} heading="Где вы учитесь?">
      <InstitutionList
        textInputLabel="Учебное заведение"
        textInputPlaceholder="выберите учебное заведение"
        searchTerm={searchTerm}
        onSetSearchTerm={({ searchTerm: term }) => controls.setEducationalInstitutionSearchTerm(term)}
        loading={loading}
        searchedTerm={searchedTerm}
        hasFailed={hasFailed}
        onRetry={() => controls.loadEducationalInstitutions(searchTerm)}
        submitRef={takeTyped(searchTerm, chosen)}
        items={items}
        institution={chosen}
        onPick={pick}
      />
    </StepScreen>
  );
};
