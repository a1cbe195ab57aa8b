package expo.modules.offlinefilms

import android.content.Context
import android.net.Uri
import androidx.annotation.MainThread
import androidx.media3.common.MimeTypes
import androidx.media3.exoplayer.dash.DashUtil
import androidx.media3.exoplayer.offline.Download
import androidx.media3.exoplayer.offline.DownloadManager
import androidx.media3.exoplayer.offline.DownloadRequest
import androidx.media3.exoplayer.offline.DownloadService
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.functions.Coroutine
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition
import java.util.concurrent.ConcurrentHashMap
import kotlinx.coroutines.Dispatchers
import kotlinx.coroutines.delay
import kotlinx.coroutines.launch
import kotlinx.coroutines.withContext

/** Milliseconds between two looks whether a film has gone. */
private const val REMOVAL_INTERVAL = 100L

/** Its functions are described beside their callers, in src/platform/downloads/index.ts. */
class OfflineFilmsModule : Module(), DownloadManager.Listener {
  private val context: Context
    get() = appContext.reactContext?.applicationContext ?: throw Exceptions.ReactContextLost()

  private var opened: Films? = null

  /** The manager deletes them a little later. */
  private val removed: MutableSet<String> = ConcurrentHashMap.newKeySet()

  override fun definition() = ModuleDefinition {
    Name("OfflineFilms")

    Events("failure")

    OnActivityEntersForeground {
      // The first of these events comes on another thread.
      if (Films.exist(context)) appContext.mainQueue.launch { goOn(open().manager) }
    }

    OnDestroy {
      opened?.manager?.removeListener(this@OfflineFilmsModule)
    }

    AsyncFunction("list") Coroutine { ->
      val index = films().manager.downloadIndex
      withContext(Dispatchers.IO) {
        index.getDownloads().use { cursor ->
          generateSequence { if (cursor.moveToNext()) cursor.download else null }
            .filterNot(::isRemoved)
            .map(::describe)
            .toList()
        }
      }
    }

    AsyncFunction("getProgress") Coroutine { id: String ->
      val manager = films().manager
      val download = manager.currentDownloads.find { it.request.id == id }
        ?: withContext(Dispatchers.IO) { manager.downloadIndex.getDownload(id) }
      download?.let(::progressOf)
    }

    AsyncFunction("start") Coroutine { id: String, url: String, bitrate: Int, _: String, data: String ->
      val films = films()
      val uri = Uri.parse(url)
      val tracks = withContext(Dispatchers.IO) {
        chooseTracks(DashUtil.loadManifest(films.network.createDataSource(), uri), bitrate)
      }
      val request = DownloadRequest.Builder(id, uri)
        .setMimeType(MimeTypes.APPLICATION_MPD)
        .setStreamKeys(tracks)
        .setData(data.toByteArray())
        .build()
      withContext(Dispatchers.Main) { films.manager.removeDownload(id) }
      // While it is still being deleted, the manager would load its former tracks as well.
      withContext(Dispatchers.IO) {
        while (films.manager.downloadIndex.getDownload(id) != null) delay(REMOVAL_INTERVAL)
      }
      withContext(Dispatchers.Main) {
        // The service takes films too, but no more than 1 MB with all that is kept with them.
        films.manager.addDownload(request)
        startService()
      }
      removed.remove(id)
      Unit
    }

    AsyncFunction("remove") Coroutine { id: String ->
      removed.add(id)
      val manager = films().manager
      withContext(Dispatchers.Main) { manager.removeDownload(id) }
    }
  }

  override fun onInitialized(downloadManager: DownloadManager) = goOn(downloadManager)

  override fun onDownloadChanged(
    downloadManager: DownloadManager,
    download: Download,
    finalException: Exception?
  ) {
    if (download.state != Download.STATE_FAILED) return
    val causes = generateSequence<Throwable>(finalException) { it.cause }
    val failure = mapOf(
      "id" to download.request.id,
      "isDiskFull" to (finalException is DiskFullException),
      "code" to causes.lastOrNull()?.javaClass?.simpleName,
      "message" to finalException?.message
    )
    sendEvent("failure", failure)
  }

  private suspend fun films() = opened ?: withContext(Dispatchers.Main) { open() }

  @MainThread
  private fun open() = opened ?: Films.of(context).also {
    opened = it
    it.manager.addListener(this)
  }

  /** What was cut off. Until the manager is initialized, it knows of none. */
  private fun goOn(manager: DownloadManager) {
    if (manager.currentDownloads.isNotEmpty()) startService()
  }

  private fun startService() {
    try {
      // With its notification at once: a film that waits for a connection may get one after the app was left, and
      // Android ends apps that ask for the foreground then.
      DownloadService.startForeground(context, FilmService::class.java)
    } catch (_: IllegalStateException) {
      // Android starts none for an app that has just been left: the next return does.
    }
  }

  private fun isRemoved(download: Download) =
    download.request.id in removed || download.state == Download.STATE_REMOVING

  /** 1 only when all of it is here; nothing for a film that is going or has failed. */
  private fun progressOf(download: Download): Double? = when {
    isRemoved(download) || download.state == Download.STATE_FAILED -> null
    download.state == Download.STATE_COMPLETED -> 1.0
    else -> download.percentDownloaded.coerceIn(0f, 99f) / 100.0
  }

  private fun describe(download: Download) = mapOf(
    "id" to download.request.id,
    "data" to String(download.request.data),
    "isComplete" to (download.state == Download.STATE_COMPLETED),
    // The player hands on nothing but the address.
    "address" to download.request.uri.buildUpon().fragment(download.request.id).build().toString()
  )
}
