import type {
  ApiEnvelope,
  Balance,
  BalanceRefill,
  BankCard,
  CreatedPayment,
  DealOperation,
  DealOperationsQuery,
  DealStatistics,
  Invoice,
  InvoicesPage,
  NewBankCard,
  NewPayment,
  PaymentSettings,
  PaymentState,
  ReceiptMark,
} from './records';
import { requestNew } from './request';
import { isRefusal } from './request/result';
import { doneOrThrow, listOrThrow, parsedOrThrow } from './wrapper';

const isNoRefusal = (body: unknown) => !isRefusal(body);

/* The balance */

export const getBalance = () => requestNew<Balance>({ url: '/api/teacher/balance' });

export const getBalanceMW = parsedOrThrow(getBalance, 'При загрузке баланса произошла ошибка', isNoRefusal);

export const getInvoices = ({ offset, length }: InvoicesPage) =>
  requestNew<Invoice[]>({ url: '/api/teacher/invoices', queryParams: { offset, length } });

export const getInvoicesMW = listOrThrow(getInvoices, 'При загрузке операций баланса произошла ошибка');

/** Gives the address of a page to pay on. */
export const refillTeacherBalance = (refill: BalanceRefill) =>
  requestNew<BalanceRefill>({ url: '/api/teacher/balance/refill', method: 'POST', body: refill });

export const refillTeacherBalanceMW = parsedOrThrow(refillTeacherBalance, 'Ошибка при запросе на пополнение баланса');

/* The balance's refill in the app: settings for the payment SDK, its token for a payment, and how the payment went */

export const getBalanceRefillPaymentSettings = () =>
  requestNew<PaymentSettings>({ url: '/api/payments/yookassa/settings' });

export const createBalanceRefillPayment = (payment: NewPayment) =>
  requestNew<ApiEnvelope<CreatedPayment>>({
    url: '/api/payments/yookassa/create',
    method: 'POST',
    body: payment,
    requestSettings: { withoutFailureAlert: true },
  });

export const getPayment = ({ paymentId }: { paymentId: string }) =>
  requestNew<ApiEnvelope<PaymentState>>({
    url: '/api/payments/yookassa/getPayment',
    queryParams: { paymentId },
    requestSettings: { withoutFailureAlert: true },
  });

/* Bank cards */

export const getBankCards = () => requestNew<BankCard[]>({ url: '/api/teacher/cards' });

export const getBankCardsMW = listOrThrow(getBankCards, 'При запросе банковских карт произошла ошибка');

export const addBankCardForPayouts = (card: NewBankCard) =>
  requestNew({ url: '/api/teacher/cards', method: 'POST', body: card });

export const addBankCardForPayoutsMW = doneOrThrow(
  addBankCardForPayouts,
  'Произошла ошибка при добавлении банковской карты',
);

export const deleteProfileBankCard = ({ cardId }: { cardId: number }) =>
  requestNew({ url: `/api/profile/cards/${cardId}`, method: 'DELETE' });

export const deleteProfileBankCardMW = doneOrThrow(deleteProfileBankCard, 'Произошла ошибка удаления банковской карты');

/* Payments of pupils */

export const getDealOperationsIds = ({ dateFrom, dateTo, receiptNotSent, lessonCourseIds = [] }: DealOperationsQuery) =>
  requestNew<number[]>({
    url: '/api/teacher/dealOperations/ids',
    queryParams: { dateFrom, dateTo, receiptNotSent, lessonCourseIds },
  });

export const getDealOperationsIdsMW = listOrThrow(getDealOperationsIds, 'Произошла ошибка при поиске id оплат');

export const getDealOperationsByIds = ({ ids }: { ids: number[] }) =>
  requestNew<DealOperation[]>({ url: '/api/teacher/dealOperationsByIds', queryParams: { ids } });

export const getDealOperationsByIdsMV = listOrThrow(getDealOperationsByIds, 'Произошла ошибка при запросе оплат по id');

export const getDealStatistics = () => requestNew<DealStatistics>({ url: '/api/teacher/dealStatistics' });

export const getDealStatisticsMW = parsedOrThrow(
  getDealStatistics,
  'Произошла ошибка при запросе статистики оплат',
  isNoRefusal,
);

/** Marks whether the pupil was sent a receipt; the server changes its state on GET. */
export const setReceiptStatus = ({ operationId, receiptSent }: ReceiptMark) =>
  requestNew({
    url: '/api/teacher/dealOperations/setReceiptStatus',
    queryParams: { operationId, receiptSent },
  });

export const setReceiptStatusMW = doneOrThrow(
  setReceiptStatus,
  'Произошла ошибка при изменении статуса отправки чека об оплате',
);
