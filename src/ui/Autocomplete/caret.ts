/** On phones the caret stands at the end by itself. */
export const moveCaretToEnd = (_field: unknown) => {};
