import type { CreatedPayment, PaymentSettings } from '../../../api';
import { APP_SCHEME } from '../../../app/config';
import { AppEvents, emit } from '../../../app/events';
import { createLatest } from '../../../app/latest';
import { type SetState, type UseStore, useControls, useLocalStore } from '../../../app/store';
import { Palette } from '../../../app/theme';
import { rgbaToHex, uuid } from '../../../app/utils';
import { YooKassaPaymentStatus } from '../../../enums';
import { plainAlert } from '../../../platform/alert';
import { Yookassa } from '../../../platform/yookassa';
import { YookassaSdkResult } from '../../../platform/yookassa.types';
import { messages, NOT_PAID, YookassaPaymentOutcome } from './outcomes';
import { createPayment, getPaymentStatus, type RemotePaymentApi, waitUntilPaid } from './serverPayment';

type YookassaState = {
  loadPaymentSettings: boolean;
  /** From the person's choice how to pay until it is known what has become of it. */
  paymentInProgress: boolean;
  paymentSuccess: boolean;
  /** Why the last attempt has failed, or empty. */
  paymentError: string;
};

export const initialState: YookassaState = {
  loadPaymentSettings: false,
  paymentInProgress: false,
  paymentSuccess: false,
  paymentError: '',
};

type Purchase = {
  /** In roubles. */
  amount: number;
  title: string;
  subtitle: string;
  customerId?: string;
};

type Means = { paymentToken: string; paymentMethodType: string };

const {
  PaymentSucceeded,
  PaymentCanceled,
  PaymentCreationError,
  NoConfirmationUrl,
  ConfirmationRequiredExternal,
  PaymentConfirmationCanceled,
  PaymentConfirmationError,
  StatusUnknown,
  TokenizationError,
} = YookassaPaymentOutcome;

/** What the SDK's answer means when it didn't see the confirmation through. */
const unfinished: { [result in string]?: YookassaPaymentOutcome } = {
  [YookassaSdkResult.RESULT_CANCELED]: PaymentConfirmationCanceled,
  [YookassaSdkResult.RESULT_ERROR]: PaymentConfirmationError,
};

/** The SDK's own error stays out of the log: a key or a token may stand in it. */
const sdkFailure = (operation: keyof typeof Yookassa) => new Error(`Сбой платежного SDK: ${operation}`);

const logSdkFailure = (operation: keyof typeof Yookassa) => emit(AppEvents.LOG_ERROR, sdkFailure(operation));

