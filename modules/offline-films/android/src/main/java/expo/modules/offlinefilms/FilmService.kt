package expo.modules.offlinefilms

import android.app.Notification
import android.app.PendingIntent
import androidx.media3.exoplayer.offline.Download
import androidx.media3.exoplayer.offline.DownloadManager
import androidx.media3.exoplayer.offline.DownloadNotificationHelper
import androidx.media3.exoplayer.offline.DownloadService
import androidx.media3.exoplayer.scheduler.Scheduler

/** Of its own: the player's notification has 1001. */
private const val NOTIFICATION = 1002
private const val CHANNEL = "downloads"

/** Keeps the app alive while it loads films in the background. */
class FilmService : DownloadService(
  NOTIFICATION,
  DEFAULT_FOREGROUND_NOTIFICATION_UPDATE_INTERVAL,
  CHANNEL,
  R.string.downloads,
  0
) {
  override fun getDownloadManager(): DownloadManager = Films.of(this).manager

  /** What was cut off goes on when the app is opened again. */
  override fun getScheduler(): Scheduler? = null

  override fun getForegroundNotification(
    downloads: MutableList<Download>,
    notMetRequirements: Int
  ): Notification {
    val openApp = packageManager.getLaunchIntentForPackage(packageName)?.let {
      PendingIntent.getActivity(this, 0, it, PendingIntent.FLAG_IMMUTABLE)
    }
    return DownloadNotificationHelper(this, CHANNEL).buildProgressNotification(
      this,
      android.R.drawable.stat_sys_download,
      openApp,
      null,
      downloads,
      notMetRequirements
    )
  }
}
