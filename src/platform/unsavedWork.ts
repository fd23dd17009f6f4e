const checks = new Set<() => boolean>();

/** What waits for the server, or stands in an open form, would be lost with its user. */
export const isAnythingUnsaved = () => [...checks].some((hasUnsaved) => hasUnsaved());

/** The returned function ends that. */
export const noteUnsavedWork = (hasUnsaved: () => boolean) => {
  checks.add(hasUnsaved);
  return () => void checks.delete(hasUnsaved);
};
