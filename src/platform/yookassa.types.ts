/** What became of an operation of the payment SDK. */
export enum YookassaSdkResult {
  /** The confirmation has ended; whether it was paid the server knows. */
  FINISHED = 'FINISHED',
  /** There is a token to pay with. */
  RESULT_OK = 'OK',
  /** The person closed the SDK's screens. */
  RESULT_CANCELED = 'CANCELED',
  RESULT_ERROR = 'ERROR',
}

export type YookassaPaymentMethod = 'SBERBANK' | 'BANK_CARD' | 'YOO_MONEY' | 'SBP';

export type TokenizeOptions = {
  clientApplicationKey: string;
  shopId: string;
  amount: { value: number; currency: 'RUB' };
  title: string;
  subtitle: string;
  savePaymentMethod: 'OFF';
  /** The address by which a bank's app leads back to this one. */
  applicationScheme: string;
  paymentMethodTypes: YookassaPaymentMethod[];
  /** As "#rrggbb". */
  primaryColor: string;
  /** By it the provider knows the cards that the person has used before. */
  customerId?: string;
  authCenterClientId: string;
};

export type TokenizeReply = { result: string; paymentToken?: string; paymentMethodType?: string };

export type ConfirmationOptions = {
  shopId: string;
  confirmationUrl: string;
  paymentMethodType: string;
  clientApplicationKey: string;
};

export type ConfirmationReply = { result: string };

/** The payment provider's SDK: it asks how to pay, gives a one-time token for it, and leads through the bank's confirmation. */
export type YookassaSdk = {
  startTokenize: (options: TokenizeOptions) => Promise<TokenizeReply>;
  startConfirmation: (options: ConfirmationOptions) => Promise<ConfirmationReply>;
  /** Closes the SDK's screens, which on an iPhone stay until then. */
  dismiss: () => Promise<void>;
};
