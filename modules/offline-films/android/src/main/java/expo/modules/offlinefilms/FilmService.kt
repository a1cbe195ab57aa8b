package expo.modules.offlinefilms

import android.app.Notification
import android.app.PendingIntent
import android.content.Intent
import android.os.PowerManager
import androidx.media3.exoplayer.offline.Download
import androidx.media3.exoplayer.offline.DownloadManager
import androidx.media3.exoplayer.offline.DownloadNotificationHelper
import androidx.media3.exoplayer.offline.DownloadService
import androidx.media3.exoplayer.scheduler.Scheduler

/** Of its own: the player's notification has 1001. */
private const val NOTIFICATION = 1002
private const val CHANNEL = "downloads"

/** Milliseconds. The notification is drawn anew each second, but only while something is loaded. */
private const val AWAKE = 10_000L

/** Keeps the app alive while it loads films in the background. */
class FilmService : DownloadService(
  NOTIFICATION,
  DEFAULT_FOREGROUND_NOTIFICATION_UPDATE_INTERVAL,
  CHANNEL,
  R.string.downloads,
  0
) {
  private val wakeLock by lazy {
    (getSystemService(POWER_SERVICE) as PowerManager)
      .newWakeLock(PowerManager.PARTIAL_WAKE_LOCK, "films:download")
      .apply { setReferenceCounted(false) }
  }

  override fun getDownloadManager(): DownloadManager = Films.of(this).manager

  /** Media3 does this for the first service only, and an earlier one may have run out of time. */
  override fun onCreate() {
    super.onCreate()
    downloadManager.resumeDownloads()
  }

  /** Started anew by the system, it could be refused the foreground, and the app would end. */
  override fun onStartCommand(intent: Intent?, flags: Int, startId: Int): Int {
    super.onStartCommand(intent, flags, startId)
    return START_NOT_STICKY
  }

  /** Since Android 15, six hours in the background are all it gets; an app that doesn't stop then is ended. */
  override fun onTimeout(startId: Int, fgsType: Int) {
    downloadManager.pauseDownloads()
    stopSelf()
  }

  /** What was cut off goes on when the app is opened again. */
  override fun getScheduler(): Scheduler? = null

  override fun getForegroundNotification(
    downloads: MutableList<Download>,
    notMetRequirements: Int
  ): Notification {
    // Else the processor sleeps while the screen is off.
    wakeLock.acquire(AWAKE)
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
