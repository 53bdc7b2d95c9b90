import ExpoModulesCore
import UIKit
import UserNotifications

public class AppBadgeModule: Module {
  public func definition() -> ModuleDefinition {
    Name("AppBadge")

    AsyncFunction("getBadge") {
      UIApplication.shared.applicationIconBadgeNumber
    }.runOnQueue(.main)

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
