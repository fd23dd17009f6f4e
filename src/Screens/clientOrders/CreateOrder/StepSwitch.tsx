import { StyleSheet, View, type ViewStyle } from 'react-native';
import { useSelector } from '../../../app/store';
import { mediaQueries, Palette } from '../../../app/theme';
import { Step, selectStepMessages } from '../../../features/clientOrders/createOrder';
import { Button, Gradient, Notice, type StyleSets, Text, useMediaQuery } from '../../../ui';
import { useForward } from './useForward';

/** What is missing in the step. The phone's field says it by itself. */
const InvalidMessage = () => {
  const { step, messages } = useSelector(selectStepMessages);
  if (step === Step.Phone || !messages.length) return null;
  return (
    <View role="alert" style={styles.messages}>
      <Notice type="danger">
        <View style={styles.lines}>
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

/** The strip over the end of a question that goes on below. */
export const FADE_HEIGHT = 40;

/** The way back and on, below the question. */
export const StepSwitch = () => {
  const { isFirstStep, setPrevStep } = useSelector(({ createOrder }) => ({
    isFirstStep: createOrder.state.stepIndex === 0,
    setPrevStep: createOrder.stepsControls.setPrevStep,
  }));
  const { isLastStep, isBusy, goForward } = useForward();
  const { select, mobile } = useMediaQuery(mediaQueries);
  const buttonStyle = select(buttonStyles);
  const forwardStyle = [buttonStyle, styles.forward, mobile && isFirstStep && styles.alone];

  return (
    <View>
      <Gradient colors={[Palette.White(0), Palette.White()]} pointerEvents="none" style={styles.fade} />
      <InvalidMessage />
      <View style={styles.buttons}>
        {!isFirstStep && (
          <Button appearance="light" onPress={setPrevStep} style={buttonStyle}>
            <Text>Назад</Text>
          </Button>
        )}
        <Button loading={isBusy} onPress={goForward} style={forwardStyle}>
          <Text>{isLastStep ? 'Готово!' : 'Продолжить'}</Text>
        </Button>
      </View>
    </View>
  );
};

const buttonStyles: StyleSets<ViewStyle> = { mobile: { width: '49%' }, desktop: { width: 200 } };

const styles = StyleSheet.create({
  fade: { height: FADE_HEIGHT, left: 0, position: 'absolute', right: 0, top: -FADE_HEIGHT },
  messages: { marginBottom: 15 },
  lines: { flexShrink: 1 },
  buttons: { flexDirection: 'row', justifyContent: 'space-between' },
  forward: { marginLeft: 'auto' },
  alone: { width: '100%' },
});
