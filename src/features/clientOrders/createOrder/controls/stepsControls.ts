import type { GetCreateOrderState, SetCreateOrderState } from '../state';
import { getNextStepIndex, getPrevStepIndex, getSteps, needToShowRemoteLessonPlaceOffer } from '../stepList';
import { getStepValidity } from '../stepValidity';

/** Long enough to see what one has picked before the next question comes. */
const LOOK_AT_THE_ANSWER = 300;

export const createStepsControls = (getState: GetCreateOrderState, setState: SetCreateOrderState) => {
  let pendingMove: ReturnType<typeof setTimeout> | undefined;

  const move = () => {
    setState((state) => ({ ...state, steps: getSteps(state) }));
    setState((state) =>
      needToShowRemoteLessonPlaceOffer(state)
        ? { ...state, showRemoteLessonPlaceOffer: true, remoteLessonPlaceOfferShowed: true }
        : { ...state, stepIndex: getNextStepIndex(state.stepIndex, state.steps) },
    );
  };

  return {
    /** Goes on with `onValid`, or says what is missing. */
    checkStepValidity: (onValid: () => void) => {
      const { step, stepValidity } = getStepValidity(getState());
      if (!step || !stepValidity) {
        onValid();
        return;
      }
      setState((state) => ({ ...state, stepsValidity: { ...state.stepsValidity, [step]: stepValidity } }));
    },

    /** Moves on after a moment. Another pick within it begins the moment anew, so that there is one move. */
    setNextStep: (delay = LOOK_AT_THE_ANSWER) => {
      clearTimeout(pendingMove);
      pendingMove = setTimeout(move, delay);
    },

    setPrevStep: () =>
      setState(({ steps, stepIndex, stepsValidity, ...state }) => {
        const left = steps[stepIndex];
        return {
          ...state,
          steps,
          stepIndex: getPrevStepIndex(stepIndex),
          stepsValidity: left ? { ...stepsValidity, [left]: undefined } : stepsValidity,
        };
      }),
  };
};
