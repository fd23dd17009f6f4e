import { addressWithoutSecrets, replyWithoutSecrets, withoutSecrets } from './secrets';
import type { RequestOptions, RequestResult } from './types';

type Headers = Record<string, string>;

/** What is sent to pay, and what comes back, is printed in no part. */
const isPayment = (address: string) => address.includes('/api/payments/');

/** Prints the request as one collapsed group; the returned function completes its "Response" when the end is known. */
export const logRequest = (address: string, headers: Headers, { method, body, queryParams }: RequestOptions) => {
  const response: Record<string, unknown> = {};
  const isSecret = isPayment(address);
  const { 'x-auth-token': _token, ...shownHeaders } = headers;
  console.groupCollapsed(addressWithoutSecrets(address));
  console.log('HTTP headers: ', shownHeaders);
  console.log('Method: ', method);
  if (!isSecret) console.log('Request body: ', withoutSecrets(body));
  console.log('Query params: ', withoutSecrets(queryParams));
  console.log('Response: ', response);
  console.groupEnd();
  console.log(' ');

  const sentAt = Date.now();
  return (event: 'onLoad' | 'onError', status: number, result?: RequestResult) => {
    response.Duration = `${(Date.now() - sentAt) / 1000} sec.`;
    response.Status = `${status} ${event}`;
    if (!result || isSecret) return;
    // Made when somebody looks at it: of a long list it costs as much as drawing one.
    Object.defineProperty(response, 'Response', { enumerable: true, get: () => replyWithoutSecrets(result.json()) });
  };
};

export const logCached = (result: RequestResult) =>
  console.log('Результат из кэша:', replyWithoutSecrets(result.json()));
