import type { QueryParams } from './types';

const queryPart = ([name, value]: [string, QueryParams[string]]) =>
  [value ?? '']
    .flat()
    .map((item) => `${name}=${item ?? ''}`)
    .join('&');

/** Names and values go in as they are: a caller whose value may hold reserved characters encodes it. */
export const urlWithParams = (url: string, params: QueryParams = {}) => {
  const [address = '', ownQuery = ''] = url.split('?');
  const parts = [ownQuery, ...Object.entries(params).map(queryPart)].filter(Boolean);
  return parts.length ? `${address}?${parts.join('&')}` : url;
};
