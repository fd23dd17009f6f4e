import ExpoModulesCore
import YooKassaPayments

final class BusyException: Exception {
  override var reason: String {
    "The payment SDK is open already"
  }
}

final class ClosedException: Exception {
  override var reason: String {
    "The payment SDK is not open, or knows no such means of payment"
  }
}

/// The SDK's screens from the choice of a means of payment until the bank's confirmation: they stay open in between, since the
/// confirmation goes on in them. All of it runs on the main queue.
final class PaymentSession: TokenizationModuleOutput {
  private var screens: (UIViewController & TokenizationModuleInput)?
  private var promise: Promise?

  func tokenize(_ options: TokenizeOptions, over parent: UIViewController, _ promise: Promise) throws {
    guard self.promise == nil else {
      throw BusyException()
    }
    let screens = TokenizationAssembly.makeModule(inputData: .tokenization(options.toInputData()), moduleOutput: self)
    self.screens = screens
    self.promise = promise
    parent.present(screens, animated: true)
  }

  func confirm(_ options: ConfirmationOptions, _ promise: Promise) throws {
    guard self.promise == nil, let screens, let method = PaymentMethod.type(options.paymentMethodType) else {
      throw ClosedException()
    }
    self.promise = promise
    screens.startConfirmationProcess(confirmationUrl: options.confirmationUrl, paymentMethodType: method)
  }

  func close(_ whenClosed: @escaping () -> Void) {
    let presenter = screens?.presentingViewController
    screens = nil
    guard let presenter else {
      whenClosed()
      return
    }
    presenter.dismiss(animated: true, completion: whenClosed)
  }

  /// The screens are no longer needed. A second word about the same end finds nobody waiting.
  private func end(_ result: String) {
    DispatchQueue.main.async {
      let promise = self.promise
      self.promise = nil
      self.close {
        promise?.resolve(["result": result])
      }
    }
  }

  // MARK: - What the SDK tells

  func tokenizationModule(
    _ module: TokenizationModuleInput,
    didTokenize token: Tokens,
    paymentMethodType: PaymentMethodType
  ) {
    DispatchQueue.main.async {
      let promise = self.promise
      self.promise = nil
      promise?.resolve([
        "result": "OK",
        "paymentToken": token.paymentToken,
        "paymentMethodType": PaymentMethod.name(paymentMethodType)
      ])
    }
  }

  func didFinish(on module: TokenizationModuleInput, with error: YooKassaPaymentsError?) {
    end(error == nil ? "CANCELED" : "ERROR")
  }

  /// Passed or skipped: the SDK does not know whether the payment was made.
  func didFinishConfirmation(paymentMethodType: PaymentMethodType) {
    end("FINISHED")
  }

  func didFailConfirmation(error: YooKassaPaymentsError?) {
    end("ERROR")
  }
}
