import {
  type DealOperation,
  getBankCardsMW,
  getDealOperationsByIdsMV,
  getDealOperationsIdsMW,
  getDealStatisticsMW,
  type LessonCourse,
  setReceiptStatusMW,
} from '../../../api';
import { onlyNewest } from '../../../app/latest';
import { createLoad } from '../../../app/load';
import { createPagedList } from '../../../app/pagedList';
import { type SetState, type UseStore, useControls, useLocalStore } from '../../../app/store';
import { BankCardDataType } from '../../../enums';
import { quietly, tellFailedPress } from '../../../services';

/** Days as "YYYY-MM-DD"; without an end the period lasts until today, without both all payments are meant. */
export type PaymentsFilter = { dateFrom: string | null; dateTo: string | null; selectedPupils: LessonCourse[] };

type IncomingPaymentsState = PaymentsFilter & {
  /** Of all payments that match the filter, fetched with the first page. */
  paymentIds?: number[];
  /** How many of the ids have been asked for. */
  pointer: number;
  payments: DealOperation[];
  request: boolean;
  /** While set, no page is loaded until the retry. */
  loadingDealOperationsError: boolean;
  empty: boolean;

  /** In roubles. */
  totalIncome: number;
  incomeThisMonth: number;
  requestDealStatistics: boolean;
  loadingDealStatisticsError: boolean;

  /** Without a card for payouts no pupil's money arrives. */
  bankCardNotAdded: boolean;
};

const noFilter: PaymentsFilter = { dateFrom: null, dateTo: null, selectedPupils: [] };

export const initialState: IncomingPaymentsState = {
  ...noFilter,
  paymentIds: undefined,
  pointer: 0,
  payments: [],
  request: true,
  loadingDealOperationsError: false,
  empty: false,
  totalIncome: 0,
  incomeThisMonth: 0,
  requestDealStatistics: true,
  loadingDealStatisticsError: false,
  bankCardNotAdded: false,
};

export const createIncomingPaymentsControls = (
  getState: () => IncomingPaymentsState,
  setState: SetState<IncomingPaymentsState>,
) => {
  const byNewest = onlyNewest();
  const list = createPagedList<DealOperation>({
    read: () => {
      const { payments: items, paymentIds: ids, pointer: position, request: loading, empty, ...rest } = getState();
      return { items, ids, position, loading, error: rest.loadingDealOperationsError, empty };
    },
    write: ({ items: payments, ids: paymentIds, position: pointer, loading: request, error, empty }) =>
      setState({ payments, paymentIds, pointer, request, loadingDealOperationsError: !!error, empty }),
    loadIds: () => {
      const { dateFrom, dateTo, selectedPupils } = getState();
      return getDealOperationsIdsMW({ dateFrom, dateTo, lessonCourseIds: selectedPupils.map(({ id }) => id) });
    },
    loadPage: ({ ids }) => getDealOperationsByIdsMV({ ids }),
    renewed: true,
  });

  const loadDealStatistics = createLoad({
    call: getDealStatisticsMW,
    tell: (requestDealStatistics, error) => setState({ requestDealStatistics, loadingDealStatisticsError: !!error }),
    take: ({ totalIncome, incomeThisMonth }) => setState({ totalIncome, incomeThisMonth }),
    renewed: true,
  });

  const checkBankCard = createLoad({
    call: () => quietly(getBankCardsMW),
    tell: () => {},
    take: (cards) => setState({ bankCardNotAdded: !cards.some(({ type }) => type === BankCardDataType.ForPayouts) }),
    renewed: true,
  });

  const setFilter = ({ dateFrom, dateTo, selectedPupils }: PaymentsFilter) => {
    setState({ dateFrom, dateTo, selectedPupils });
    return list.reload();
  };

  const resetToInitialState = () => {
    for (const work of [list, loadDealStatistics, checkBankCard]) work.cancel();
    setState(initialState);
  };

  return {
    getDealOperations: list.loadNext,
    loadDealStatistics,
    /** Shows the payments that match, from the first page on. */
    setFilter,
    resetToInitialState,

    /** Begins without a filter; the returned clean-up forgets everything. */
    initialize: () => {
      loadDealStatistics();
      checkBankCard();
      setFilter(noFilter);
      return byNewest(resetToInitialState);
    },

    refresh: () => {
      loadDealStatistics();
      list.reload();
    },

    /** Loads again what has failed. */
    reload: () => {
      const { loadingDealStatisticsError, loadingDealOperationsError } = getState();
      if (loadingDealStatisticsError) loadDealStatistics();
      if (loadingDealOperationsError) list.retry();
    },

    /** Marks that the pupil was sent a receipt, or that he wasn't. */
    toggleReceiptStatus: async ({ operationId }: { operationId: number }) => {
      const payment = getState().payments.find(({ id }) => id === operationId);
      if (!payment) return;
      const receiptSent = !payment.receiptSent;
      try {
        await setReceiptStatusMW({ operationId, receiptSent });
        const payments = getState().payments.map((one) => (one.id === operationId ? { ...one, receiptSent } : one));
        setState({ payments });
      } catch (error) {
        tellFailedPress(error);
      }
    },
  };
};

/** What pupils have paid the teacher through the service. */
export const useIncomingPayments = (useStore: UseStore = useLocalStore) => {
  const [getState, setState] = useStore(initialState);
  const controls = useControls(() => createIncomingPaymentsControls(getState, setState));
  return { state: getState(), controls };
};

declare module '../../../app/store' {
  interface Slices {
    incomingPayments: ReturnType<typeof useIncomingPayments>;
  }
}
