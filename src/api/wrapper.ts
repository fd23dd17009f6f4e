import { watchSession, watchUser } from '../app/latest';
import { AbortRequestError, type RequestResult } from './request';
import { asFailureOf, takeBackFailure } from './request/failedPress';
import { isRefusal } from './request/result';
import { withoutSecrets } from './request/secrets';

type Endpoint<Inputs extends unknown[], Body> = (...inputs: Inputs) => Promise<RequestResult<Body>>;

/** What a failed call is told with: a text, or an error made from the call's result and inputs. */
type Failure<Inputs extends unknown[]> = string | ((result: RequestResult, ...inputs: Inputs) => Error);

/** The usual form: a fixed text; the cause holds what was asked for and the result. */
const withParams = (message: string, requestParams: unknown, response: RequestResult) =>
  new Error(message, { cause: { requestParams: withoutSecrets(requestParams), response } });

/** The same, for calls that take a bare id. */
export const withId = (message: string) => (response: RequestResult, id: number) =>
  withParams(message, { id }, response);

/** Takes any inputs, so that a wrapper's are those of its endpoint. */
type FailureOfAnyCall = (result: RequestResult, ...inputs: unknown[]) => Error;

/** The text is followed by the HTTP status. */
export const withStatus =
  (message: string): FailureOfAnyCall =>
  (result) =>
    new Error(`${message} Status code: ${result.status}`, { cause: result });

/** A fixed text; the cause is the result alone. */
export const withResult =
  (message: string): FailureOfAnyCall =>
  (result) =>
    new Error(message, { cause: result });

/**
 * Turns an endpoint function into one that gives the parsed body, or throws when the server's status is a failure or the
 * body is no answer. What comes after its user has signed out reaches nobody: it would be shown to the next one.
 */
export const parsedOrThrow =
  <Inputs extends unknown[], Body>(
    endpoint: Endpoint<Inputs, Body>,
    failure: Failure<Inputs>,
    isAnswer: (body: Body) => boolean = () => true,
  ) =>
  async (...inputs: Inputs): Promise<Body> => {
    const isSameSession = watchSession();
    const isSameUser = watchUser();
    takeBackFailure(endpoint);
    const result = await endpoint(...inputs);
    if (!isSameUser()) throw new AbortRequestError('после выхода');
    const body = result.ok ? result.json() : undefined;
    if (body !== undefined && isAnswer(body)) return body;
    const error =
      typeof failure === 'string'
        ? withParams(failure, inputs.length > 1 ? inputs : inputs[0], result)
        : failure(result, ...inputs);
    throw asFailureOf({ call: endpoint, result, isSameSession }, error);
  };

/** For a list. A refusal comes as a record in its place, with a status that tells of success. */
export const listOrThrow = <Inputs extends unknown[], Item>(
  endpoint: Endpoint<Inputs, Item[]>,
  failure: Failure<Inputs>,
) => parsedOrThrow(endpoint, failure, (body) => !body || Array.isArray(body));

/** For a call that does something, and may be refused with a status that tells of success. */
export const doneOrThrow = <Inputs extends unknown[], Body>(
  endpoint: Endpoint<Inputs, Body>,
  failure: Failure<Inputs>,
) => parsedOrThrow(endpoint, failure, (body) => !isRefusal(body));

/** A call whose reply reaches the caller in another form. */
export const converted =
  <Inputs extends unknown[], Body, Value>(call: (...inputs: Inputs) => Promise<Body>, convert: (body: Body) => Value) =>
  async (...inputs: Inputs): Promise<Value> =>
    convert(await call(...inputs));

/** A call whose reply has nothing to say. */
export const withoutReply = <Inputs extends unknown[]>(call: (...inputs: Inputs) => Promise<unknown>) =>
  converted(call, () => undefined);
