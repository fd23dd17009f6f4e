import type { ApiEnvelope } from '../src/api/records';
import { CommonRemoteApiErrors } from '../src/enums';

export const accepted = <Result>(result: Result): ApiEnvelope<Result> => ({
  success: true,
  result,
  errorCode: CommonRemoteApiErrors.Ok,
  errorMessage: '',
  errors: null,
});

export const refused = (
  errorMessage = '',
  errorCode: CommonRemoteApiErrors = CommonRemoteApiErrors.UnexpectedError,
): ApiEnvelope<never> => ({ success: false, result: null, errorCode, errorMessage, errors: null });

/** Thrown by anything under a route, it becomes the route's refusal: a reply with status 200 and `success` false. */
export class Refusal extends Error {
  constructor(
    message = '',
    readonly errorCode: CommonRemoteApiErrors = CommonRemoteApiErrors.UnexpectedError,
  ) {
    super(message);
  }
}

/** Thrown by a route whose record does not exist: status 404. */
export class Missing extends Error {}
