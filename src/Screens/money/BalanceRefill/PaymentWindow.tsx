import type { ReactNode } from 'react';

/** On phones the payment SDK has screens of its own, which lie over this one. */
export const PaymentWindow = ({ children }: { children: ReactNode }) => children;
