import { useSelector } from '../../../app/store';
import { selectForward } from '../../../features/clientOrders/createOrder';

/** The way on from a question: for the button below it, and for Enter in its field. */
export const useForward = () => {
  const { isLastStep, isReady, loadingCreateOrder, stepsControls, orderControls } = useSelector(selectForward);
  const isBusy = !isReady || (isLastStep && loadingCreateOrder);
  const goOn = isLastStep ? orderControls.createOrder : () => stepsControls.setNextStep();
  return {
    isLastStep,
    isBusy,
    goForward: () => {
      if (!isBusy) stepsControls.checkStepValidity(goOn);
    },
  };
};
