import ExpoModulesCore
import YooKassaPayments

/// Tells the payment SDK when a bank's app leads back to this one.
public final class YookassaAppDelegateSubscriber: ExpoAppDelegateSubscriber {
  public func application(
    _ app: UIApplication,
    open url: URL,
    options: [UIApplication.OpenURLOptionsKey: Any] = [:]
  ) -> Bool {
    YKSdk.shared.handleOpen(url: url, sourceApplication: options[.sourceApplication] as? String)
  }
}
