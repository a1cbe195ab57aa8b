package expo.modules.offlinefilms

import android.content.Context
import androidx.annotation.MainThread
import androidx.media3.database.StandaloneDatabaseProvider
import androidx.media3.datasource.DefaultHttpDataSource
import androidx.media3.datasource.cache.CacheDataSource
import androidx.media3.datasource.cache.CacheKeyFactory
import androidx.media3.datasource.cache.NoOpCacheEvictor
import androidx.media3.datasource.cache.SimpleCache
import androidx.media3.exoplayer.dash.offline.DashDownloader
import androidx.media3.exoplayer.offline.DefaultDownloadIndex
import androidx.media3.exoplayer.offline.DownloadManager
import com.brentvatne.react.ReactNativeVideoManager
import java.io.File
import java.util.concurrent.Executors

private const val CONNECTIONS = 4

/** About a minute: a connection can stay useless for a while before Android says that there is none. */
private const val RETRIES = 15

/** The films on this device. The app, the service that loads them and the player share one. */
class Films private constructor(context: Context) {
  private val database = StandaloneDatabaseProvider(context)
  private val cache = SimpleCache(folder(context), NoOpCacheEvictor(), database)
  private val loaders = Executors.newFixedThreadPool(CONNECTIONS)

  val network = DefaultHttpDataSource.Factory()

  val manager = DownloadManager(context, DefaultDownloadIndex(database)) { request ->
    val factory = DashDownloader.Factory(piecesOf(request.id)).setExecutor(loaders)
    FilmDownloader(factory.create(request.toMediaItem()))
  }

  init {
    manager.minRetryCount = RETRIES
  }

  /** Each film has pieces of its own, although another account's copy may come from the same addresses. */
  fun piecesOf(id: String): CacheDataSource.Factory = CacheDataSource.Factory()
    .setCache(cache)
    .setUpstreamDataSourceFactory(network)
    .setCacheKeyFactory { "$id ${CacheKeyFactory.DEFAULT.buildCacheKey(it)}" }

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
