import type { CommonRemoteApiErrors } from '../../enums';

/** The reply body of many calls: a refusal has `success` false and a Russian `errorMessage` for the user. */
export type ApiEnvelope<Result = unknown> = {
  success: boolean;
  result: Result | null;
  errorCode: CommonRemoteApiErrors;
  errorMessage: string;
  errors: unknown;
};