export const createYookassaControls = (remoteApi: RemotePaymentApi, setState: SetState<YookassaState>) => {
  const attempts = createLatest();
  let running: Promise<void> | undefined;
  /** There may be a payment that the person's balance doesn't show yet. */
  let mayHavePaid = false;

  const loadSettings = async () => {
    const reply = await remoteApi.getPaymentSettingsWithRemoteApi();
    const settings = reply.ok ? reply.json() : undefined;
    if (!settings?.sdkKey) throw new Error('Нет настроек оплаты', { cause: reply });
    return settings;
  };

  const tokenize = (
    { sdkKey, shopId, authCenterClientId }: PaymentSettings,
    { amount, title, subtitle, customerId }: Purchase,
  ) =>
    Yookassa.startTokenize({
      clientApplicationKey: sdkKey,
      shopId: String(shopId),
      amount: { value: amount, currency: 'RUB' },
      title,
      subtitle,
      savePaymentMethod: 'OFF',
      applicationScheme: APP_SCHEME,
      paymentMethodTypes: ['SBERBANK', 'BANK_CARD', 'YOO_MONEY', 'SBP'],
      primaryColor: rgbaToHex(Palette.Primary()) ?? '',
      ...(customerId && { customerId }),
      authCenterClientId,
    }).catch(() => {
      throw sdkFailure('startTokenize');
    });

  const confirm = async (
    { sdkKey, shopId }: PaymentSettings,
    { paymentId, confirmationUrl }: CreatedPayment,
    paymentMethodType: string,
    isCurrent: () => boolean,
  ) => {
    let outcome: YookassaPaymentOutcome | undefined = StatusUnknown;
    try {
      const { result } = await Yookassa.startConfirmation({
        shopId: String(shopId),
        confirmationUrl,
        paymentMethodType,
        clientApplicationKey: sdkKey,
      });
      if (result === YookassaSdkResult.FINISHED)
        return (await waitUntilPaid(remoteApi, paymentId, isCurrent)) ? PaymentSucceeded : StatusUnknown;
      outcome = unfinished[result];
    } catch {
      logSdkFailure('startConfirmation');
    }
    if (!isCurrent()) return undefined;
    // It may have been paid before it was closed, or failed: only the server knows.
    const status = await getPaymentStatus(remoteApi, paymentId);
    if (!status) return StatusUnknown;
    return status === YooKassaPaymentStatus.SUCCEEDED ? PaymentSucceeded : outcome;
  };

  const create = async (settings: PaymentSettings, means: Means, amount: number, isCurrent: () => boolean) => {
    const hadPaidBefore = mayHavePaid;
    mayHavePaid = true;
    const payment = { ...means, idempotenceKey: uuid(), amount, description: '' };
    const reply = await createPayment(remoteApi, payment, isCurrent);
    if (!reply) return StatusUnknown;
    const { success, result: created } = reply.ok ? reply.json() : { success: false, result: null };
    mayHavePaid = hadPaidBefore || (success && !!created);
    if (!reply.ok) throw new Error('Платеж не создан', { cause: reply });
    if (!success || !created) return PaymentCreationError;

    const { CANCELED, SUCCEEDED, PENDING } = YooKassaPaymentStatus;
    if (created.status === CANCELED) return PaymentCanceled;
    if (created.status === SUCCEEDED) return PaymentSucceeded;
    if (created.status !== PENDING) return PaymentCreationError;
    const { paymentMethodType } = means;
    if (!created.confirmationUrl)
      return paymentMethodType === 'SBERBANK' ? ConfirmationRequiredExternal : NoConfirmationUrl;
    return isCurrent() ? confirm(settings, created, paymentMethodType, isCurrent) : undefined;
  };

  const attempt = async (purchase: Purchase, isCurrent: () => boolean) => {
    setState({ loadPaymentSettings: true });
    const settings = await loadSettings();
    if (!isCurrent()) return undefined;
    setState({ loadPaymentSettings: false });

    const { result, paymentToken = '', paymentMethodType = '' } = await tokenize(settings, purchase);
    if (result === YookassaSdkResult.RESULT_ERROR) return TokenizationError;
    if (result !== YookassaSdkResult.RESULT_OK) return undefined;
    try {
      if (!isCurrent()) return undefined;
      setState({ paymentInProgress: true });
      return await create(settings, { paymentToken, paymentMethodType }, purchase.amount, isCurrent);
    } finally {
      // Screens that stay open change nothing about the payment: that is only logged.
      Yookassa.dismiss().catch(() => logSdkFailure('dismiss'));
    }
  };

  const run = async (purchase: Purchase) => {
    const isCurrent = attempts.start();
    let outcome: YookassaPaymentOutcome | undefined;
    let paymentError = '';
    try {
      outcome = await attempt(purchase, isCurrent);
      paymentError = (outcome && messages[outcome]) ?? '';
    } catch (error) {
      emit(AppEvents.LOG_ERROR, error);
      paymentError = NOT_PAID;
    }
    if (!isCurrent()) return;
    if (outcome === ConfirmationRequiredExternal)
      plainAlert({ title: 'Внимание', message: 'Платеж необходимо подтвердить в приложении банка.' });
    setState({ ...initialState, paymentError, paymentSuccess: outcome === PaymentSucceeded });
  };

  return {
    /** One attempt to pay. It never fails, and while it runs there is no second one. */
    pay: (purchase: Purchase) => {
      running ??= run(purchase).finally(() => {
        running = undefined;
      });
      return running;
    },

    /**
     * For a screen that closes: no further step of the payment opens, and the server is no longer asked about it. If
     * money may have been paid, `reload` runs now, and again when the attempt under way has ended. Otherwise the result is
     * false.
     */
    leave: (reload: () => void) => {
      attempts.cancel();
      if (!mayHavePaid) return false;
      mayHavePaid = false;
      reload();
      running?.then(reload);
      return true;
    },
  };
};

/** Pays through the payment provider's SDK. What is paid for is the server's business, whose three calls are given. */
export const useYookassa = (remoteApi: RemotePaymentApi, useStore: UseStore = useLocalStore) => {
  const [getState, setState] = useStore(initialState);
  const operations = useControls(() => createYookassaControls(remoteApi, setState));
  return [getState(), operations] as const;
};
