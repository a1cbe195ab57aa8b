/*
 * Keeps a queue and plays its titles one at a time, each as a Film of its own. loadMedia() breaks
 * off what is playing and opens the new title; its promise settles when that title has loaded,
 * failed or been closed. At the end of a film goOn() closes it and opens the next in the queue.
 * The owner is called through onReport without arguments and reads status and position from here.
 */
import type { TelevisionCommands } from '../../src/platform/cast/televisionMessages.ts';
import {
  IdleReason,
  LOAD_REFUSED,
  type MediaLoadRequest,
  MediaPlayerState,
  type MediaStatus,
} from '../../src/platform/cast/types.ts';
import { Film } from './Film.ts';

interface Item extends MediaLoadRequest {
  itemId: number;
}

/**
 * Asks for a method for each command name, so that a command can be called by the name in its
 * message.
 */
type Commands = {
  [Name in keyof TelevisionCommands]: (value: TelevisionCommands[Name]) => void | Promise<void>;
};

const REPLACED = 'Media control channel status code 2103';
const NO_FILM = 'No media session is available';

/** Plays one title after the other, as a cast receiver does. */
export class Television implements Commands {
  private film?: Film;
  private queue: Item[] = [];
  private current?: Item;
  private idleReason?: IdleReason;
  private itemCount = 0;
  private volume = 1;
  private failLoad?: (error: Error) => void;

  constructor(
    private readonly screen: HTMLElement,
    private readonly onReport: () => void,
  ) {}

  get position(): number | undefined {
    return this.film?.position;
  }

  get isShowing(): boolean {
    return this.film?.isLoaded ?? false;
  }

  get isMuted(): boolean {
    return this.film?.isMuted ?? false;
  }

  get status(): MediaStatus | undefined {
    const { film, current, queue, idleReason, volume } = this;
    // Undefined until a first title is opened. Later the current item stays even when its film is
    // closed, so that the status can say idle and why.
    if (!current) return undefined;
    return {
      playerState: film?.state ?? MediaPlayerState.IDLE,
      idleReason,
      queueItems: queue.map(({ itemId, customData }) => ({ itemId, customData })),
      currentItemId: current.itemId,
      mediaInfo: film?.isLoaded ? { streamDuration: film.duration, mediaTracks: film.tracks } : undefined,
      volume: film?.volume ?? volume,
      activeTrackIds: film?.activeTrackIds,
    };
  }

  loadMedia(request: MediaLoadRequest): Promise<void> {
    // Before enqueue(), because stop() empties the queue and would take the new item with it.
    if (this.film) this.stop(IdleReason.INTERRUPTED);
    return this.open(this.enqueue(request));
  }

  insertQueueItem(request: MediaLoadRequest): void {
    this.enqueue(request);
    this.onReport();
  }

  seek(seconds: number): void {
    this.playing().seek(seconds);
  }

  play(): void {
    this.playing().setPaused(false);
  }

  pause(): void {
    this.playing().setPaused(true);
  }

  setVolume(volume: number): void {
    // Stored first: without a film the next line throws, but the next film still starts with this
    // volume.
    this.volume = volume;
    this.playing().volume = volume;
  }

  setActiveTracks(ids: readonly number[]): void {
    this.playing().selectTracks(ids);
    // A change of tracks isn't among the <video> events that the page listens for, so it is
    // reported here.
    this.onReport();
  }

  stop(reason: IdleReason): void {
    // Emptied before the film closes, because closeFilm() reports and the status lists the queue.
    this.queue = [];
    this.closeFilm(reason);
  }

  private playing(): Film {
    if (!this.film) throw new Error(NO_FILM);
    return this.film;
  }

  private enqueue(request: MediaLoadRequest): Item {
    this.itemCount += 1;
    const item = { ...request, itemId: this.itemCount };
    this.queue.push(item);
    return item;
  }

  private open(item: Item): Promise<void> {
    return new Promise((resolve, reject) => {
      // Lets closeFilm() reject a load that is still waiting. Once the promise has settled, such a
      // call does nothing.
      this.failLoad = reject;
      this.current = item;
      this.idleReason = undefined;
      this.film = new Film(this.screen, item, {
        onLoad: () => {
          this.onReport();
          resolve();
        },
        onEnd: () => this.goOn(),
        onError: () => {
          // Must come before stop(), which rejects with REPLACED: only the first rejection counts.
          reject(new Error(LOAD_REFUSED));
          this.stop(IdleReason.ERROR);
        },
      });
      this.film.volume = this.volume;
      this.onReport();
    });
  }

  private goOn(): void {
    // Finds the item whose predecessor is the current one: in A, B, C with B playing, that is C.
    // Played items stay in the queue for this, until the last one ends and it is emptied.
    const next = this.queue.find((_, index) => this.queue[index - 1] === this.current);
    if (!next) this.queue = [];
    this.closeFilm(IdleReason.FINISHED);
    // A title that fails has ended by itself.
    if (next) this.open(next).catch(() => {});
  }

  private closeFilm(reason: IdleReason): void {
    this.failLoad?.(new Error(REPLACED));
    this.film?.close();
    this.film = undefined;
    this.idleReason = reason;
    // Last, so that the report already finds no film and the new reason.
    this.onReport();
  }
}
