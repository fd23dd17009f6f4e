import { StyleSheet, View, type ViewStyle } from 'react-native';
import { useSelector } from '../../../app/store';
import { mediaQueries, Palette } from '../../../app/theme';
import { Step, selectStepMessages, selectStepSwitch } from '../../../features/clientOrders/createOrder';
import { Button, Gradient, Notice, type StyleSets, Text, useMediaQuery } from '../../../ui';

/** What is missing in the step. The phone's field says it by itself. */
const InvalidMessage = () => {
  const { step, messages } = useSelector(selectStepMessages);
  if (step === Step.Phone || !messages.length) return null;
  return (
    <View role="alert" style={styles.messages}>
      <Notice type="danger">
        <View>
          {messages.map((message) => (
            <Text key={message} fontSize={15} lineHeight={20} color={Palette.Danger()}>
              {message}
            </Text>
          ))}
        </View>
      </Notice>
    </View>
  );
};

/** The way back and on, below the question. */
export const StepSwitch = () => {
  const { isFirstStep, isLastStep, isReady, loadingCreateOrder, stepsControls, orderControls } =
    useSelector(selectStepSwitch);
  const { select, mobile } = useMediaQuery(mediaQueries);
  const buttonStyle = select(buttonStyles);
  const forwardStyle = [buttonStyle, styles.forward, mobile && isFirstStep && styles.alone];

  return (
    <View>
      <Gradient colors={[Palette.White(0), Palette.White()]} pointerEvents="none" style={styles.fade} />
      <InvalidMessage />
      <View style={styles.buttons}>
        {!isFirstStep && (
          <Button appearance="light" onPress={stepsControls.setPrevStep} style={buttonStyle}>
            <Text>Назад</Text>
          </Button>
        )}
        {isLastStep ? (
          <Button
            loading={loadingCreateOrder || !isReady}
            onPress={() => stepsControls.checkStepValidity(orderControls.createOrder)}
            style={forwardStyle}
          >
            <Text>Готово!</Text>
          </Button>
        ) : (
          <Button
            loading={!isReady}
            onPress={() => stepsControls.checkStepValidity(() => stepsControls.setNextStep())}
            style={forwardStyle}
          >
            <Text>Продолжить</Text>
          </Button>
        )}
      </View>
    </View>
  );
};

const buttonStyles: StyleSets<ViewStyle> = { mobile: { width: '49%' }, desktop: { width: 200 } };

const styles = StyleSheet.create({
  fade: { height: 40, left: 0, position: 'absolute', right: 0, top: -40 },
  messages: { marginBottom: 15 },
  buttons: { flexDirection: 'row', justifyContent: 'space-between' },
  forward: { marginLeft: 'auto' },
  alone: { width: '100%' },
});
