import { useEffect, useState } from 'react';
import { dayjs } from './dates';

/** The present in a format, drawn anew only when its text changes. A timer to that moment would oversleep with the device. */
export const useClock = (format: string) => {
  const [text, setText] = useState(() => dayjs().format(format));
  useEffect(() => {
    const timer = setInterval(() => setText(dayjs().format(format)), 1000);
    return () => clearInterval(timer);
  }, [format]);
  return text;
};
