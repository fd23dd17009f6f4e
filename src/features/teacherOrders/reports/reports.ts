import type { MyOrderForTeacher, ReportField, ReportHistoryItem, ReportOption, ReportSendResult } from '../../../api';
import {
  getMyOrdersForTeacherByIdsMW,
  getReportsMW,
  ReportFieldDataType,
  reportOptionsMW,
  sendReportMW,
} from '../../../api';
import { AppEvents, emit } from '../../../app/events';
import { createLatest, onlyNewest } from '../../../app/latest';
import { createLoad } from '../../../app/load';
import { type SetState, type UseStore, useControls, useLocalStore } from '../../../app/store';
import { tellFailedPress } from '../../../services';
import { createSendOnce } from '../../createOnce';
import { checkReport, type InvalidFields } from './checkReport';

type CreationState = {
  /** The chosen form with what has been filled in. */
  currentReport?: ReportOption;
  currentReportInvalidFields: InvalidFields;
  reportOptions: ReportOption[];
  reportOptionsLoading: boolean;
  reportOptionsError: boolean;
  /** The server's answer to the report that was sent last. */
  reportResult?: ReportSendResult;
};

type ReportsState = CreationState & {
  orderId: number;
  /** Missing when the teacher has none with that id. */
  order?: MyOrderForTeacher;
  reportHistory: ReportHistoryItem[];
  orderLoading: boolean;
  reportHistoryLoading: boolean;
  loadingError: boolean;
  sendReportRequest: boolean;
  createReportModalVisibility: boolean;
};

const initialCreation: CreationState = {
  currentReport: undefined,
  currentReportInvalidFields: {},
  reportOptions: [],
  reportOptionsLoading: false,
  reportOptionsError: false,
  reportResult: undefined,
};

export const initialState: ReportsState = {
  orderId: 0,
  order: undefined,
  reportHistory: [],
  orderLoading: true,
  reportHistoryLoading: true,
  loadingError: false,
  sendReportRequest: false,
  createReportModalVisibility: false,
  ...initialCreation,
};

/** Dates and times begin empty, whatever the server suggests. */
const withFirstValue = (field: ReportField): ReportField => {
  const { dataType, value } = field;
  const isMoment = dataType === ReportFieldDataType.Date || dataType === ReportFieldDataType.Time;
  return { ...field, value: isMoment ? '' : (value ?? '') };
};

const toBlankForm = (option: ReportOption): ReportOption => ({
  ...option,
  reportFields: option.reportFields.map(withFirstValue),
});

/** The order, and its reports. Who has no such order has no reports on it either, and the server may say so. */
const loadOrder = async (orderId: number) => {
  const [orders, history] = await Promise.allSettled([
    getMyOrdersForTeacherByIdsMW({ ids: [orderId] }),
    getReportsMW({ orderId }),
  ]);
  if (orders.status === 'rejected') throw orders.reason;
  const [order] = orders.value;
  if (!order) return { order, reportHistory: [] };
  if (history.status === 'rejected') throw history.reason;
  return { order, reportHistory: history.value };
};

type History = readonly ReportHistoryItem[];

/** The server tells of a report in its own words, in which the typed texts stand: they must be in a new one. */
const findSent = async (orderId: number, { reportFields }: ReportOption, known: History) => {
  const texts = reportFields.flatMap(({ dataType, value }) =>
    dataType === ReportFieldDataType.String ? String(value).trim() : [],
  );
  const isKnown = ({ date, text }: ReportHistoryItem) => known.some((one) => one.date === date && one.text === text);
  const history = await getReportsMW({ orderId });
  const isSent = history.some((report) => !isKnown(report) && texts.every((text) => report.text.includes(text)));
  return isSent ? { message: 'Спасибо! Отчет принят.', showNextReport: false, askForAppReview: false } : undefined;
};

