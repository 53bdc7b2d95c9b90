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
      // The system tells the person about every switch, so the icon in use stays untouched.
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
