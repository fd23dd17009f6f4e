/** A browser puts the caret before the text of a field that gets the focus. */
export const moveCaretToEnd = (field: unknown) => {
  if (!(field instanceof HTMLInputElement || field instanceof HTMLTextAreaElement)) return;
  field.setSelectionRange(field.value.length, field.value.length);
};
