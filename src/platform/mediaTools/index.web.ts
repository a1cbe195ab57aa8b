/*
 * Makes smaller copies and pictures of films within the browser. `compressVideo` fetches the film,
 * converts it and measures the result through `readVideo`, which `createThumbnail` uses to draw
 * one frame on a canvas. Both give object URLs, which hold their data in the browser until they
 * are revoked or the page goes.
 */
import { readVideo } from './readVideo';
import type { MediaTools } from './types';

const HEIGHT = 720;

/** Without an encoder for films the browser keeps the file as it is. */
async function compress(film: Blob): Promise<Blob> {
  const { ALL_FORMATS, BlobSource, BufferTarget, Conversion, Input, Mp4OutputFormat, Output } = await import(
    'mediabunny'
  );
  const input = new Input({ source: new BlobSource(film), formats: ALL_FORMATS });
  const target = new BufferTarget();
  const output = new Output({ format: new Mp4OutputFormat({ fastStart: 'in-memory' }), target });
  const track = await input.getPrimaryVideoTrack();
  // Never enlarges: 1080 becomes 720, while 480 stays 480.
  const height = Math.min(HEIGHT, track?.displayHeight ?? HEIGHT);
  const conversion = await Conversion.init({ input, output, video: { height, codec: 'avc' } });
  // A discarded track, the sound for instance, would be missing from the copy, so the film stays
  // as it is.
  if (!conversion.isValid || conversion.discardedTracks.length) return film;
  await conversion.execute();
  return target.buffer && target.buffer.byteLength < film.size
    ? new Blob([target.buffer], { type: 'video/mp4' })
    : film;
}

export const mediaTools: MediaTools = {
  async compressVideo(uri) {
    const film = await (await fetch(uri)).blob();
    // Also catches a failure to load the library.
    const smaller = await compress(film).catch(() => film);
    const smallerUri = URL.createObjectURL(smaller);
    const duration = await readVideo(smallerUri, (video) => video.duration);
    return { uri: smallerUri, size: smaller.size, duration };
  },

  createThumbnail: (uri, time) =>
    readVideo(uri, async (video) => {
      await new Promise((resolve) => {
        // Drawing before `seeked` could give the wrong frame. For 20000 in a film of 12 seconds
        // the position is 11.9; a film shorter than 0.1 gives 0.
        video.addEventListener('seeked', resolve, { once: true });
        // The very end has no picture.
        video.currentTime = Math.max(0, Math.min(time / 1000, video.duration - 0.1));
      });
      const canvas = document.createElement('canvas');
      canvas.width = video.videoWidth;
      canvas.height = video.videoHeight;
      canvas.getContext('2d')?.drawImage(video, 0, 0);
      const picture = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, 'image/jpeg', 0.85));
      if (!picture) throw new Error('The film has no picture');
      return URL.createObjectURL(picture);
    }),
};
