/*
 * Shows the income summary with sums and a top-up button, then with titles only, where both values
 * are left undefined.
 */
import { IncomeSummary } from '../../src/widgets/IncomeSummary';
import { nothing, type States } from '../exhibit';

const titles = { title1: 'текущий баланс', title2: 'предполагаемый баланс' };

export const size = { width: 800 };

export const states: States = {
  'with a button': <IncomeSummary {...titles} value1={1234567} value2={-350} onPressTopUp={nothing} />,
  'sums alone': <IncomeSummary {...titles} />,
};
