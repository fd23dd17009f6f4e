import { StyleSheet, View } from 'react-native';
import { useSelector } from '../../../../app/store';
import { YesNo } from '../../../../enums';
import { Step } from '../../../../features/clientOrders/createOrder';
import { Input, Text } from '../../../../ui';
import { useForward } from '../useForward';
import { type RadioOption, Radios } from './Radios';
import { StepScreen } from './StepScreen';

const ANSWERS: readonly RadioOption<YesNo>[] = [
  { value: YesNo.YES, label: 'да' },
  { value: YesNo.NO, label: 'нет' },
];

const HEADING = 'Как Вас зовут?';
const WHO_STUDIES = 'Заниматься будете вы?';

export const ContactNameStep = () => {
  const { contactName, clientIsTutee, controls } = useSelector(({ createOrder }) => ({
    contactName: createOrder.state.orderParams.contactName,
    clientIsTutee: createOrder.state.orderParamsAdditionalPropertiesObject.clientIsTutee.value,
    controls: createOrder.contactNameControls,
  }));
  const { goForward } = useForward();
  return (
    <StepScreen step={Step.ContactName} heading={HEADING}>
      <Input
        aria-label={HEADING}
        placeholder="укажите имя"
        value={contactName}
        onChangeText={controls.setContactName}
        onSubmitEditing={goForward}
      />
      <View role="radiogroup" aria-label={WHO_STUDIES} style={styles.question}>
        <Text>{WHO_STUDIES}</Text>
        <View>
          <Radios options={ANSWERS} value={clientIsTutee} onPick={controls.setClientIsTutee} />
        </View>
      </View>
    </StepScreen>
  );
};

const styles = StyleSheet.create({ question: { marginTop: 25, gap: 15 } });
