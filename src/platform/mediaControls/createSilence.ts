const SAMPLES_PER_SECOND = 8000;
/** A browser overlooks what lasts less than five. */
const SECONDS = 10;
const HEADER_SIZE = 44;
const NO_SOUND = 128;

const toBytes = (text: string) => new TextEncoder().encode(text);

/** Ten seconds without a sound, again and again. */
export function createSilence(): HTMLAudioElement {
  const size = SAMPLES_PER_SECOND * SECONDS;
  const file = new Uint8Array(HEADER_SIZE + size).fill(NO_SOUND);
  const header = new DataView(file.buffer);
  file.set(toBytes('RIFF'), 0);
  header.setUint32(4, HEADER_SIZE - 8 + size, true);
  file.set(toBytes('WAVEfmt '), 8);
  header.setUint32(16, 16, true);
  // Uncompressed, one channel of one byte for each sample.
  header.setUint16(20, 1, true);
  header.setUint16(22, 1, true);
  header.setUint32(24, SAMPLES_PER_SECOND, true);
  header.setUint32(28, SAMPLES_PER_SECOND, true);
  header.setUint16(32, 1, true);
  header.setUint16(34, 8, true);
  file.set(toBytes('data'), 36);
  header.setUint32(40, size, true);

  const audio = new Audio(URL.createObjectURL(new Blob([file], { type: 'audio/wav' })));
  audio.loop = true;
  return audio;
}
