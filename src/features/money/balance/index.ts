export { type BalanceOperation, useBalance } from './balance';
export { selectBalance } from './selectors';
