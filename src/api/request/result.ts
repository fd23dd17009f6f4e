import type { RequestResult } from './types';

/** A server's reply as plain texts: what the cache keeps. */
export type Reply = Pick<RequestResult, 'status' | 'statusText' | 'headers' | 'data'>;

const parse = (text: string) => {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
};

/**
 * The raw texts can be read but are not listed among the result's fields, so that a result printed inside an error
 * shows no token that stood in its headers or body.
 */
export const toResult = <Body = unknown>({ status, statusText, headers, data }: Reply): RequestResult<Body> => {
  const result = { ok: status >= 200 && status <= 299, status, statusText, json: (): Body => parse(data) };
  return Object.defineProperties(result, {
    headers: { get: () => headers },
    data: { get: () => data },
  }) as RequestResult<Body>;
};

/** What a request ends with when no reply came. */
export const errorResponse = ({ status, statusText, headers }: Omit<Reply, 'data'>) => ({
  ...toResult({ status, statusText, headers, data: statusText }),
  ok: false,
});
