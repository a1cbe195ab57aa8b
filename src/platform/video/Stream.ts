import { type Engine, loadEngine } from './engine';
import { type EngineError, reportRecoveredError, toStartError, toVideoError } from './engineErrors';
import type {
  SelectedAudioTrack,
  SelectedTextTrack,
  VideoBuffer,
  VideoErrorData,
  VideoLoadData,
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

const titleOf = ({ label, language }: AudioTrack | TextTrack): string => label || language;
const idOf = ({ originalVideoId, width }: Variant): string => originalVideoId || String(width);

/** A DASH or HLS stream that the engine plays in a <video>. */
export class Stream {
  private player?: Player;
  private isClosed = false;
  private maxBitRate = 0;

  constructor(
    private readonly video: HTMLVideoElement,
    private readonly subtitles: HTMLElement,
    private readonly events: StreamEvents,
  ) {}

  /** Gives nothing when it failed or was closed meanwhile. */
  async load(uri: string, buffer?: VideoBuffer): Promise<VideoLoadData | undefined> {
    let engine: Engine;
    try {
      engine = await loadEngine();
    } catch (error) {
      if (!this.isClosed) this.events.onError(toStartError(error));
      return;
    }
    if (this.isClosed) return;
    const player = new engine.Player();
    this.player = player;
    this.listen(player, engine);
    player.setVideoContainer(this.subtitles);
    this.applyMaxBitRate();
    const { DROP_SHADOW } = engine.config.CharacterEdgeStyle;
    player.configure('abr.safeMarginSwitch', SECONDS_KEPT_AT_SWITCH);
    player.configure({ textDisplayer: { backgroundOpacity: 0, characterEdgeStyle: DROP_SHADOW } });
    if (buffer) player.configure('streaming.bufferingGoal', buffer.maxBufferMs / 1000);
    try {
      await player.attach(this.video);
      await player.load(uri);
      await this.untilSeekable();
    } catch (error) {
      this.fail(engine, error as EngineError);
      return;
    }
    return this.isClosed ? undefined : this.describe(player);
  }

  limitBitRate(maxBitRate: number): void {
    this.maxBitRate = maxBitRate;
    this.applyMaxBitRate();
  }

  selectAudioTrack(selected: SelectedAudioTrack): void {
    const track = this.player?.getAudioTracks()[selected.value];
    if (track && !track.active) this.player?.selectAudioTrack(track);
  }

  selectTextTrack(selected?: SelectedTextTrack): void {
    const tracks = this.player?.getTextTracks() ?? [];
    const track = selected?.type === 'title' && tracks.find((each) => titleOf(each) === selected.value);
    this.player?.selectTextTrack(track || null);
  }

  reportTrack(): void {
    const playing = this.player?.getVariantTracks().find((track) => track.active);
    if (playing && !this.isClosed) this.events.onTrackChange(idOf(playing));
  }

  close(): void {
    this.isClosed = true;
    void this.player?.destroy();
  }

  /** With the metadata the engine moves to its own start, so a seek before them would be lost. */
  private untilSeekable(): Promise<unknown> | undefined {
    const { video } = this;
    if (video.readyState >= video.HAVE_METADATA) return undefined;
    return new Promise((resolve) => video.addEventListener('loadedmetadata', resolve, { once: true }));
  }

  private applyMaxBitRate(): void {
    const maxBandwidth = this.maxBitRate || Number.POSITIVE_INFINITY;
    // A new limit replaces what is already loaded; when the engine adapts by itself, it needs what it has.
    this.player?.configure({ abr: { restrictions: { maxBandwidth }, clearBufferSwitch: true } });
    this.player?.configure('abr.clearBufferSwitch', false);
  }

  private listen(player: Player, engine: Engine): void {
    player.addEventListener('error', (event) =>
      this.fail(engine, (event as unknown as { detail: EngineError }).detail),
    );
    player.addEventListener('adaptation', () => this.reportTrack());
    player.addEventListener('variantchanged', () => this.reportTrack());
  }

  private fail(engine: Engine, error: EngineError): void {
    if (this.isClosed) return;
    if (error.severity === engine.util.Error.Severity.RECOVERABLE) reportRecoveredError(engine, error);
    else this.events.onError(toVideoError(engine, error));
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
        .map((track) => ({ id: titleOf(track), title: titleOf(track), language: track.language })),
      videoTracks: [...videoTracks.values()],
    };
  }
}
