/*
 * Turns a failed load into a message with a retry, and any other state into null.
 */
import { LoadFailure } from '../LoadFailure';

export const lookupFailure = (failed: boolean, onRetry: () => void) =>
  failed ? <LoadFailure message="Не удалось загрузить список" onRetry={onRetry} /> : null;
