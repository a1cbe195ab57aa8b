package expo.modules.offlinefilms

import android.system.ErrnoException
import android.system.OsConstants
import androidx.media3.exoplayer.offline.Downloader
import java.io.IOException

class DiskFullException(cause: Throwable) : RuntimeException(cause)

/** Ends at once when the disk is full: after an `IOException` the manager would load the same pieces again and again. */
class FilmDownloader(private val downloader: Downloader) : Downloader by downloader {
  override fun download(progressListener: Downloader.ProgressListener?) {
    try {
      downloader.download(progressListener)
    } catch (error: IOException) {
      val causes = generateSequence<Throwable>(error) { it.cause }
      if (causes.none { it is ErrnoException && it.errno == OsConstants.ENOSPC }) throw error
      // The phone would stay full until the app is opened.
      downloader.remove()
      throw DiskFullException(error)
    }
  }
}
