import ExpoModulesCore

/// The system wakes the app when films have arrived without it.
public final class OfflineFilmsAppDelegate: ExpoAppDelegateSubscriber {
  public func application(
    _ application: UIApplication,
    handleEventsForBackgroundURLSession identifier: String,
    completionHandler: @escaping () -> Void
  ) {
    if identifier == Films.sessionName {
      Films.shared.onEventsEnd = completionHandler
    } else {
      completionHandler()
    }
  }
}
