import type { RequestResult } from './types';

/** A server's reply as plain texts: what the cache keeps. */
export type Reply = Pick<RequestResult, 'status' | 'statusText' | 'headers' | 'data'>;

/** A refusal comes as a record with a status that tells of success. */
export const isRefusal = (body: unknown) =>
  typeof body === 'object' && body !== null && 'success' in body && body.success === false;

/** What the server tells the user of a refusal, whatever its status. */
export const getReason = (result: RequestResult) => {
  const body = result.json();
  const isTold = typeof body === 'object' && body !== null && 'errorMessage' in body;
  return isTold && typeof body.errorMessage === 'string' ? body.errorMessage : '';
};

const parse = (text: string) => {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
};

const isSuccess = (status: number) => status >= 200 && status <= 299;

/**
 * The raw texts can be read but are not listed among the result's fields, so that a result printed inside an error
 * shows no token that stood in its headers or body.
 */
export const toResult = <Body = unknown>(
  { status, statusText, headers, data }: Reply,
  ok = isSuccess(status),
): RequestResult<Body> => {
  const result = { ok, status, statusText, json: (): Body => parse(data) };
  return Object.defineProperties(result, {
    headers: { get: () => headers },
    data: { get: () => data },
  }) as RequestResult<Body>;
};

/** What a request ends with when no reply came, or only its beginning. */
export const errorResponse = (reply: Reply) => toResult({ ...reply, data: reply.statusText }, false);
