package xinghe.apkinstaller

import android.content.Context
import android.content.Intent
import android.net.Uri
import android.os.Build
import android.os.Environment
import android.provider.Settings
import androidx.core.content.FileProvider
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition
import java.io.File

/** Lets the system's installer read a downloaded file. */
class ApkFileProvider : FileProvider()

/** Hands a newer version of this app to the system's installer. */
class ApkInstallerModule : Module() {
  private val context: Context
    get() = appContext.reactContext ?: throw Exceptions.ReactContextLost()

  override fun definition() = ModuleDefinition {
    Name("ApkInstaller")

    // Folders for a download, the best one first. The app has to try whether it can write there.
    Function("downloadDirectories") {
      val ownFiles = context.getExternalFilesDir(null)
      listOfNotNull(
        ownFiles?.takeIf { Build.VERSION.SDK_INT >= Build.VERSION_CODES.Q }?.let { File(it, "Download") },
        Environment.getExternalStoragePublicDirectory(Environment.DIRECTORY_DOWNLOADS),
        File(Environment.getExternalStorageDirectory(), "Download"),
        context.filesDir,
        ownFiles
      ).onEach { it.mkdirs() }.map { it.path }
    }

    Function("canRequestPackageInstalls") {
      Build.VERSION.SDK_INT < Build.VERSION_CODES.O || context.packageManager.canRequestPackageInstalls()
    }

    Function("requestInstallPermission") {
      val ownPage = Uri.parse("package:${context.packageName}")
      start(Intent(Settings.ACTION_MANAGE_UNKNOWN_APP_SOURCES, ownPage))
    }

    // Gives false, and starts nothing, when the archive holds another app or none.
    AsyncFunction("installApk") { path: String ->
      val archive = context.packageManager.getPackageArchiveInfo(path, 0)
      val isThisApp = archive?.packageName == context.packageName
      if (isThisApp) {
        val file = FileProvider.getUriForFile(context, "${context.packageName}.apkinstaller", File(path))
        start(
          Intent(Intent.ACTION_VIEW)
            .setDataAndType(file, "application/vnd.android.package-archive")
            .addFlags(Intent.FLAG_GRANT_READ_URI_PERMISSION)
        )
      }
      isThisApp
    }
  }

  private fun start(intent: Intent) = context.startActivity(intent.addFlags(Intent.FLAG_ACTIVITY_NEW_TASK))
}
