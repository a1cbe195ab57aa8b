import { saysNo } from '@/common/httpStatus';
import { type Engine, loadEngine } from './engine';
import { type EngineError, reportRecoveredError, toStartError, toVideoError } from './engineErrors';
import { findAddress } from './findAddress';
import { playableUntil } from './playableUntil';
import type {
  SelectedAudioTrack,
  SelectedTextTrack,
  VideoBuffer,
  VideoErrorData,
  VideoLoadData,
  VideoSource,
  VideoTrack,
} from './types';

type Player = InstanceType<Engine['Player']>;
type AudioTrack = ReturnType<Player['getAudioTracks']>[number];
type TextTrack = ReturnType<Player['getTextTracks']>[number];
type Variant = ReturnType<Player['getVariantTracks']>[number];

export interface StreamEvents {
  onTrackChange(trackId: string): void;
  onError(data: VideoErrorData): void;
}

/** When another quality replaces what is already loaded, so much stays that the picture goes on. */
const SECONDS_KEPT_AT_SWITCH = 2;
const RETRY_SECONDS = 2;
/** Milliseconds without anything to play until the connection counts as broken. */
const PATIENCE = 8000;
const NO_LIMIT = Number.POSITIVE_INFINITY;
/** For what the engine asks for once, and stops for good without: each second for a minute. */
const PERSISTENT = { maxAttempts: 60, baseDelay: 1000, backoffFactor: 1 };

const titleOf = ({ label, language }: AudioTrack | TextTrack): string => label || language;
const idOf = ({ originalVideoId, width }: Variant): string => originalVideoId || String(width);

/**
 * Another try wouldn't change it: the engine goes on with another quality. A live stream's newest piece may only be
 * late.
 */
function isRefused(engine: Engine, player: Player, { code, data }: EngineError): boolean {
  const [, status, , , type] = data;
  const isLate = player.isLive() && type === engine.net.NetworkingEngine.RequestType.SEGMENT;
  return code === engine.util.Error.Code.BAD_HTTP_STATUS && saysNo(status) && !isLate;
}

/** A DASH or HLS stream that the engine plays in a <video>. */
export class Stream {
  private player?: Player;
  private isClosed = false;
  private closing?: Promise<void>;
  private hasBitRateLimit = false;
  /** Where the film stood at its last error, and since when. */
  private stall = { position: -1, from: 0 };
  private restrictions = {};

  constructor(
    private readonly video: HTMLVideoElement,
    private readonly subtitles: HTMLElement,
    private readonly events: StreamEvents,
  ) {}

  /** Gives nothing when it failed or was closed meanwhile. */
  async load(
    source: VideoSource,
    startAt?: number,
    buffer?: VideoBuffer,
  ): Promise<VideoLoadData | undefined> {
    let engine: Engine;
    let address: string;
    try {
      [engine, address] = await Promise.all([loadEngine(), findAddress(source)]);
    } catch (error) {
      if (!this.isClosed) this.events.onError(toStartError(error));
      return;
    }
    if (this.isClosed) return;
    const player = this.createPlayer(engine, buffer);
    try {
      await player.attach(this.video);
      await player.load(address, startAt);
      // The list of pieces of a quality or a language that it changes to.
      player.configure('manifest.retryParameters', PERSISTENT);
      await this.untilSeekable();
      // The engine lets a live window move only after the first one, which a slow line would bring too late.
      this.video.dispatchEvent(new Event('timeupdate'));
    } catch (error) {
      this.giveUp(engine, error as EngineError);
      return;
    }
    return this.isClosed ? undefined : this.describe(player);
  }

  limit(maxBitRate: number, maxWidth: number): void {
    this.restrictions = maxBitRate
      ? { maxBandwidth: maxBitRate, maxWidth: NO_LIMIT }
      : { maxBandwidth: NO_LIMIT, maxWidth: maxWidth || NO_LIMIT };
    // The first limit in bits says what the width said before. A later one is the viewer's choice, and replaces what
    // is already loaded; when the engine adapts by itself, it needs what it has.
    const clearBufferSwitch = this.hasBitRateLimit;
    this.player?.configure({ abr: { restrictions: this.restrictions, clearBufferSwitch } });
    if (clearBufferSwitch) this.player?.configure('abr.clearBufferSwitch', false);
    this.hasBitRateLimit = maxBitRate > 0;
  }

  selectAudioTrack(selected: SelectedAudioTrack): void {
    const track = this.player?.getAudioTracks()[selected.value];
    if (track && !track.active) this.player?.selectAudioTrack(track);
  }

