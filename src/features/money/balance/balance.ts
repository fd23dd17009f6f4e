import { getBalanceMW, getInvoicesMW, type Invoice } from '../../../api';
import { AppEvents, useEvent } from '../../../app/events';
import { createLoad } from '../../../app/load';
import { createPagedList } from '../../../app/pagedList';
import { type SetState, type UseStore, useControls, useLocalStore } from '../../../app/store';

/** An operation has no id of its own: its place in the list serves. */
export type BalanceOperation = Invoice & { id: number };

type BalanceState = {
  /** In roubles; the ones of the last visit until the new ones are there. */
  current: number | null;
  expected: number | null;
  requestBalance: boolean;
  loadingBalanceError: boolean;

  /** The newest first. */
  invoices: BalanceOperation[];
  position: number;
  requestInvoices: boolean;
  /** While set, no page is loaded until the retry. */
  loadingInvoicesError: boolean;
  isEmpty: boolean;
};

const PAGE = 20;

export const initialState: BalanceState = {
  current: null,
  expected: null,
  requestBalance: false,
  loadingBalanceError: false,
  invoices: [],
  position: 0,
  requestInvoices: false,
  loadingInvoicesError: false,
  isEmpty: false,
};

export const createBalanceControls = (getState: () => BalanceState, setState: SetState<BalanceState>) => {
  let isRefillAwaited = false;
  const list = createPagedList<BalanceOperation>({
    read: () => {
      const { invoices: items, requestInvoices: loading, loadingInvoicesError: error, isEmpty, position } = getState();
      return { items, loading, error, empty: isEmpty, position };
    },
    write: ({ items: invoices, loading: requestInvoices, error, empty: isEmpty, position }) =>
      setState({ invoices, requestInvoices, loadingInvoicesError: !!error, isEmpty, position }),
    loadPage: async ({ items: { length: offset } }) => {
      const invoices = await getInvoicesMW({ offset, length: PAGE });
      return invoices.map((invoice, index) => ({ ...invoice, id: offset + index }));
    },
    pageSize: PAGE,
  });

  const loadBalance = createLoad({
    call: getBalanceMW,
    tell: (requestBalance, error) => setState({ requestBalance, loadingBalanceError: !!error }),
    take: ({ current, expected }) => setState({ current, expected }),
  });

  const loadBalanceAndInvoices = () => {
    loadBalance();
    list.reload();
  };

  return {
    loadBalance,
    loadInvoices: list.loadNext,
    /** Begins anew, the list with its first page. */
    loadBalanceAndInvoices,

    /** After a refill that may still be paid at the bank: reads all now, and again when the person is back from there. */
    loadAfterRefill: () => {
      isRefillAwaited = true;
      loadBalanceAndInvoices();
    },
    comeBack: () => {
      if (!isRefillAwaited) return;
      isRefillAwaited = false;
      loadBalanceAndInvoices();
    },

    /** Loads again what has failed. */
    reload: () => {
      const { loadingBalanceError, loadingInvoicesError } = getState();
      if (loadingBalanceError && loadingInvoicesError) loadBalanceAndInvoices();
      else if (loadingBalanceError) loadBalance();
      else if (loadingInvoicesError) list.retry();
    },
  };
};

/** The teacher's money with the service, and what has come and gone. */
export const useBalance = (useStore: UseStore = useLocalStore) => {
  const [getState, setState] = useStore(initialState);
  const controls = useControls(() => createBalanceControls(getState, setState));
  useEvent(AppEvents.FOREGROUND_STATE, controls.comeBack);
  return { state: getState(), controls };
};

declare module '../../../app/store' {
  interface Slices {
    balance: ReturnType<typeof useBalance>;
  }
}