export const createReportsControls = (getState: () => ReportsState, setState: SetState<ReportsState>) => {
  const orderByNewest = onlyNewest();
  /** Ends with the form: the answer to a report has no place in the next one. */
  const answerWork = createLatest();
  /** For each order, until a report on it has gone through. */
  const sendings = new Map<number, ReturnType<typeof createSendOnce<History>>>();

  const load = createLoad({
    call: () => loadOrder(getState().orderId),
    tell: (loading, error) => setState({ orderLoading: loading, reportHistoryLoading: loading, loadingError: !!error }),
    take: setState,
    renewed: true,
  });

  const loadForms = createLoad({
    call: () => reportOptionsMW({ orderId: getState().orderId }),
    tell: (reportOptionsLoading, error) => setState({ reportOptionsLoading, reportOptionsError: !!error }),
    take: (options) => setState({ reportOptions: options.map(toBlankForm) }),
  });

  const resetReportCreation = () => {
    loadForms.cancel();
    answerWork.cancel();
    setState(initialCreation);
  };

  const reset = () => {
    if (getState().reportResult?.askForAppReview) emit(AppEvents.ASK_FOR_REVIEW);
    load.cancel();
    resetReportCreation();
    setState(initialState);
  };

  /** After a report: the server tells of it in its own words. */
  const reloadHistory = async (orderId: number) => {
    const change = (changes: Partial<ReportsState>) => {
      if (getState().orderId === orderId) setState(changes);
    };
    change({ reportHistoryLoading: true });
    try {
      change({ reportHistory: await getReportsMW({ orderId }), reportHistoryLoading: false });
      emit(AppEvents.REPORT_HAS_BEEN_SENT, orderId);
    } catch (error) {
      change({ reportHistoryLoading: false, loadingError: true });
      emit(AppEvents.LOG_ERROR, error);
    }
  };

  const send = async (reportOption: ReportOption) => {
    const { orderId, reportHistory } = getState();
    const isFormOpen = answerWork.start();
    const finish = (changes: Partial<ReportsState> = {}) => {
      if (getState().orderId === orderId) setState({ ...changes, sendReportRequest: false });
    };
    const sendOnce = sendings.get(orderId) ?? createSendOnce<History>();
    sendings.set(orderId, sendOnce);
    setState({ sendReportRequest: true });
    try {
      const reportResult = await sendOnce({
        deed: JSON.stringify(reportOption),
        known: reportHistory,
        call: () => sendReportMW({ reportOption }),
        find: (known) => findSent(orderId, reportOption, known),
      });
      // What is new in the history is this report, and none that failed before it.
      sendings.delete(orderId);
      finish(isFormOpen() ? { reportResult } : {});
    } catch (error) {
      finish();
      return tellFailedPress(error);
    }
    await reloadHistory(orderId);
  };

  return {
    /** Loads an order with its reports; the returned clean-up forgets them. */
    initialize: (orderId: number) => {
      setState({ ...initialState, orderId });
      load();
      return orderByNewest(reset);
    },

    reload: load,

    /** Loads the forms that can be sent; the returned clean-up forgets them with all that was filled in. */
    initializeReportCreation: () => {
      loadForms();
      return resetReportCreation;
    },

    reloadReportOptions: loadForms,

    selectReport: (currentReport: ReportOption) => setState({ currentReport }),

    setFieldValue: ({ index, value }: { index: number; value: string | number }) => {
      const { currentReport, currentReportInvalidFields } = getState();
      if (!currentReport) return;
      const reportFields = currentReport.reportFields.map((field, position) =>
        position === index ? { ...field, value } : field,
      );
      setState({
        currentReport: { ...currentReport, reportFields },
        currentReportInvalidFields: { ...currentReportInvalidFields, [index]: undefined },
      });
    },

    /** Sends the filled form, unless a field is wrong: it then says so. */
    sendReport: async () => {
      const { currentReport, sendReportRequest } = getState();
      if (!currentReport || sendReportRequest) return;
      const currentReportInvalidFields = checkReport(currentReport.reportFields);
      setState({ currentReportInvalidFields });
      if (Object.keys(currentReportInvalidFields).length === 0) await send(currentReport);
    },

    /** On to another report. */
    resetFinishedReport: () => {
      setState({ reportResult: undefined, currentReport: undefined });
      return loadForms();
    },

    toggleCreateReportModalVisibility: () =>
      setState({ createReportModalVisibility: !getState().createReportModalVisibility }),
  };
};

/** What the teacher has reported on a taken order, and the form for the next report. */
export const useReports = (useStore: UseStore = useLocalStore) => {
  const [getState, setState] = useStore(initialState);
  const controls = useControls(() => createReportsControls(getState, setState));
  return { state: getState(), controls };
};

declare module '../../../app/store' {
  interface Slices {
    reports: ReturnType<typeof useReports>;
  }
}
