/*
 * Shows one title in a box of its own and tells how it goes. The constructor lets BrowserPlayback
 * fill the box and starts it; when the load data arrive, describe() numbers the tracks, and the
 * owner hears of it afterwards. State, position and volume are read from the <video> itself, while
 * seeking, pausing and track choice go through the playback.
 */
import { type CastTrack, type MediaLoadRequest, MediaPlayerState } from '../../src/platform/cast/types.ts';
import { BrowserPlayback } from '../../src/platform/video/BrowserPlayback.ts';
import type { VideoLoadData } from '../../src/platform/video/types.ts';

const WIDTH_TO_HEIGHT = 16 / 9;

interface FilmEvents {
  onLoad(): void;
  onEnd(): void;
  onError(): void;
}

/** One title on the television. What it tells of itself is what the <video> does, not what it was told. */
export class Film {
  tracks: CastTrack[] = [];
  activeTrackIds: number[] = [];
  duration = 0;
  isLoaded = false;
  private readonly box = document.createElement('div');
  private readonly playback: BrowserPlayback;
  private readonly video: HTMLVideoElement;

  constructor(screen: HTMLElement, { mediaInfo, startTime }: MediaLoadRequest, events: FilmEvents) {
    screen.append(this.box);
    this.playback = new BrowserPlayback(this.box, () => ({
      source: { uri: mediaInfo.contentUrl },
      startAt: startTime,
      playInBackground: true,
      whenSoundRefused: 'mute',
      onLoad: (data) => {
        this.describe(data);
        // Later, when it has begun to play.
        setTimeout(events.onLoad);
      },
      onEnd: events.onEnd,
      onError: events.onError,
    }));
    // Has to come after the playback is made, which puts the <video> into the box.
    this.video = this.box.querySelector('video')!;
    const { maxQuality } = (mediaInfo.customData ?? {}) as { maxQuality?: number };
    // The limit is given as a height and passed on as a width: 720 becomes 1280, and 480 becomes
    // 854, rounded up from 853.3. Without a limit, or with 0, nothing is set.
    if (maxQuality) this.playback.limitPicture(0, Math.ceil(maxQuality * WIDTH_TO_HEIGHT));
    this.setPaused(false);
  }

  get state(): MediaPlayerState {
    const { paused, ended, readyState, HAVE_FUTURE_DATA } = this.video;
    if (!this.isLoaded) return MediaPlayerState.LOADING;
    // A <video> that has ended counts as paused too, so "ended" keeps a finished title from being
    // reported as paused.
    if (paused && !ended) return MediaPlayerState.PAUSED;
    return readyState < HAVE_FUTURE_DATA ? MediaPlayerState.BUFFERING : MediaPlayerState.PLAYING;
  }

  get position(): number {
    return this.video.currentTime;
  }

  get isMuted(): boolean {
    return this.video.muted;
  }

  get volume(): number {
    return this.video.volume;
  }

  set volume(volume: number) {
    this.video.volume = volume;
  }

  seek = (seconds: number) => this.playback.seek(seconds);
  setPaused = (isPaused: boolean) => this.playback.setPaused(isPaused);

  selectTracks(ids: readonly number[]): void {
    const selected = this.tracks.filter(({ id }) => ids.includes(id));
    // The playback counts each kind from 0, while ids run through both. With audio 1 and 2 and
    // text 3 and 4, the ids [2, 3] give audio 1 and text 0.
    const findIndex = (wanted: CastTrack['type']) =>
      this.tracks.filter(({ type }) => type === wanted).findIndex((track) => selected.includes(track));
    const audio = findIndex('audio');
    const text = findIndex('text');
    // Ids without an audio track leave the sound as it is; ids without a text track switch the
    // subtitles off.
    if (audio >= 0) this.playback.setAudioTrack({ type: 'index', value: audio });
    this.playback.setTextTrack(text >= 0 ? { type: 'index', value: text } : { type: 'disabled' });
    this.activeTrackIds = selected.map(({ id }) => id);
  }

  close(): void {
    this.playback.close();
    this.box.remove();
  }

  private describe({ duration, audioTracks, textTracks }: VideoLoadData): void {
    const audio = audioTracks.map((track) => ({ ...track, type: 'audio' as const }));
    const text = textTracks.map((track) => ({ ...track, type: 'text' as const }));
    // Audio comes first and ids start at 1, so id 1 is the first audio track whenever there is
    // one. The selection at the end of this method relies on that.
    this.tracks = [...audio, ...text].map(({ type, title, language }, index) => ({
      id: index + 1,
      type,
      name: title,
      language,
    }));
    this.duration = duration;
    this.isLoaded = true;
    this.selectTracks(audio.length > 0 ? [1] : []);
  }
}
