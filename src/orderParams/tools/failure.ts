/**
 * Texts and lists of an order are built without throwing: a failure gives an empty or partial result. Whoever saves the
 * result listens for the failure and must not save then, since it would replace what the server holds.
 */
export type FailureListener = (error: unknown) => void;

export const buildOrFallBack = <Result>(build: () => Result, fallback: Result, onFailure?: FailureListener): Result => {
  try {
    return build();
  } catch (error) {
    console.error(error);
    onFailure?.(error);
    return fallback;
  }
};
