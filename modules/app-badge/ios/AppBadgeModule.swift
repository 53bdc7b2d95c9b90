import ExpoModulesCore
import UserNotifications

public class AppBadgeModule: Module {
  public func definition() -> ModuleDefinition {
    Name("AppBadge")

    AsyncFunction("setBadge") { (count: Int, promise: Promise) in
      UNUserNotificationCenter.current().setBadgeCount(count) { error in
        if let error = error {
          promise.reject(error)
        } else {
          promise.resolve(nil)
        }
      }
    }
  }
}
