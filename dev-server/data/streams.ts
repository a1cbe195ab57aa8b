/*
 * Holds the films and trailers that can be played, by key, each with its length, its marked
 * stretches and the paths of two manifests. The paths are built from a folder and a name, and
 * spread into each entry. `satisfies` checks the entries but keeps their exact keys, so that a
 * misspelt key fails to compile.
 */
import { type Frame, FrameType } from '../../src/common/asset.ts';

export interface FilmStream {
  /** Seconds. */
  duration: number;
  /**
   * In seconds from the film's start, with 0 <= start < end <= duration. The ads of a break count
   * from there too, not from the break: the one at 30 to 40 has ads at 30 to 35 and 35 to 40.
   */
  frames: Frame[];
  /** Paths of the manifests. */
  dash: string;
  hls: string;
}

/**
 * A trailer lies in its film's folder: ('night-train', 'trailer') gives
 * /media/night-train/trailer.mpd.
 */
const manifests = (folder: string, name = 'film') => ({
  dash: `/media/${folder}/${name}.mpd`,
  hls: `/media/${folder}/${name}.m3u8`,
});

/** All have English and Polish sound and subtitles, and pictures 480, 960 and 1280 wide. */
export const streams = {
  nightTrain: {
    duration: 57.6,
    frames: [
      { type: FrameType.RECAP, start: 0, end: 9 },
      { type: FrameType.INTRO, start: 9, end: 20 },
      { type: FrameType.CAPTIONS, start: 44, end: 57 },
    ],
    ...manifests('night-train'),
  },
  lighthouse: {
    duration: 57.6,
    frames: [
      {
        type: FrameType.ADS,
        id: 'before-lighthouse',
        start: 0,
        end: 10,
        ads: [
          { id: 'north-coffee', start: 0, end: 5 },
          { id: 'paper-kite', start: 5, end: 10 },
        ],
      },
      {
        type: FrameType.ADS,
        id: 'within-lighthouse',
        start: 30,
        end: 40,
        ads: [
          { id: 'little-lamp', start: 30, end: 35 },
          { id: 'north-coffee', start: 35, end: 40 },
        ],
      },
    ],
    ...manifests('lighthouse'),
  },
  city: { duration: 38.4, frames: [], ...manifests('city') },
  nightTrainTrailer: { duration: 19.2, frames: [], ...manifests('night-train', 'trailer') },
  lighthouseTrailer: { duration: 15.36, frames: [], ...manifests('lighthouse', 'trailer') },
} satisfies Record<string, FilmStream>;

/** Never ends: the city again and again. */
export const liveStream = { hls: '/media/live/city.m3u8' };
