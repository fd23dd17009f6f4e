import type { Slices } from '../../../app/store';

export const selectBalance = ({ balance: { state, controls } }: Slices) => ({
  current: state.current,
  expected: state.expected,
  requestBalance: state.requestBalance,
  loadingBalanceError: state.loadingBalanceError,
  invoices: state.invoices,
  requestInvoices: state.requestInvoices,
  loadingInvoicesError: state.loadingInvoicesError,
  isEmpty: state.isEmpty,
  controls,
});
