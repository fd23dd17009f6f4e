import { type Balance, getBalanceMW, getInvoicesMW, type Invoice } from '../../../api';
import { AppEvents, useEvent } from '../../../app/events';
import { createLoad } from '../../../app/load';
import { createPagedList } from '../../../app/pagedList';
import { type SetState, type UseStore, useControls, useLocalStore } from '../../../app/store';
import { quietly } from '../../../services';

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

  const loadOperations = async (page: Parameters<typeof getInvoicesMW>[0]) => {
    const invoices = await getInvoicesMW(page);
    return invoices.map((invoice, index) => ({ ...invoice, id: page.offset + index }));
  };

  const list = createPagedList<BalanceOperation>({
    read: () => {
      const { invoices: items, requestInvoices: loading, loadingInvoicesError: error, isEmpty, position } = getState();
      return { items, loading, error, empty: isEmpty, position };
    },
    write: ({ items: invoices, loading: requestInvoices, error, empty: isEmpty, position }) =>
      setState({ invoices, requestInvoices, loadingInvoicesError: !!error, isEmpty, position }),
    loadPage: ({ offset }) => loadOperations({ offset, length: PAGE }),
    pageSize: PAGE,
    identify: ({ id, ...operation }) => JSON.stringify(operation),
  });

  const takeBalance = ({ current, expected }: Balance) => {
    const { current: before } = getState();
    if (before !== null && current > before) isRefillAwaited = false;
    setState({ current, expected });
  };

  const loadBalance = createLoad({
    call: getBalanceMW,
    tell: (requestBalance, error) => setState({ requestBalance, loadingBalanceError: !!error }),
    take: takeBalance,
  });

  /** Nobody has asked for it: what is shown stays until the answer is there, and when none comes. */
  const renew = createLoad({
    call: async () => {
      const { length } = getState().invoices;
      const page = { offset: 0, length: Math.max(length, PAGE) };
      const [balance, invoices] = await quietly(() => Promise.all([getBalanceMW(), loadOperations(page)]));
      return { balance, invoices, length };
    },
    tell: () => {},
    take: ({ balance, invoices, length }) => {
      takeBalance(balance);
      setState({ loadingBalanceError: false });
      const { invoices: shown, requestInvoices } = getState();
      // Who reads on meanwhile keeps his list.
      if (shown.length === length && !requestInvoices)
        setState({ invoices, position: invoices.length, isEmpty: !invoices.length, loadingInvoicesError: false });
    },
  });

  const loadBalanceAndInvoices = () => {
    renew.cancel();
    loadBalance();
    list.reload();
  };

  return {
    loadBalance,
    loadInvoices: list.loadNext,
    /** Begins anew, the list with its first page. */
    loadBalanceAndInvoices,

    /**
     * After a refill that may still be paid at the bank: reads all now, and again whenever the person comes back, until
     * the balance has grown.
     */
    loadAfterRefill: () => {
      isRefillAwaited = true;
      loadBalanceAndInvoices();
    },
    comeBack: () => {
      if (isRefillAwaited) renew();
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
