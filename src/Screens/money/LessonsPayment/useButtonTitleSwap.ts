import { useState } from 'react';

const SUCCESS_IS_SHOWN = 600;

type ButtonTitles = { title: string; successTitle: string; callback: () => Promise<unknown> };

/** A button that tells for a moment that its work is done. */
export const useButtonTitleSwap = ({ title, successTitle, callback }: ButtonTitles) => {
  const [isDone, setIsDone] = useState(false);
  const handlePress = async () => {
    try {
      await callback();
    } catch {
      return;
    }
    setIsDone(true);
    setTimeout(() => setIsDone(false), SUCCESS_IS_SHOWN);
  };
  return { title: isDone ? successTitle : title, handlePress };
};
