import ExpoModulesCore

final class MissingScreenException: Exception {
  override var reason: String {
    "There is no screen to open the payment SDK over"
  }
}

/// Opens the payment SDK's screens and tells how they ended, in the words of `src/platform/yookassa.types.ts`.
public final class YookassaModule: Module {
  private let session = PaymentSession()

  public func definition() -> ModuleDefinition {
    Name("Yookassa")

    AsyncFunction("startTokenize") { (options: TokenizeOptions, promise: Promise) in
      guard let parent = self.appContext?.utilities?.currentViewController() else {
        throw MissingScreenException()
      }
      try self.session.tokenize(options, over: parent, promise)
    }.runOnQueue(.main)

    AsyncFunction("startConfirmation") { (options: ConfirmationOptions, promise: Promise) in
      try self.session.confirm(options, promise)
    }.runOnQueue(.main)

    AsyncFunction("dismiss") { (promise: Promise) in
      self.session.close {
        promise.resolve()
      }
    }.runOnQueue(.main)
  }
}
