package com.kelvo.telcell

import android.content.Intent
import android.net.Uri
import expo.modules.kotlin.exception.CodedException
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

private const val TELCELL = "ru.deltapay.puntopago.telcell"

/** Opens the Telcell app with an invoice to pay. */
class TelcellLauncherModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("TelcellLauncher")

    AsyncFunction("launchTelcell") { invoiceId: String ->
      val context = appContext.reactContext ?: throw Exceptions.ReactContextLost()
      val apps = context.packageManager
      val invoice = invoiceAddress(invoiceId)
      val viewer = Intent(Intent.ACTION_VIEW, invoice).setPackage(TELCELL).takeIf { it.resolveActivity(apps) != null }
      val launcher = viewer
        ?: apps.getLaunchIntentForPackage(TELCELL)?.setData(invoice)
        ?: throw CodedException("Telcell isn't on this phone")
      context.startActivity(launcher.addFlags(Intent.FLAG_ACTIVITY_NEW_TASK))
    }
  }

  /** The address of an invoice, as in Telcell's own links. */
  private fun invoiceAddress(id: String): Uri = Uri.Builder()
    .scheme("https")
    .authority("com.telcell.app")
    .appendQueryParameter("actionType", "activatePostponedInvoice")
    .appendQueryParameter("actionValue", id)
    .build()
}
