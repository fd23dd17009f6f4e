import { useSelector } from '../../../../app/store';
import { Step } from '../../../../features/clientOrders/createOrder';
import { InstitutionList } from '../../../../widgets/SearchLists';
import { StepScreen } from './StepScreen';
import { useMoveOn } from './useMoveOn';

/** Where a student studies: found, or told in his own words. */
export const EducationalInstitutionStep = () => {
  const { items, searchTerm, chosen, loading, controls } = useSelector(({ createOrder }) => ({
    items: createOrder.state.educationalInstitutions,
    searchTerm: createOrder.state.educationalInstitutionSearchTerm,
    chosen: createOrder.state.orderParamsAdditionalPropertiesObject.educationalInstitution.value,
    loading: createOrder.state.loadingEducationalInstitutions,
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
        items={items}
        institution={chosen}
        onPick={pick}
      />
    </StepScreen>
  );
};
