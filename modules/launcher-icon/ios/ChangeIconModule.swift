import ExpoModulesCore
import UIKit

private let defaultIcon = "Default"

public class ChangeIconModule: Module {
  public func definition() -> ModuleDefinition {
    Name("ChangeIcon")

    AsyncFunction("getIcon") { () -> String in
      UIApplication.shared.alternateIconName ?? defaultIcon
    }
    .runOnQueue(.main)

    AsyncFunction("changeIcon") { (name: String, promise: Promise) in
      let wanted = name == defaultIcon ? nil : name
      // iOS shows a message at each switch, so nothing happens if the icon is already in use.
      if wanted == UIApplication.shared.alternateIconName {
        promise.resolve(nil)
        return
      }
      UIApplication.shared.setAlternateIconName(wanted) { error in
        if let error = error {
          promise.reject(error)
        } else {
          promise.resolve(nil)
        }
      }
    }
    .runOnQueue(.main)
  }
}
