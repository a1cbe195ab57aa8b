package expo.modules.offlinefilms

import androidx.media3.common.MediaItem
import androidx.media3.datasource.DataSource
import androidx.media3.exoplayer.ExoPlayer
import androidx.media3.exoplayer.dash.DashMediaSource
import androidx.media3.exoplayer.source.MediaSource
import com.brentvatne.common.api.Source
import com.brentvatne.exoplayer.RNVExoplayerPlugin

/** Lets the player read films from this device. Their ids stand behind "#" in the address, all that it hands on. */
class FilmPlayerPlugin(private val films: Films) : RNVExoplayerPlugin {
  private fun find(source: Source) =
    source.uri?.fragment?.let { films.manager.downloadIndex.getDownload(it) }?.request

  /** Only what is missing comes from the network, and isn't kept. */
  override fun overrideMediaSourceFactory(
    source: Source,
    mediaSourceFactory: MediaSource.Factory,
    mediaDataSourceFactory: DataSource.Factory
  ): MediaSource.Factory? = find(source)?.let {
    DashMediaSource.Factory(films.piecesOf(it.id).setCacheWriteDataSinkFactory(null))
  }

  /** Only the tracks that were loaded are offered. */
  override fun overrideMediaItemBuilder(
    source: Source,
    mediaItemBuilder: MediaItem.Builder
  ): MediaItem.Builder? =
    find(source)?.let { mediaItemBuilder.setUri(it.uri).setStreamKeys(it.streamKeys) }

  override fun onInstanceCreated(id: String, player: ExoPlayer) = Unit

  override fun onInstanceRemoved(id: String, player: ExoPlayer) = Unit
}
