package com.kelvo.launchericon

import android.content.ComponentName
import android.content.Intent
import android.content.pm.PackageManager
import android.content.pm.PackageManager.COMPONENT_ENABLED_STATE_DEFAULT
import android.content.pm.PackageManager.COMPONENT_ENABLED_STATE_DISABLED
import android.content.pm.PackageManager.COMPONENT_ENABLED_STATE_ENABLED
import expo.modules.kotlin.exception.CodedException
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

private const val DEFAULT_ICON = "Default"
private const val ALIAS_PREFIX = ".icon."

/** Each launcher icon is an alias of the main activity; exactly one alias is enabled at a time. */
class IconChangerModule : Module() {
  private val context
    get() = appContext.reactContext ?: throw Exceptions.ReactContextLost()

  override fun definition() = ModuleDefinition {
    Name("IconChanger")

    AsyncFunction("getIcon") { currentIcon() }

    AsyncFunction("changeIcon") { name: String ->
      val current = currentIcon()
      val icons = declaredIcons()
      if (name !in icons) throw CodedException("No launcher icon is named $name")
      // Switching can end the app, so nothing happens if the icon is already in use.
      if (name != current) {
        setEnabled(name, true)
        icons.filter { it != name }.forEach { setEnabled(it, false) }
      }
    }
  }

  private fun alias(name: String) = ComponentName(context.packageName, context.packageName + ALIAS_PREFIX + name)

  private fun declaredIcons(): List<String> {
    val launcher = Intent(Intent.ACTION_MAIN).addCategory(Intent.CATEGORY_LAUNCHER).setPackage(context.packageName)
    return context.packageManager
      .queryIntentActivities(launcher, PackageManager.MATCH_DISABLED_COMPONENTS)
      .map { it.activityInfo.name }
      .filter { it.startsWith(context.packageName + ALIAS_PREFIX) }
      .map { it.substringAfterLast('.') }
  }

  private fun currentIcon() = declaredIcons().firstOrNull { name ->
    when (context.packageManager.getComponentEnabledSetting(alias(name))) {
      COMPONENT_ENABLED_STATE_ENABLED -> true
      COMPONENT_ENABLED_STATE_DEFAULT -> name == DEFAULT_ICON
      else -> false
    }
  } ?: DEFAULT_ICON

  private fun setEnabled(name: String, enabled: Boolean) = context.packageManager.setComponentEnabledSetting(
    alias(name),
    if (enabled) COMPONENT_ENABLED_STATE_ENABLED else COMPONENT_ENABLED_STATE_DISABLED,
    PackageManager.DONT_KILL_APP,
  )
}
