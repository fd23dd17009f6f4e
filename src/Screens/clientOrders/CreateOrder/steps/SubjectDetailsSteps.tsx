import { StyleSheet, View } from 'react-native';
import { useSelector } from '../../../../app/store';
import { Step } from '../../../../features/clientOrders/createOrder';
import { Input } from '../../../../ui';
import { SubjectAdditionsIdsSelect, SubjectDivisionsIdsSelect } from '../../../../widgets';
import { useForward } from '../useForward';
import { StepScreen } from './StepScreen';

export const SubjectDivisionsStep = () => {
  const { divisions, loading, error, orderParams, controls, loadAdditions } = useSelector(({ createOrder }) => ({
    divisions: createOrder.state.divisions,
    loading: createOrder.state.loadingDivisions,
    error: createOrder.state.errorLoadingDivisions,
    orderParams: createOrder.state.orderParams,
    controls: createOrder.subjectDivisionsControls,
    loadAdditions: createOrder.subjectAdditionsControls.loadSubjectAdditions,
  }));
  return (
    <StepScreen
      step={Step.SubjectDivisions}
      heading="Уточните раздел предмета"
      loading={loading}
      failure={
        !!error && {
          message: 'Не удалось загрузить разделы предмета.',
          onRetry: () => {
            controls.loadSubjectDivisions(orderParams);
            // A subject that has told its purpose isn't asked for it, but its name stands in the order.
            loadAdditions(orderParams);
          },
        }
      }
    >
      <View style={styles.pills}>
        <SubjectDivisionsIdsSelect
          subjectDivisions={divisions}
          subjectDivisionsIds={orderParams.subjectDivisionIds}
          onSetSubjectDivisionIds={({ subjectDivisionId, checked }) =>
            controls.setSubjectDivisionId(subjectDivisionId, checked)
          }
        />
      </View>
    </StepScreen>
  );
};

const OTHER_PURPOSE = { label: 'Другая цель', placeholder: 'опишите вашу цель' };
const ONLY_PURPOSE = { label: 'Опишите вашу цель', placeholder: 'введите цель' };

/** What the lessons are for: some of the usual purposes, one in the client's words, or both. */
export const SubjectAdditionsStep = () => {
  const { additions, loading, error, orderParams, freeText, controls } = useSelector(({ createOrder }) => ({
    additions: createOrder.state.additions,
    loading: createOrder.state.loadingAdditions,
    error: createOrder.state.errorLoadingAdditions,
    orderParams: createOrder.state.orderParams,
    freeText: createOrder.state.orderParamsAdditionalPropertiesObject.subjectAdditionFreeText.value,
    controls: createOrder.subjectAdditionsControls,
  }));
  const { goForward } = useForward();
  const hasAdditions = additions.length > 0;
  return (
    <StepScreen
      step={Step.SubjectAdditions}
      heading="Какая цель занятий?"
      loading={loading}
      failure={
        !!error && {
          message: 'Не удалось загрузить список целей.',
          onRetry: () => controls.loadSubjectAdditions(orderParams),
        }
      }
    >
      {hasAdditions && (
        <View style={styles.pills}>
          <SubjectAdditionsIdsSelect
            subjectAdditions={additions}
            subjectAdditionsIds={orderParams.subjectAdditionIds}
            onSetSubjectAdditionIds={({ subjectAdditionId, checked }) =>
              controls.setSubjectAdditionId(subjectAdditionId, checked)
            }
          />
        </View>
      )}
      <View style={hasAdditions && styles.freeText}>
        <Input
          {...(hasAdditions ? OTHER_PURPOSE : ONLY_PURPOSE)}
          value={freeText}
          onChangeText={controls.setSubjectAdditionFreeText}
          onSubmitEditing={goForward}
        />
      </View>
    </StepScreen>
  );
};

const styles = StyleSheet.create({
  pills: { flexDirection: 'row', flexWrap: 'wrap', gap: 5 },
  freeText: { marginTop: 25 },
});
