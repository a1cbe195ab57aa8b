import { randomFrom } from '../posters/noise.ts';
import { ease } from './canvas.ts';

export const SAMPLE_RATE = 32_000;

/** How an instrument sounds `seconds` after a note of `length` began. */
type Instrument = (frequency: number, seconds: number, length: number) => number;

const wave = (frequency: number, seconds: number) => Math.sin(2 * Math.PI * frequency * seconds);

/** Strings that are struck, softly. */
export const harp: Instrument = (frequency, seconds) =>
  ease(0, 0.006, seconds) *
  (wave(frequency, seconds) * Math.exp(-seconds * 2.2) +
    0.4 * wave(frequency * 2.001, seconds) * Math.exp(-seconds * 3.6) +
    0.14 * wave(frequency * 3.003, seconds) * Math.exp(-seconds * 6));

/** Breath through a reed. */
export const reed: Instrument = (frequency, seconds, length) => {
  const bent = frequency * (1 + 0.004 * ease(0.25, 0.6, seconds) * wave(5.2, seconds));
  const tone =
    wave(bent, seconds) +
    0.45 * wave(bent * 3, seconds) +
    0.22 * wave(bent * 5, seconds) +
    0.1 * wave(bent * 2, seconds);
  return 0.5 * tone * ease(0, 0.09, seconds) * ease(length + 0.25, length, seconds);
};

/** Many strings, far away. */
export const choir: Instrument = (frequency, seconds, length) =>
  0.4 *
  (wave(frequency, seconds) + wave(frequency * 1.004, seconds) + 0.5 * wave(frequency * 1.997, seconds)) *
  ease(0, 0.9, seconds) *
  ease(length + 1.2, length, seconds);

export class Sound {
  readonly samples: Float32Array;

  constructor(
    seconds: number,
    private readonly isEndless = false,
  ) {
    this.samples = new Float32Array(Math.round(seconds * SAMPLE_RATE));
  }

  /** `pitch` counts semitones, 69 is the tuning fork's A. */
  note(instrument: Instrument, at: number, pitch: number, length: number, loudness: number): void {
    const frequency = 440 * 2 ** ((pitch - 69) / 12);
    this.add(at, length + 1.4, (seconds) => instrument(frequency, seconds, length) * loudness);
  }

  /** Wind, water and wheels: noise without its sharpness, the softer the smaller `brightness` is. */
  noise(at: number, length: number, brightness: number, loudnessAt: (seconds: number) => number): void {
    const random = randomFrom(`noise ${at}`);
    let first = 0;
    let second = 0;
    this.add(at, length, (seconds) => {
      first += (random() * 2 - 1 - first) * brightness;
      second += (first - second) * brightness;
      return (
        (second / Math.sqrt(brightness)) *
        loudnessAt(seconds) *
        ease(0, 0.4, seconds) *
        ease(length, length - 0.4, seconds)
      );
    });
  }

  /** Lets the sound come and go softly at both ends, and keeps it from clipping. */
  finish(): Buffer {
    const { samples } = this;
    const seconds = samples.length / SAMPLE_RATE;
    samples.forEach((value, index) => {
      const time = index / SAMPLE_RATE;
      const softness = this.isEndless ? 1 : ease(0, 0.3, time) * ease(seconds, seconds - 1, time);
      samples[index] = Math.tanh(value) * softness;
    });
    return Buffer.from(samples.buffer);
  }

  private add(at: number, length: number, sampleAt: (seconds: number) => number): void {
    const first = Math.round(at * SAMPLE_RATE);
    const last = Math.round((at + length) * SAMPLE_RATE);
    const { samples, isEndless } = this;
    for (let index = first; index < (isEndless ? last : Math.min(last, samples.length)); index++) {
      samples[index % samples.length]! += sampleAt((index - first) / SAMPLE_RATE);
    }
  }
}

export interface Bar {
  chord: readonly number[];
  /** Beat and pitch of each note; a bar has four beats. */
  tune: readonly (readonly [beat: number, pitch: number])[];
}

/** Plays the bars in turn from one second to another. */
export function playBars(
  sound: Sound,
  bars: readonly Bar[],
  lead: Instrument,
  { from, to, beat = 0.8, loudness = 1 }: { from: number; to: number; beat?: number; loudness?: number },
): void {
  for (let start = from, index = 0; start < to - beat; start += beat * 4, index++) {
    const { chord, tune } = bars[index % bars.length]!;
    const length = Math.min(beat * 4, to - start);
    for (const pitch of chord) sound.note(choir, start, pitch, length, 0.055 * loudness);
    sound.note(harp, start, chord[0]! - 12, length, 0.16 * loudness);
    tune.forEach(([at, pitch], position) => {
      const until = tune[position + 1]?.[0] ?? 4;
      if (start + at * beat < to - 0.3)
        sound.note(lead, start + at * beat, pitch, (until - at) * beat * 0.9, 0.2 * loudness);
    });
  }
}
