import { useSelector } from '../../../../app/store';

/** For a step with one answer: once that is given, the next question comes by itself. */
export const useMoveOn = <Value>(setAnswer: (value: Value) => void) => {
  const setNextStep = useSelector(({ createOrder }) => createOrder.stepsControls.setNextStep);
  return (value: Value) => {
    setAnswer(value);
    setNextStep();
  };
};
