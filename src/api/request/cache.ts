import { localStorage } from '../../app/storage';
import type { Reply } from './result';
import { CacheExpirationTime, type CacheParams } from './types';

/** One entry an address: the reply to its latest parameters. */
type Entry = { data: Reply; requestParams: string };

const memory = new Map<string, Entry>();

const inMemory = ({ expiresIn }: CacheParams) => expiresIn === CacheExpirationTime.Session;

const ignoreStorageFailure = (error: unknown) => console.warn('Хранилище устройства недоступно', error);

const matching = (entry: Entry | undefined, requestParams: string) =>
  entry?.requestParams === requestParams ? entry.data : undefined;

export const readMemory = (url: string, requestParams: string) => {
  const reply = matching(memory.get(url), requestParams);
  if (!reply) memory.delete(url);
  return reply;
};

/** An unreadable store counts as an empty one. */
export const readStorage = async (url: string, requestParams: string) => {
  const entry = (await localStorage.getFromCache(url).catch(ignoreStorageFailure)) as Entry | undefined;
  const reply = matching(entry ?? undefined, requestParams);
  if (entry && !reply) await localStorage.remove(url).catch(ignoreStorageFailure);
  return reply;
};

export const writeCache = (url: string, entry: Entry, cacheParams: CacheParams) => {
  if (inMemory(cacheParams)) memory.set(url, entry);
  else localStorage.setCache({ [url]: entry }, Number(cacheParams.expiresIn)).catch(ignoreStorageFailure);
};

export const readsMemory = inMemory;

/** The next user must not be served what the last one was told. */
export const emptyReplyCache = async () => {
  memory.clear();
  const isAddress = (name: string) => name.includes('/');
  const addresses = await localStorage.find(isAddress);
  if (addresses.length) await localStorage.remove(addresses);
};
