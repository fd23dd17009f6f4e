import { startSmsHandling } from '@eabdullazyanov/react-native-sms-user-consent';
import { useEffect, useEffectEvent } from 'react';
import { findCode } from './readCode';

type AndroidAutoFillManagerProps = { onAutoFill: (code: string) => void };

/** While it is there, the system offers to hand over the code of an arriving message. */
export const AndroidAutoFillManager = ({ onAutoFill }: AndroidAutoFillManagerProps) => {
  const take = useEffectEvent((message = '') => {
    const code = findCode(message);
    if (code) onAutoFill(code);
  });
  useEffect(() => startSmsHandling((event) => take(event?.sms)), []);
  return null;
};
