import { DovrelaLocalStorageKeys, localStorage } from '../../../app/storage';

/** Which requests are shown: a sum of `TeacherRequestStatus` values, 0 for all. */
export type RequestsFilter = { status: number };

const KEY = DovrelaLocalStorageKeys.TeacherRequestsFilterNew;

const isFilter = (stored: unknown): stored is RequestsFilter =>
  typeof stored === 'object' && stored !== null && 'status' in stored && typeof stored.status === 'number';

export const readStoredFilter = async (): Promise<RequestsFilter> => {
  const stored = await localStorage.get(KEY);
  return isFilter(stored) ? stored : { status: 0 };
};

export const storeFilter = (filter: RequestsFilter) => localStorage.set({ [KEY]: filter });
