import { AppEvents, emit } from '../../app/events';
import { deleteToast, showAlert, showToast } from '../../app/notices';
import { getReason, isRefusal } from './result';
import { AbortRequestError, type RequestResult, UnsupportedVersionError } from './types';

const UNEXPECTED = 'Что-то пошло не так. Попробуйте еще раз. Если ошибка повторится, обратитесь в поддержку.';
const LIFESPAN = 8000;

type FailedCall = {
  /** The endpoint function: by it a later call is known to be the same work. */
  call: object;
  result: RequestResult;
  /** False once somebody else may be there, who did not press. */
  isSameSession: () => boolean;
};

const failedCalls = new WeakMap<Error, FailedCall>();

/** Marks an error as that of a failed call, for `tellFailedPress` and `getServerReason`. */
export const asFailureOf = (failedCall: FailedCall, error: Error) => {
  failedCalls.set(error, failedCall);
  return error;
};

const getResult = (error: unknown) => (error instanceof Error ? failedCalls.get(error)?.result : undefined);

/** Why the server refused, in its own words; empty where it gave no reason, or none is known. */
export const getServerReason = (error: unknown) => {
  const result = getResult(error);
  return result ? getReason(result) : '';
};

/** There is no such record, or it is somebody else's. */
export const isMissingRecord = (error: unknown) => getResult(error)?.status === 404;

/**
 * Ends a deletion: what the server doesn't know is deleted, perhaps by an earlier try whose answer got lost.
 *
 *   await deleteLessonMW({ id }).catch(asDeleted);
 */
export const asDeleted = (error: unknown) => {
  if (!isMissingRecord(error)) throw error;
  return { success: true, errorMessage: '' };
};

/** The server is well, and says no. */
export const isRefused = (error: unknown) => {
  const result = getResult(error);
  return !!result?.ok && isRefusal(result.json());
};

/** Keys of the toasts that told of a call's last failure. */
const toldFailures = new Map<object, string>();

/** The call is tried again: what was said of its last failure no longer holds. */
export const takeBackFailure = (call: object) => {
  const key = toldFailures.get(call);
  if (!key) return;
  toldFailures.delete(call);
  deleteToast(key);
};

/** What failed is tried again, but perhaps not by the same call. */
export const takeBackWords = (error: unknown) => {
  const call = error instanceof Error && failedCalls.get(error)?.call;
  if (call) takeBackFailure(call);
};

/**
 * Nothing is to be said of a call whose place a newer one took, nor of what an alert tells: that the app must be
 * updated, or that no reply came, which is no `Error` but the failed result.
 */
const needsWords = (error: unknown): error is Error =>
  error instanceof Error && !(error instanceof AbortRequestError) && !(error instanceof UnsupportedVersionError);

/** The call's own words, without the status that only the log needs. What broke in the app has none for people. */
const wordsOf = ({ name, message }: Error) =>
  (name === 'Error' && message.replace(/ Status code: \d+$/, '')) || UNEXPECTED;

/**
 * Ends a press whose work failed: the log learns of it, and so does the person who pressed. The toast goes when the same
 * call is made again. Where the screen shows the failure by itself, emit `LOG_ERROR` instead. `words` take the place of the
 * call's own, which may tell of what was only read for the press.
 */
export const tellFailedPress = (error: unknown, words?: string) => {
  emit(AppEvents.LOG_ERROR, error);
  if (!needsWords(error)) return;
  const failedCall = failedCalls.get(error);
  if (failedCall && !failedCall.isSameSession()) return;
  const title = words ?? wordsOf(error);
  // Pressed again, it fails in the same place on the screen.
  showToast({ type: 'danger', title, message: getServerReason(error), key: title, lifespan: LIFESPAN });
  if (failedCall) toldFailures.set(failedCall.call, title);
};

/** Ends a press that the server refused in an answer of its own, which stays until it has been read. */
export const tellRefusal = (errorMessage: string, title?: string) =>
  showAlert?.({ title, message: errorMessage || UNEXPECTED, actions: [{ title: 'Ок' }] });
