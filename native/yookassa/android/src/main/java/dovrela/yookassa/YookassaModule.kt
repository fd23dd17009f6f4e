package dovrela.yookassa

import android.app.Activity
import android.content.Intent
import android.graphics.Color
import expo.modules.kotlin.Promise
import expo.modules.kotlin.exception.CodedException
import expo.modules.kotlin.functions.Queues
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition
import ru.yoomoney.sdk.kassa.payments.Checkout
import ru.yoomoney.sdk.kassa.payments.checkoutParameters.PaymentMethodType
import ru.yoomoney.sdk.kassa.payments.checkoutParameters.UiParameters
import ru.yoomoney.sdk.kassa.payments.ui.color.ColorScheme

private const val TOKENIZE = 7301
private const val CONFIRM = 7302

private class BusyException : CodedException("The payment SDK is open already")

/** Opens the payment SDK's screens and tells how they ended, in the words of `src/platform/yookassa.types.ts`. */
class YookassaModule : Module() {
  private class Opened(val requestCode: Int, val promise: Promise)

  private var opened: Opened? = null

  override fun definition() = ModuleDefinition {
    Name("Yookassa")

    AsyncFunction("startTokenize") { options: TokenizeOptions, promise: Promise ->
      launch(TOKENIZE, promise) { activity ->
        Checkout.createTokenizeIntent(
          context = activity,
          paymentParameters = options.toPaymentParameters(),
          uiParameters = UiParameters(colorScheme = ColorScheme(Color.parseColor(options.primaryColor)))
        )
      }
    }.runOnQueue(Queues.MAIN)

    AsyncFunction("startConfirmation") { options: ConfirmationOptions, promise: Promise ->
      launch(CONFIRM, promise) { activity ->
        Checkout.createConfirmationIntent(
          context = activity,
          confirmationUrl = options.confirmationUrl,
          paymentMethodType = PaymentMethodType.valueOf(options.paymentMethodType),
          clientApplicationKey = options.clientApplicationKey,
          shopId = options.shopId
        )
      }
    }.runOnQueue(Queues.MAIN)

    OnActivityResult { _, (requestCode, resultCode, data) ->
      val ended = opened?.takeIf { it.requestCode == requestCode } ?: return@OnActivityResult
      opened = null
      ended.promise.resolve(if (requestCode == TOKENIZE) tokenized(resultCode, data) else confirmed(resultCode))
    }
  }

  /** What it throws before the screens are open, the caller's promise is rejected with. */
  private fun launch(requestCode: Int, promise: Promise, createIntent: (Activity) -> Intent) {
    if (opened != null) throw BusyException()
    val activity = appContext.throwingActivity
    activity.startActivityForResult(createIntent(activity), requestCode)
    opened = Opened(requestCode, promise)
  }

  private fun tokenized(resultCode: Int, data: Intent?): Map<String, String> = when {
    resultCode == Activity.RESULT_OK && data != null -> {
      val token = Checkout.createTokenizationResult(data)
      mapOf(
        "result" to "OK",
        "paymentToken" to token.paymentToken,
        "paymentMethodType" to token.paymentMethodType.name
      )
    }
    resultCode == Activity.RESULT_CANCELED -> mapOf("result" to "CANCELED")
    else -> mapOf("result" to "ERROR")
  }

  /** The SDK knows that the bank's screens have ended, not whether the payment was made. */
  private fun confirmed(resultCode: Int): Map<String, String> = when (resultCode) {
    Activity.RESULT_OK -> mapOf("result" to "FINISHED")
    Activity.RESULT_CANCELED -> mapOf("result" to "CANCELED")
    else -> mapOf("result" to "ERROR")
  }
}
