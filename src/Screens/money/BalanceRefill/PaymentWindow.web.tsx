import { type ReactNode, useLayoutEffect, useState } from 'react';
import { bindPaymentWindow, type PaymentStep } from '../../../platform/paymentWindow';
import { CardForm } from './CardForm';
import { Confirmation } from './Confirmation';

/** In a browser it takes the place of its children while the payment needs something of the person. */
export const PaymentWindow = ({ children }: { children: ReactNode }) => {
  const [step, setStep] = useState<PaymentStep>();
  useLayoutEffect(() => bindPaymentWindow(setStep), []);
  if (step?.ask === 'card') return <CardForm {...step} />;
  if (step?.ask === 'confirmation') return <Confirmation {...step} />;
  return children;
};
