/** Only a browser asks before it closes a page. */
export const askBeforeClosing =
  (_hasUnsaved: () => boolean): (() => void) =>
  () => {};
