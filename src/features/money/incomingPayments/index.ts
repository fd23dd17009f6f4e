export { useIncomingPaymentsFilter } from './filter';
export { type PaymentsFilter, useIncomingPayments } from './incomingPayments';
export { selectPayments, selectPaymentsFilter, selectPaymentsSummary } from './selectors';
