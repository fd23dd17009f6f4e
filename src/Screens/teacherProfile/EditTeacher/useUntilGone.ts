import { useState } from 'react';

/** Closing empties an editor's state at once. The dialog still fades out, and shows what it last held until then. */
export const useUntilGone = <Editor>(editor: Editor, isOpen: boolean) => {
  const [last, setLast] = useState(editor);
  if (isOpen && last !== editor) setLast(editor);
  return isOpen ? editor : last;
};
