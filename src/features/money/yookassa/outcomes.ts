/** How an attempt to pay has ended, once there was something to pay with. */
export enum YookassaPaymentOutcome {
  PaymentSucceeded = 'payment_succeeded',
  PaymentCanceled = 'payment_canceled',
  PaymentCreationError = 'payment_creation_error',
  NoConfirmationUrl = 'no_confirmation_url',
  ConfirmationRequiredExternal = 'confirmation_required_external',
  PaymentConfirmationCanceled = 'payment_confirmation_canceled',
  PaymentConfirmationError = 'payment_confirmation_error',
  StatusUnknown = 'status_unknown',
  TokenizationError = 'tokenization_error',
}

const {
  PaymentCanceled,
  PaymentCreationError,
  NoConfirmationUrl,
  PaymentConfirmationError,
  StatusUnknown,
  TokenizationError,
} = YookassaPaymentOutcome;

const TRY_AGAIN = 'Пожалуйста, попробуйте еще раз. Если ошибка повторится, напишите в службу поддержки.';

/** For an attempt that an error has ended before any payment was made. */
export const NOT_PAID = `Произошла ошибка, оплата не проведена. ${TRY_AGAIN}`;

/** The other outcomes have no message. */
export const messages: { [outcome in YookassaPaymentOutcome]?: string } = {
  [PaymentCanceled]: 'Платеж отменен, возможно, на карте недостаточно средств.',
  [PaymentCreationError]: `Ошибка создания платежа. ${TRY_AGAIN}`,
  [NoConfirmationUrl]: `Ошибка страницы подтверждения оплаты. ${TRY_AGAIN}`,
  [PaymentConfirmationError]:
    'Ошибка при подтверждении оплаты. Пожалуйста, проверьте соединение с интернетом и попробуйте еще раз. Если ошибка повторится, напишите в службу поддержки.',
  [StatusUnknown]: 'Статус платежа неизвестен.',
  [TokenizationError]: `Ошибка обмена данными с Ю-кассой. ${TRY_AGAIN}`,
};
