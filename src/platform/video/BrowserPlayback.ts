import { wait } from '@/common/wait';
import { toFileError } from './engineErrors';
import { playableUntil } from './playableUntil';
import { Stream } from './Stream';
import type {
  SelectedAudioTrack,
  SelectedTextTrack,
  VideoBuffer,
  VideoErrorData,
  VideoLoadData,
  VideoProps,
  VideoSource,
} from './types';

/** What a browser plays by itself; anything else is a manifest and needs the engine. */
const PLAIN_FILE = /^(blob:|data:)|\.(mp4|m4v|mov|webm)([?#]|$)/i;

/** The engine brings its own styles only with its own controls. */
const SUBTITLES = {
  position: 'absolute',
  inset: '0 5% 5%',
  transition: 'bottom 0.3s',
  display: 'flex',
  flexDirection: 'column',
  justifyContent: 'flex-end',
  font: '500 clamp(16px, 4.4vmin, 34px) / 1.4 DMSans-Medium, system-ui, sans-serif',
  color: 'white',
  pointerEvents: 'none',
};

/** Seconds before the end: at the end itself a browser still shows the picture from before the jump. */
const LAST_MOMENT = 0.001;

/** Milliseconds after a stall in which WebKit may still pause the film for it. */
const STALL_PAUSE_MS = 1000;
/** Milliseconds. At once, a browser that goes on pausing it would be asked without end. */
const PLAY_AGAIN_MS = 250;

const OBJECT_FIT = { cover: 'cover', contain: 'contain', stretch: 'fill' } as const;

/** Milliseconds after which a <video> is used again, though the engine hasn't told that it has emptied it. */
const EMPTYING_MS = 1000;

/** WebKit plays sound unasked only where the viewer has started something: the next film takes over the <video>. */
let spare: { video: HTMLVideoElement; isEmpty: Promise<unknown> } | undefined;

function takeVideo() {
  const taken = spare ?? { video: document.createElement('video'), isEmpty: Promise.resolve() };
  spare = undefined;
  return taken;
}

/** One film in a <video>, reporting as the phones' player does. */
export class BrowserPlayback {
  private readonly taken = takeVideo();
  private readonly video = this.taken.video;
  private readonly subtitles = document.createElement('div');
  private readonly listeners = new AbortController();
  private readonly stream?: Stream;
  private isLoaded = false;
  private isReady = false;
  private isBuffering = false;
  private stallEndedAt = 0;
  private isPaused = true;
  private isWaitingForClick = false;
  private isMutedUntilClick = false;
  private isMovedToEnd = false;
  private startAt?: number;
  private audioTrack?: SelectedAudioTrack;
  private textTrack?: SelectedTextTrack;

  constructor(
    box: HTMLElement,
    private readonly props: () => VideoProps,
  ) {
    const { video, subtitles } = this;
    video.playsInline = true;
    Object.assign(video.style, { position: 'absolute', width: '100%', height: '100%' });
    Object.assign(subtitles.style, SUBTITLES);
    box.append(video, subtitles);
    const { source, startAt, buffer } = props();
    this.startAt = startAt;
    if (!PLAIN_FILE.test(source.uri)) {
      this.stream = new Stream(video, subtitles, {
        onTrackChange: (trackId) => this.isLoaded && this.props().onBandwidthUpdate?.({ trackId }),
        onError: (data) => this.fail(data),
      });
    }
    void this.open(source, buffer);
  }

  seek(seconds: number): void {
    this.startAt = seconds;
    if (!this.isLoaded) return;
    this.moveTo(seconds);
    // A film that had ended stands still until it is told to play again.
    this.followPaused();
  }

  setPaused(isPaused: boolean): void {
    this.isPaused = isPaused;
    this.followPaused();
  }

  setMuted(isMuted: boolean): void {
    this.video.muted = isMuted;
  }

  setRepeat(isRepeated: boolean): void {
    this.video.loop = isRepeated;
  }

  setResizeMode(mode: VideoProps['resizeMode'] = 'contain'): void {
    this.video.style.objectFit = OBJECT_FIT[mode];
  }

  setSubtitlesBottom(points?: number): void {
    this.subtitles.style.bottom = points ? `${points}px` : '5%';
  }

  limitPicture(maxBitRate = 0, maxWidth = 0): void {
    this.stream?.limit(maxBitRate, maxWidth);
  }

  setAudioTrack(track?: SelectedAudioTrack): void {
    this.audioTrack = track;
    if (track) this.stream?.selectAudioTrack(track);
  }

  setTextTrack(track?: SelectedTextTrack): void {
    this.textTrack = track;
    this.stream?.selectTextTrack(track);
  }

  close(): void {
    const { video } = this;
    this.listeners.abort();
    video.pause();
    video.remove();
    spare = { video, isEmpty: Promise.allSettled([this.taken.isEmpty, this.empty()]) };
  }

  private async open(source: VideoSource, buffer?: VideoBuffer): Promise<void> {
    await this.taken.isEmpty;
    if (this.listeners.signal.aborted) return;
    this.listen();
    // The small window stays with its <video>, whose next film goes on in it.
    const isActive = document.pictureInPictureElement === this.video;
    this.props().onPictureInPictureStatusChanged?.({ isActive });
    if (!this.stream) return this.openFile(source.uri);
    const data = await this.stream.load(source, this.startAt, buffer);
    if (data) this.start(data);
  }

  private empty(): Promise<void> | undefined {
    if (this.stream) return Promise.race([this.stream.close(), wait(EMPTYING_MS)]);
    this.video.removeAttribute('src');
    this.video.load();
  }

  private openFile(uri: string): void {
    const { video } = this;
    video.src = uri;
    this.on('loadedmetadata', () => {
      const naturalSize = { width: video.videoWidth, height: video.videoHeight };
      this.start({ duration: video.duration, naturalSize, audioTracks: [], textTracks: [], videoTracks: [] });
    });
    this.on('error', () => this.fail(toFileError(video.error)));
  }

  /** The film stands still, as on a phone, and reports no other place. */
  private fail(data: VideoErrorData): void {
    this.listeners.abort();
    this.video.pause();
    this.props().onError?.(data);
  }

  private start(data: VideoLoadData): void {
    this.isLoaded = true;
    if (this.startAt !== undefined) this.moveTo(this.startAt);
    this.setAudioTrack(this.audioTrack);
    this.setTextTrack(this.textTrack);
    // First, because whoever hears of the load may take a while with it.
    this.followPaused();
    this.props().onLoad?.(data);
    this.stream?.reportTrack();
    // Later, so that whoever listens has taken in the load before.
    setTimeout(() => this.reportReady());
  }

  private moveTo(seconds: number): void {
    const { video } = this;
    this.isMovedToEnd = seconds >= video.duration;
    const target = this.isMovedToEnd ? video.duration - LAST_MOMENT : seconds;
    // A jump to the same place would show the picture anew, and later.
    if (video.currentTime !== target) video.currentTime = target;
  }

  private on(type: string, listener: () => void, target: EventTarget = this.video): void {
    // Capturing, because a button keeps its clicks to itself.
    target.addEventListener(type, listener, { signal: this.listeners.signal, capture: true });
  }

  private listen(): void {
    const { video, props } = this;
    // Loading is no stall.
    this.on('waiting', () => this.isReady && this.setBuffering(true));
    // Not on "playing", which a film that was paused meanwhile doesn't send.
    this.on('canplay', () => {
      if (this.isBuffering) this.stallEndedAt = performance.now();
      this.setBuffering(false);
    });
    this.on('loadeddata', () => this.reportReady());
    this.on('timeupdate', () => this.reportProgress());
    this.on('seeked', () => {
      if (!this.isLoaded) return;
      props().onSeek?.({ currentTime: video.currentTime });
      // A paused film that is moved to its end doesn't send "ended".
      if (this.isMovedToEnd && this.isPaused) props().onEnd?.();
    });
    this.on('ended', () => props().onEnd?.());
    this.on('pause', () => {
      // The event comes later: the film may play again already.
      if (this.isPaused || !video.paused || document.hidden || video.ended) return;
      const isStalled = video.readyState < video.HAVE_FUTURE_DATA;
      // WebKit itself pauses a film that stalls, and leaves it so.
      const isForStall = isStalled || performance.now() < this.stallEndedAt + STALL_PAUSE_MS;
      if (isForStall) setTimeout(() => this.followPaused(), PLAY_AGAIN_MS);
      else props().onPausedElsewhere?.(true);
    });
    this.on('error', () => {
      if (!this.stream || video.error?.code !== MediaError.MEDIA_ERR_DECODE) return;
      // The engine would go on with another quality, and come back to this one.
      this.stream.close();
      this.fail(toFileError(video.error));
    });
    this.on('enterpictureinpicture', () => props().onPictureInPictureStatusChanged?.({ isActive: true }));
    this.on('leavepictureinpicture', () => {
      props().onPictureInPictureStatusChanged?.({ isActive: false });
      this.followPaused();
    });
    this.on('visibilitychange', () => this.followPaused(), document);
    // Later, so that a play button that was clicked comes first and finds its film paused.
    this.on('click', () => setTimeout(() => this.answerClick()), document);
  }

  private reportReady(): void {
    const { readyState, HAVE_CURRENT_DATA } = this.video;
    if (this.isReady || !this.isLoaded || readyState < HAVE_CURRENT_DATA) return;
    this.isReady = true;
    this.props().onReadyForDisplay?.();
  }

  private setBuffering(isBuffering: boolean): void {
    if (isBuffering === this.isBuffering) return;
    this.isBuffering = isBuffering;
    this.props().onBuffer?.({ isBuffering });
  }

  private reportProgress(): void {
    const { currentTime, seeking, readyState, HAVE_CURRENT_DATA } = this.video;
    // Like a phone, which reports no progress while it has nothing to play.
    if (!this.isLoaded || this.isBuffering || seeking || readyState < HAVE_CURRENT_DATA) return;
    this.props().onProgress?.({ currentTime, playableDuration: playableUntil(this.video) });
  }

  private followPaused(): void {
    const { video } = this;
    const isUnseen = document.hidden && document.pictureInPictureElement !== video;
    if (this.isPaused || (isUnseen && !this.props().playInBackground)) video.pause();
    // At its end a film would start again from the beginning.
    else if (this.isLoaded && video.paused && !video.ended) void this.play();
  }

  private async play(): Promise<void> {
    try {
      await this.video.play();
      this.setWaitingForClick(false);
    } catch (error) {
      // Any other refusal is a pause or an unmount that came before the first picture.
      if (!(error instanceof DOMException && error.name === 'NotAllowedError')) return;
      if (this.props().whenSoundRefused !== 'mute') {
        this.setWaitingForClick(true);
      } else if (!this.isMutedUntilClick) {
        this.isMutedUntilClick = true;
        this.video.muted = true;
        await this.play();
      }
    }
  }

  private answerClick(): void {
    if (this.isMutedUntilClick) {
      this.isMutedUntilClick = false;
      this.video.muted = this.props().muted ?? false;
    }
    if (!this.isWaitingForClick) return;
    this.setWaitingForClick(false);
    this.followPaused();
  }

  private setWaitingForClick(isWaiting: boolean): void {
    if (isWaiting === this.isWaitingForClick) return;
    this.isWaitingForClick = isWaiting;
    this.props().onWaitForClick?.({ isWaiting });
  }
}
