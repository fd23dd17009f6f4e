import { useState } from 'react';

/** A closed editor is emptied at once, but seen until it has faded away: so what it last held stays in it. */
export const useUntilGone = <Editor>(editor: Editor, isOpen: boolean) => {
  const [last, setLast] = useState(editor);
  if (isOpen && last !== editor) setLast(editor);
  return isOpen ? editor : last;
};
