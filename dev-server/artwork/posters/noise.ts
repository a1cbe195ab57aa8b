/** The same text gives the same row of numbers, so that a picture never changes between two requests. */
export function randomFrom(text: string) {
  let state = 2166136261;
  for (const char of text) state = Math.imul(state ^ char.charCodeAt(0), 16777619);
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let value = Math.imul(state ^ (state >>> 15), 1 | state);
    value = (value + Math.imul(value ^ (value >>> 7), 61 | value)) ^ value;
    return ((value ^ (value >>> 14)) >>> 0) / 4294967296;
  };
}

/** A smooth random line from 0 to 1; each octave adds finer detail. */
export function createNoise(random: () => number) {
  const values = Array.from({ length: 256 }, random);
  const at = (position: number) => {
    const whole = Math.floor(position);
    const part = position - whole;
    const eased = part * part * (3 - 2 * part);
    const left = values[whole & 255] ?? 0;
    return left + ((values[(whole + 1) & 255] ?? 0) - left) * eased;
  };
  return (position: number, octaves = 3) => {
    let sum = 0;
    let weight = 0;
    for (let octave = 0; octave < octaves; octave += 1) {
      const strength = 0.5 ** octave;
      sum += at(position * 2 ** octave + octave * 37) * strength;
      weight += strength;
    }
    return sum / weight;
  };
}
