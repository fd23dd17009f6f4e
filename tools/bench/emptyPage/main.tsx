import { useState } from 'react';
import { createRoot } from 'react-dom/client';

const rows = Array.from({ length: 500 }, (_, index) => `№ ${index}`);

/** The least that a page can do: a field to type in and, at another address, a list to scroll through. */
const EmptyPage = () => {
  const [text, setText] = useState('');
  if (location.pathname === '/list') {
    return rows.map((row) => (
      <p key={row} style={{ height: 150 }}>
        {row}
      </p>
    ));
  }
  return <input value={text} onChange={({ target }) => setText(target.value)} />;
};

const root = document.getElementById('root');
if (root) createRoot(root).render(<EmptyPage />);
