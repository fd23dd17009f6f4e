import type { ApiEnvelope, CreatedPayment, NewPayment, PaymentSettings, PaymentState } from '../../../api';
import type { RequestResult } from '../../../api/request';
import { YooKassaPaymentStatus } from '../../../enums';

/** The server's part in a payment: what is paid for differs, the steps don't. */
export type RemotePaymentApi = {
  getPaymentSettingsWithRemoteApi: () => Promise<RequestResult<PaymentSettings>>;
  createPaymentWithRemoteApi: (payment: NewPayment) => Promise<RequestResult<ApiEnvelope<CreatedPayment>>>;
  getPaymentWithRemoteApi: (payment: { paymentId: string }) => Promise<RequestResult<ApiEnvelope<PaymentState>>>;
};

type Creation = RequestResult<ApiEnvelope<CreatedPayment>>;

/** From here on a status tells of a server or a gateway in trouble: the work may have been done before. */
const FIRST_FAILURE_STATUS = 500;

const createdBy = (reply: Creation | undefined) => (reply?.ok ? reply.json()?.result : undefined);

/** Whether the reply tells for certain what has become of the request. */
const isAnswer = (reply: Creation | undefined) => {
  if (!reply || reply.status >= FIRST_FAILURE_STATUS) return false;
  return !reply.ok || reply.json()?.success === false || !!createdBy(reply)?.paymentId;
};

/**
 * Creates the payment. When no answer comes, the money may be on its way all the same: the request is repeated once, with
 * the same key, which pays no second time. Gives nothing when it remains unknown whether there is a payment.
 */
export const createPayment = async (
  { createPaymentWithRemoteApi }: RemotePaymentApi,
  payment: NewPayment,
  isWanted: () => boolean,
): Promise<Creation | undefined> => {
  const send = () => createPaymentWithRemoteApi(payment).catch(() => undefined);
  const first = await send();
  if (isAnswer(first)) return first;
  const second = isWanted() ? await send() : undefined;
  // After a lost reply a refusal says nothing about the first request.
  return createdBy(second)?.paymentId ? second : undefined;
};

export const getPaymentStatus = async ({ getPaymentWithRemoteApi }: RemotePaymentApi, paymentId: string) => {
  try {
    const reply = await getPaymentWithRemoteApi({ paymentId });
    return reply.ok ? reply.json()?.result?.status : undefined;
  } catch {
    return undefined;
  }
};

const MOST_CHECKS = 11;
const PAUSE = 3000;

/** Asks until the payment is decided, for half a minute at most. */
export const waitUntilPaid = async (api: RemotePaymentApi, paymentId: string, isWanted: () => boolean) => {
  for (let check = 1; isWanted(); check += 1) {
    const status = await getPaymentStatus(api, paymentId);
    if (status === YooKassaPaymentStatus.SUCCEEDED) return true;
    if (status !== YooKassaPaymentStatus.PENDING || check === MOST_CHECKS) return false;
    await new Promise((resolve) => setTimeout(resolve, PAUSE));
  }
  return false;
};
