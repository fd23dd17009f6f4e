import type { Slices } from '../../../app/store';

export const selectReports = ({ reports: { state, controls } }: Slices) => ({
  order: state.order,
  reportHistory: state.reportHistory,
  orderLoading: state.orderLoading,
  reportHistoryLoading: state.reportHistoryLoading,
  loadingError: state.loadingError,
  controls,
});

export const selectCreateReportModal = ({ reports: { state, controls } }: Slices) => ({
  createReportModalVisibility: state.createReportModalVisibility,
  controls,
});

export const selectReportCreation = ({ reports: { state, controls } }: Slices) => ({
  currentReport: state.currentReport,
  reportOptionsLoading: state.reportOptionsLoading,
  reportOptionsError: state.reportOptionsError,
  reportOptions: state.reportOptions,
  sendReportRequest: state.sendReportRequest,
  reportResult: state.reportResult,
  controls,
});

export const selectReportFields = ({ reports: { state, controls } }: Slices) => ({
  currentReport: state.currentReport,
  reportResult: state.reportResult,
  currentReportInvalidFields: state.currentReportInvalidFields,
  controls,
});

export const selectReportResult = ({ reports: { state, controls } }: Slices) => ({
  reportResult: state.reportResult,
  controls,
});
