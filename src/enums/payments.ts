export enum LessonPaymentStatus {
  None = 0,
  ToBePaid = 1,
  Paid = 2,
  Free = 3,
}

export enum BankCardDataType {
  ForPayouts = 1,
  SavedPaymentMethod = 2,
}

/** What has become of a payment made in the app. */
export enum YooKassaPaymentStatus {
  CANCELED = 'canceled',
  SUCCEEDED = 'succeeded',
  PENDING = 'pending',
}
