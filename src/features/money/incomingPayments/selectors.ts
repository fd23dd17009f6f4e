import type { Slices } from '../../../app/store';

export const selectPayments = ({ incomingPayments: { state, controls } }: Slices) => ({
  request: state.request,
  payments: state.payments,
  empty: state.empty,
  loadingDealOperationsError: state.loadingDealOperationsError,
  requestDealStatistics: state.requestDealStatistics,
  loadingDealStatisticsError: state.loadingDealStatisticsError,
  controls,
});

export const selectPaymentsSummary = ({ incomingPayments: { state } }: Slices) => ({
  totalIncome: state.totalIncome,
  incomeThisMonth: state.incomeThisMonth,
  requestDealStatistics: state.requestDealStatistics,
});

export const selectPaymentsFilter = ({ incomingPayments: { state, controls } }: Slices) => ({
  dateFrom: state.dateFrom,
  dateTo: state.dateTo,
  selectedPupils: state.selectedPupils,
  controls,
});
