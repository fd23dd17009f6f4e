package dovrela.yookassa

import expo.modules.kotlin.records.Field
import expo.modules.kotlin.records.Record
import ru.yoomoney.sdk.kassa.payments.checkoutParameters.Amount
import ru.yoomoney.sdk.kassa.payments.checkoutParameters.PaymentMethodType
import ru.yoomoney.sdk.kassa.payments.checkoutParameters.PaymentParameters
import ru.yoomoney.sdk.kassa.payments.checkoutParameters.SavePaymentMethod
import java.math.BigDecimal
import java.util.Currency

class AmountOptions : Record {
  @Field var value: Double = 0.0
  @Field var currency: String = ""
}

/** The address of the way back from a bank's app is not among them: the SDK reads it from the app's resources. */
class TokenizeOptions : Record {
  @Field var clientApplicationKey: String = ""
  @Field var shopId: String = ""
  @Field var amount: AmountOptions = AmountOptions()
  @Field var title: String = ""
  @Field var subtitle: String = ""
  @Field var savePaymentMethod: String = ""
  @Field var paymentMethodTypes: List<String> = emptyList()
  @Field var primaryColor: String = ""
  @Field var customerId: String? = null
  @Field var authCenterClientId: String = ""

  fun toPaymentParameters() = PaymentParameters(
    amount = Amount(BigDecimal.valueOf(amount.value), Currency.getInstance(amount.currency)),
    title = title,
    subtitle = subtitle,
    clientApplicationKey = clientApplicationKey,
    shopId = shopId,
    savePaymentMethod = SavePaymentMethod.valueOf(savePaymentMethod),
    paymentMethodTypes = paymentMethodTypes.map { PaymentMethodType.valueOf(it) }.toSet(),
    authCenterClientId = authCenterClientId,
    customerId = customerId
  )
}

class ConfirmationOptions : Record {
  @Field var shopId: String = ""
  @Field var confirmationUrl: String = ""
  @Field var paymentMethodType: String = ""
  @Field var clientApplicationKey: String = ""
}
