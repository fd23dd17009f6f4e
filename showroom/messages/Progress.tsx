/*
 * Shows the spinners, progress circles and outcome signs. The imported Error is renamed to Failure
 * so that it doesn't shadow the global Error.
 */
import { Error as Failure, Progress, Spinner, Success } from '../../src/ui';
import type { States } from '../exhibit';

export const size = { width: 160 };

export const states: States = {
  Spinner: <Spinner />,
  'Spinner, small': <Spinner size="small" />,
  Progress: <Progress percentage={65} />,
  'Progress, half a circle': <Progress percentage={65} length={0.5} rotation={180} />,
  Success: <Success />,
  Error: <Failure />,
};
