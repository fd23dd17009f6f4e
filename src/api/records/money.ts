import type { BankCardDataType, YooKassaPaymentStatus } from '../../enums';
import type { Lesson } from './schedule';

export type Balance = {
  current: number;
  expected: number;
  defaultPaymentSystem: string;
};

/** One operation on the balance. */
export type Invoice = {
  dateOfCreation: string;
  /** Above 0 for money in. */
  amount: number;
  /** The balance after it. */
  saldo: number;
  description: string;
};

export type InvoicesPage = { offset: number; length: number };

export type BalanceRefill = {
  amount: number;
  paymentSystem: string;
  /** Empty in the request; the address of the payment page in the reply. */
  redirectUrl: string;
};

export type PaymentSettings = { sdkKey: string; shopId: number | string; authCenterClientId: string };

export type NewPayment = {
  paymentToken: string;
  paymentMethodType: string;
  /** A new one for each attempt. */
  idempotenceKey: string;
  amount: number;
  description: string;
};

export type CreatedPayment = { paymentId: string; status: YooKassaPaymentStatus; confirmationUrl: string };

export type PaymentState = { status: YooKassaPaymentStatus };

export type BankCard = { id: number; type: BankCardDataType; paymentSystem: string; mask: string };

export type NewBankCard = { alias: string; mask: string; paymentSystem: string };

/** An incoming payment of a pupil. */
export type DealOperation = {
  id: number;
  date: string;
  /** What the teacher receives. */
  outcomeAmount: number;
  receiptSent: boolean;
  /** The paid lessons, at least one. */
  lessons: Lesson[];
};

export type DealOperationsQuery = {
  dateFrom?: string | null;
  dateTo?: string | null;
  lessonCourseIds?: number[];
  receiptNotSent?: boolean | null;
};

export type DealStatistics = { totalIncome: number; incomeThisMonth: number };

export type ReceiptMark = { operationId: number; receiptSent: boolean };
