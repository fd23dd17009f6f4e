import { localStorage } from '../../app/storage';
import { isRefusal, type Reply, toResult } from './result';
import { CacheExpirationTime, type CacheParams, type RequestOptions } from './types';

/** One entry an address: the reply to its latest parameters. */
type Entry = { data: Reply; requestParams: string };

const memory = new Map<string, Entry>();

const isInMemory = ({ expiresIn }: CacheParams) => expiresIn === CacheExpirationTime.Session;

const stringifyRequestParams = ({ body, queryParams }: RequestOptions) => JSON.stringify({ body, queryParams });

const ignoreStorageFailure = (error: unknown) => console.warn('Хранилище устройства недоступно', error);

const matching = (entry: Entry | undefined, requestParams: string) =>
  entry?.requestParams === requestParams ? entry.data : undefined;

const readMemory = (url: string, requestParams: string) => {
  const reply = matching(memory.get(url), requestParams);
  if (!reply) memory.delete(url);
  return reply;
};

/** An unreadable store counts as an empty one. */
const readStorage = async (url: string, requestParams: string) => {
  const entry = (await localStorage.getFromCache(url).catch(ignoreStorageFailure)) as Entry | undefined;
  const reply = matching(entry ?? undefined, requestParams);
  if (entry && !reply) await localStorage.remove(url).catch(ignoreStorageFailure);
  return reply;
};

/** The reply to the same parameters, if one is kept: at once from memory, later from the device's storage. */
export const readCache = (options: RequestOptions) => {
  const { url, requestSettings: { cacheParams } = {} } = options;
  if (!cacheParams || cacheParams.updateCache) return undefined;
  const read = isInMemory(cacheParams) ? readMemory : readStorage;
  return read(url, stringifyRequestParams(options));
};

export const writeCache = (options: RequestOptions, data: Reply) => {
  const { url, requestSettings: { cacheParams } = {} } = options;
  // What was refused may be granted at the next try.
  if (!cacheParams || isRefusal(toResult(data).json())) return;
  const entry: Entry = { data, requestParams: stringifyRequestParams(options) };
  if (isInMemory(cacheParams)) memory.set(url, entry);
  else localStorage.setCache({ [url]: entry }, Number(cacheParams.expiresIn)).catch(ignoreStorageFailure);
};

/** The next user must not be served what the last one was told. */
export const emptyReplyCache = async () => {
  memory.clear();
  const isAddress = (name: string) => name.includes('/');
  const addresses = await localStorage.find(isAddress);
  if (addresses.length) await localStorage.remove(addresses);
};
