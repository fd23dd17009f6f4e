import { AppEvents, emit } from '../../app/events';
import { showToast } from '../../app/notices';
import { AbortRequestError, UnsupportedVersionError } from './types';

const UNEXPECTED = 'Что-то пошло не так. Попробуйте еще раз. Если ошибка повторится, обратитесь в поддержку.';
const LIFESPAN = 8000;

/** Failures of calls whose user has signed out since: whoever is there now did not press. */
const ofFormerUsers = new WeakSet<Error>();

/** Marks the failure of a call made by a user who has gone. */
export const keepFromNextUser = (error: Error) => {
  ofFormerUsers.add(error);
  return error;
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
 * Ends a press whose work failed: the log learns of it, and so does the person who pressed. Where the screen shows the
 * failure by itself, emit `LOG_ERROR` instead.
 */
export const tellFailedPress = (error: unknown) => {
  emit(AppEvents.LOG_ERROR, error);
  if (!needsWords(error) || ofFormerUsers.has(error)) return;
  const title = wordsOf(error);
  // Pressed again, it fails in the same place on the screen.
  showToast({ type: 'danger', title, key: title, lifespan: LIFESPAN });
};
