package com.kelvo.pictures

import android.graphics.Bitmap
import android.graphics.Canvas
import android.graphics.Color
import android.graphics.PorterDuff
import android.net.Uri
import expo.modules.kotlin.exception.CodedException
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition
import expo.modules.kotlin.sharedobjects.SharedRef
import java.io.File
import java.io.FileOutputStream

/** Saves pictures as JPEG, with white where they are transparent. Android itself would make that black. */
class PictureSaverModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("PictureSaver")

    AsyncFunction("saveOnWhite") { picture: SharedRef<Bitmap>, quality: Double ->
      val bitmap = picture.ref
      val opaque = if (bitmap.hasAlpha()) layOnWhite(bitmap) else bitmap
      val file = File.createTempFile("picture", ".jpg", appContext.cacheDirectory)
      val isWritten = FileOutputStream(file).use {
        opaque.compress(Bitmap.CompressFormat.JPEG, (quality * 100).toInt(), it)
      }
      if (!isWritten) throw CodedException("The picture could not be written")
      Uri.fromFile(file).toString()
    }
  }

  /** Draws on a copy, since the picture itself may be read-only. */
  private fun layOnWhite(picture: Bitmap): Bitmap {
    val copy = picture.copy(Bitmap.Config.ARGB_8888, true) ?: throw CodedException("There is no memory for the picture")
    Canvas(copy).drawColor(Color.WHITE, PorterDuff.Mode.DST_OVER)
    return copy
  }
}
