import { useEffect, useEffectEvent, useState } from 'react';

/** Opens and closes the list of a select. Each opening has its own key, by which the list starts afresh. */
export const useListOpening = (onListOpen?: () => void) => {
  const [visible, setVisible] = useState(false);
  const [key, setKey] = useState(0);
  const onOpened = useEffectEvent(() => onListOpen?.());
  useEffect(() => {
    if (visible) onOpened();
  }, [visible]);

  const open = () => {
    setVisible(true);
    setKey(key + 1);
  };
  return { visible, key, open, close: () => setVisible(false) };
};
