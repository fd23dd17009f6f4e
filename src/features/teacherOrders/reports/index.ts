export { useReports } from './reports';
export {
  selectCreateReportModal,
  selectReportCreation,
  selectReportFields,
  selectReportResult,
  selectReports,
} from './selectors';
