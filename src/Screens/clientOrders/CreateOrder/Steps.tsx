import { useEffect, useLayoutEffect, useRef } from 'react';
import type { View } from 'react-native';
import { useSelector } from '../../../app/store';
import { Step, selectWizardStep } from '../../../features/clientOrders/createOrder';
import { AnimatedView, EmptyView, ignoreSecondPress, moveFocus } from '../../../ui';
import type { AnimatedStyle } from '../../../ui/motion';
import { Result } from './Result';
import { stepScreens } from './steps';

/** The question that is asked now, then what became of the order. */
export const Steps = ({ onNewStep }: { onNewStep: () => void }) => {
  const { step: current, stepIndex, orderId, userLoggedIn } = useSelector(selectWizardStep);
  // Whatever was pressed while the order was being sent: all that is left to a guest is to prove his phone.
  const step = orderId ? Step.Phone : current;
  const view = useRef<View>(null);
  const shown = useRef({ step, stepIndex });

  // Before the step itself scrolls to the answer that it opens with.
  useLayoutEffect(() => {
    if (shown.current.step !== step) onNewStep();
  }, [step, onNewStep]);

  useEffect(() => {
    const before = shown.current;
    shown.current = { step, stepIndex };
    if (before.step === step) return;
    // Back over several questions one presses as quickly as one can, until "Назад" has gone.
    const isWayBack = stepIndex < before.stepIndex && stepIndex > 0;
    if (!isWayBack) ignoreSecondPress();
    if (view.current) moveFocus(view.current);
  }, [step, stepIndex]);

  if (orderId && userLoggedIn) return <Result orderId={orderId} />;
  const StepScreen = step && stepScreens[step];
  if (!StepScreen) return <EmptyView />;
  return (
    <AnimatedView key={step} ref={view} style={rising}>
      <StepScreen />
    </AnimatedView>
  );
};

const rising: AnimatedStyle = {
  animationDuration: 200,
  animationName: {
    from: { opacity: 0, transform: [{ translateY: 5 }] },
    to: { opacity: 1, transform: [{ translateY: 0 }] },
  },
  animationTimingFunction: 'ease-in',
  flexGrow: 1,
};
