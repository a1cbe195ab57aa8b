package expo.modules.offlinefilms

import android.content.Context
import androidx.annotation.MainThread
import androidx.media3.database.StandaloneDatabaseProvider
import androidx.media3.datasource.DefaultHttpDataSource
import androidx.media3.datasource.cache.CacheDataSource
import androidx.media3.datasource.cache.NoOpCacheEvictor
import androidx.media3.datasource.cache.SimpleCache
import androidx.media3.exoplayer.offline.Download
import androidx.media3.exoplayer.offline.DownloadManager
import com.brentvatne.react.ReactNativeVideoManager
import java.io.File
import java.util.concurrent.Executors

private const val CONNECTIONS = 4

/** The films on this device. The app, the service that loads them and the player share one. */
class Films private constructor(context: Context) : DownloadManager.Listener {
  private val database = StandaloneDatabaseProvider(context)
  private val cache = SimpleCache(folder(context), NoOpCacheEvictor(), database)

  val network = DefaultHttpDataSource.Factory()

  val manager =
    DownloadManager(context, database, cache, network, Executors.newFixedThreadPool(CONNECTIONS))

  /** Reads what is here, and only what is missing from the network. */
  val reader = CacheDataSource.Factory()
    .setCache(cache)
    .setUpstreamDataSourceFactory(network)
    .setCacheWriteDataSinkFactory(null)

  init {
    manager.addListener(this)
  }

  /** What has failed leaves nothing. The service may run without the app's own code, so it is done here. */
  override fun onDownloadChanged(
    downloadManager: DownloadManager,
    download: Download,
    finalException: Exception?
  ) {
    if (download.state == Download.STATE_FAILED) downloadManager.removeDownload(download.request.id)
  }

  companion object {
    private var films: Films? = null

    private fun folder(context: Context) = File(context.noBackupFilesDir, "films")

    /** Tells whether there can be any. */
    fun exist(context: Context): Boolean = folder(context).exists()

    /** The manager belongs to the thread that makes it. */
    @MainThread
    fun of(context: Context): Films = films ?: Films(context.applicationContext).also {
      films = it
      ReactNativeVideoManager.getInstance().registerPlugin(FilmPlayerPlugin(it))
    }
  }
}
