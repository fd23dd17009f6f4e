import { createBalanceRefillPayment, getBalanceRefillPaymentSettings, getPayment } from '../../../api';
import type { RemotePaymentApi } from './serverPayment';
import { useYookassa } from './yookassa';

export const balanceRefillApi: RemotePaymentApi = {
  getPaymentSettingsWithRemoteApi: getBalanceRefillPaymentSettings,
  createPaymentWithRemoteApi: createBalanceRefillPayment,
  getPaymentWithRemoteApi: getPayment,
};

/** The teacher pays money into his balance. */
export const useBalanceRefill = () => useYookassa(balanceRefillApi);