  selectTextTrack(selected?: SelectedTextTrack): void {
    const track = selected?.type === 'index' ? this.player?.getTextTracks()[selected.value] : undefined;
    this.player?.selectTextTrack(track ?? null);
  }

  reportTrack(): void {
    const playing = this.player?.getVariantTracks().find((track) => track.active);
    if (playing && !this.isClosed) this.events.onTrackChange(idOf(playing));
  }

  /** Resolves when the engine has emptied the <video>. */
  close(): Promise<void> | undefined {
    this.isClosed = true;
    this.closing ??= this.player?.destroy();
    this.player = undefined;
    return this.closing;
  }

  /** With the metadata the engine moves to its own start, so a seek before them would be lost. */
  private untilSeekable(): Promise<unknown> | undefined {
    const { video } = this;
    if (video.readyState >= video.HAVE_METADATA) return undefined;
    return new Promise((resolve) => video.addEventListener('loadedmetadata', resolve, { once: true }));
  }

  private createPlayer(engine: Engine, buffer?: VideoBuffer): Player {
    const player = new engine.Player();
    this.player = player;
    player.setVideoContainer(this.subtitles);
    player.configure({
      abr: {
        restrictions: this.restrictions,
        safeMarginSwitch: SECONDS_KEPT_AT_SWITCH,
        // For a busy device it would ban one quality after the other, until only those above the limit are left.
        droppedFrames: false,
      },
      streaming: {
        ignoreTextStreamFailures: true,
        // As on Android. The window's first second is gone again before it has loaded.
        returnToEndOfLiveWindowWhenOutside: true,
        ...(buffer && { bufferingGoal: buffer.maxBufferMs / 1000 }),
      },
      textDisplayer: {
        backgroundOpacity: 0,
        characterEdgeStyle: engine.config.CharacterEdgeStyle.DROP_SHADOW,
      },
    });
    player.addEventListener('error', (event) =>
      this.fail(engine, (event as unknown as { detail: EngineError }).detail),
    );
    player.getNetworkingEngine()?.addEventListener('retry', (event) => {
      if (isRefused(engine, player, (event as unknown as { error: EngineError }).error))
        event.preventDefault();
    });
    player.addEventListener('adaptation', () => this.reportTrack());
    player.addEventListener('variantchanged', () => this.reportTrack());
    return player;
  }

  private fail(engine: Engine, error: EngineError): void {
    if (this.isClosed) return;
    const { Severity, Category } = engine.util.Error;
    // The browser's own errors have no category: a piece that came as garbage can't be decrypted.
    const { category = Category.NETWORK } = error;
    if (error.severity === Severity.RECOVERABLE) reportRecoveredError(engine, error);
    else if (category === Category.NETWORK && this.isWorthRetry()) {
      error.handled = true;
      // Else the engine would take the garbage again, which it keeps when it has fetched it ahead.
      if (!error.category) this.player?.configure('streaming.segmentPrefetchLimit', 0);
      this.player?.retryStreaming(RETRY_SECONDS);
    } else this.giveUp(engine, error);
  }

  private giveUp(engine: Engine, error: EngineError): void {
    if (this.isClosed) return;
    this.isClosed = true;
    this.events.onError(toVideoError(engine, error));
  }

  /** As on a phone, a gap in the connection matters only when nothing is left to play, and when it lasts. */
  private isWorthRetry(): boolean {
    const { currentTime } = this.video;
    const now = performance.now();
    if (this.stall.position !== currentTime) this.stall = { position: currentTime, from: now };
    if (playableUntil(this.video) > currentTime + 1) return true;
    return navigator.onLine && now - this.stall.from < PATIENCE;
  }

  private describe(player: Player): VideoLoadData {
    const videoTracks = new Map<number, VideoTrack>();
    for (const variant of player.getVariantTracks()) {
      const width = variant.width ?? 0;
      const bitrate = Math.max(variant.bandwidth, videoTracks.get(width)?.bitrate ?? 0);
      videoTracks.set(width, { trackId: idOf(variant), width, bitrate });
    }
    return {
      duration: player.isLive() ? 0 : this.video.duration,
      naturalSize: { width: this.video.videoWidth, height: this.video.videoHeight },
      audioTracks: player
        .getAudioTracks()
        .map((track, index) => ({ index, title: titleOf(track), language: track.language })),
      textTracks: player
        .getTextTracks()
        .map((track, index) => ({ index, title: titleOf(track), language: track.language })),
      videoTracks: [...videoTracks.values()],
    };
  }
}
