import { getBalanceMW, getInvoicesMW, type Invoice } from '../../../api';
import { onlyNewest } from '../../../app/latest';
import { createLoad } from '../../../app/load';
import { createPagedList } from '../../../app/pagedList';
import { type SetState, type UseStore, useControls, useLocalStore } from '../../../app/store';

/** The server gives an operation no id. */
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
  const byNewest = onlyNewest();
  /** By all that an operation says. */
  const ids = new Map<string, number>();

  const withId = (invoice: Invoice): BalanceOperation => {
    const text = JSON.stringify(invoice);
    const id = ids.get(text) ?? ids.size;
    ids.set(text, id);
    return { ...invoice, id };
  };

  const list = createPagedList<BalanceOperation>({
    read: () => {
      const { invoices: items, requestInvoices: loading, loadingInvoicesError: error, isEmpty, position } = getState();
      return { items, loading, error, empty: isEmpty, position };
    },
    write: ({ items: invoices, loading: requestInvoices, error, empty: isEmpty, position }) =>
      setState({ invoices, requestInvoices, loadingInvoicesError: !!error, isEmpty, position }),
    loadPage: async ({ offset }) => (await getInvoicesMW({ offset, length: 20 })).map(withId),
    renewed: true,
  });

  const loadBalance = createLoad({
    call: getBalanceMW,
    tell: (requestBalance, error) => setState({ requestBalance, loadingBalanceError: !!error }),
    take: ({ current, expected }) => setState({ current, expected }),
    renewed: true,
  });

  const loadBalanceAndInvoices = () => {
    loadBalance();
    list.reload();
  };

  return {
    /** Begins anew, the list with its first page; the returned function is for the page that closes. */
    initialize: () => {
      loadBalanceAndInvoices();
      return byNewest(() => {
        loadBalance.cancel();
        list.cancel();
      });
    },
    loadBalance,
    loadInvoices: list.loadNext,
    loadBalanceAndInvoices,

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
  return { state: getState(), controls };
};

declare module '../../../app/store' {
  interface Slices {
    balance: ReturnType<typeof useBalance>;
  }
}
