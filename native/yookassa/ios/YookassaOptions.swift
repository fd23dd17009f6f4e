import ExpoModulesCore
import YooKassaPayments

struct AmountOptions: Record {
  @Field var value: Double = 0
  @Field var currency: String = ""
}

struct TokenizeOptions: Record {
  @Field var clientApplicationKey: String = ""
  @Field var shopId: String = ""
  @Field var amount: AmountOptions = AmountOptions()
  @Field var title: String = ""
  @Field var subtitle: String = ""
  @Field var applicationScheme: String = ""
  @Field var paymentMethodTypes: [String] = []
  @Field var primaryColor: UIColor = .systemBlue
  @Field var customerId: String?
  @Field var authCenterClientId: String = ""

  /// The means of payment is never saved: the script has no other wish.
  func toInputData() -> TokenizationModuleInputData {
    TokenizationModuleInputData(
      clientApplicationKey: clientApplicationKey,
      shopName: title,
      shopId: shopId,
      purchaseDescription: subtitle,
      amount: Amount(value: Decimal(string: String(amount.value)) ?? 0, currency: .rub),
      tokenizationSettings: TokenizationSettings(paymentMethodTypes: PaymentMethod.options(paymentMethodTypes)),
      customizationSettings: CustomizationSettings(mainScheme: primaryColor),
      savePaymentMethod: .off,
      moneyAuthClientId: authCenterClientId,
      applicationScheme: applicationScheme,
      customerId: customerId
    )
  }
}

struct ConfirmationOptions: Record {
  @Field var confirmationUrl: String = ""
  @Field var paymentMethodType: String = ""
}

/// The means of payment under the names that the script and the server have for them.
enum PaymentMethod {
  private static let known: [(name: String, type: PaymentMethodType, option: PaymentMethodTypes)] = [
    ("SBERBANK", .sberbank, .sberbank),
    ("BANK_CARD", .bankCard, .bankCard),
    ("YOO_MONEY", .yooMoney, .yooMoney),
    ("SBP", .sbp, .sbp)
  ]

  static func options(_ names: [String]) -> PaymentMethodTypes {
    PaymentMethodTypes(known.filter { names.contains($0.name) }.map { $0.option })
  }

  static func type(_ name: String) -> PaymentMethodType? {
    known.first { $0.name == name }?.type
  }

  static func name(_ type: PaymentMethodType) -> String {
    known.first { $0.type == type }?.name ?? ""
  }
}
