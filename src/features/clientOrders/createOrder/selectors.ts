import type { Slices } from '../../../app/store';
import { isStepInitialized } from './stepReadiness';

/** The question on the screen, and how far the order is. */
export const selectWizardStep = ({ createOrder, session }: Slices) => {
  const { steps, stepIndex, createOrderResponse } = createOrder.state;
  return {
    step: steps[stepIndex],
    stepIndex,
    /** There once the order has been created. */
    orderId: createOrderResponse?.order.id,
    userLoggedIn: !!session.state.token,
  };
};

/** How far the questions have got, in whole per cent. None at the first one. */
export const selectProgress = ({ createOrder }: Slices) => {
  const { steps, stepIndex } = createOrder.state;
  return stepIndex === 0 ? 0 : Math.floor((100 * (stepIndex + 1)) / steps.length);
};

/** Until it is known what of the subject's details stays for another pupil, it isn't known who suits him either. */
export const selectIsSearchingTeachers = ({ createOrder: { state } }: Slices) => {
  const { subjectDivisionIds, subjectAdditionIds } = state.orderParams;
  const areDetailsOpen =
    (subjectDivisionIds.length > 0 && state.loadingDivisions) ||
    (subjectAdditionIds.length > 0 && state.loadingAdditions);
  return state.loadingTeachersIds || areDetailsOpen;
};

/** What the way on depends on, and where it leads. */
export const selectForward = ({ createOrder }: Slices) => {
  const { state, stepsControls, orderControls } = createOrder;
  const { steps, stepIndex, loadingCreateOrder } = state;
  return {
    isLastStep: stepIndex === steps.length - 1,
    isReady: isStepInitialized(state),
    loadingCreateOrder,
    stepsControls,
    orderControls,
  };
};

/** What is missing in the current step, line by line. */
export const selectStepMessages = ({ createOrder }: Slices) => {
  const { steps, stepIndex, stepsValidity } = createOrder.state;
  const step = steps[stepIndex];
  const validity = (step && stepsValidity[step]) ?? '';
  const messages = typeof validity === 'string' ? [validity] : Object.values(validity);
  return { step, messages: messages.filter(Boolean) };
};
