/** A phone's numeric keyboard has nothing to keep out, and its caret stays at the end. */
export const keepOutOtherKeys = (_event: unknown) => {};
export const moveCaretToEnd = (_event: unknown) => {};
