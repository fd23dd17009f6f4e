import { startSmsHandling } from '@eabdullazyanov/react-native-sms-user-consent';
import { useEffect, useEffectEvent } from 'react';

type AndroidAutoFillManagerProps = { onAutoFill: (code: string) => void };

/** Four digits that are no part of a longer number, such as a phone number in the message. */
const CODE = /(?<!\d)\d{4}(?!\d)/;

/** While it is there, the system offers to hand over the code of an arriving message. */
export const AndroidAutoFillManager = ({ onAutoFill }: AndroidAutoFillManagerProps) => {
  const take = useEffectEvent((message = '') => {
    const code = message.match(CODE)?.[0];
    if (code) onAutoFill(code);
  });
  useEffect(() => startSmsHandling((event) => take(event?.sms)), []);
  return null;
};
