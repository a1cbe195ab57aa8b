package expo.modules.offlinefilms

import androidx.media3.common.C
import androidx.media3.common.Format
import androidx.media3.common.StreamKey
import androidx.media3.exoplayer.dash.manifest.DashManifest
import androidx.media3.exoplayer.mediacodec.MediaCodecUtil

/** One picture, the best that needs no more than the bit rate, with the sound and the subtitles of every language. */
fun chooseTracks(manifest: DashManifest, bitrate: Int): List<StreamKey> = buildList {
  for (period in 0 until manifest.periodCount) {
    val groups = manifest.getPeriod(period).adaptationSets
    fun formatOf(key: StreamKey) = groups[key.groupIndex].representations[key.streamIndex].format
    fun tracks(vararg types: Int) = groups.indices
      .filter { groups[it].type in types }
      .flatMap { group -> groups[group].representations.indices.map { StreamKey(period, group, it) } }

    val pictures = tracks(C.TRACK_TYPE_VIDEO).filter { isPlayable(formatOf(it)) }.sortedBy { formatOf(it).bitrate }
    val best = pictures.lastOrNull { formatOf(it).bitrate <= bitrate } ?: pictures.firstOrNull()
    if (best != null) add(best)
    val languages = tracks(C.TRACK_TYPE_AUDIO, C.TRACK_TYPE_TEXT).groupBy { it.groupIndex }.values
    addAll(languages.map { tracks -> tracks.maxBy { formatOf(it).bitrate } })
  }
}

private fun isPlayable(format: Format): Boolean {
  val type = format.sampleMimeType ?: return true
  val decoder = MediaCodecUtil.getDecoderInfo(type, false, false) ?: return false
  return decoder.isVideoSizeAndRateSupportedV21(format.width, format.height, format.frameRate.toDouble())
}
