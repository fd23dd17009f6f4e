import { createRef } from 'react';
import { useSelector } from '../../../app/store';
import { selectForward } from '../../../features/clientOrders/createOrder';
import type { SubmitSearch } from '../../../ui';

const typedAnswer = createRef<SubmitSearch>();

/** For the search of a question: the way on takes what is found for a text that is no answer yet. */
export const takeTyped = (text: string, answer: unknown) => (text.trim() && !answer ? typedAnswer : undefined);

/** The way on from a question: for the button below it, and for Enter in its field. */
export const useForward = () => {
  const { isLastStep, isReady, loadingCreateOrder, stepsControls, orderControls } = useSelector(selectForward);
  const isBusy = !isReady || (isLastStep && loadingCreateOrder);
  const goOn = isLastStep ? orderControls.createOrder : () => stepsControls.setNextStep();
  return {
    isLastStep,
    isBusy,
    goForward: () => {
      if (isBusy) return;
      const check = () => stepsControls.checkStepValidity(goOn);
      if (typedAnswer.current) typedAnswer.current(check);
      else check();
    },
  };
};
