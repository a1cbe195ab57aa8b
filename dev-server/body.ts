/** As it came over the wire. */
export type Body = string | Uint8Array;

const MOST_LEVELS = 100;

/** What nests without end can be read, but not be written into an answer. */
function refuseEndless(value: unknown, levels = MOST_LEVELS) {
  if (typeof value !== 'object' || !value) return;
  if (levels === 0) throw new SyntaxError('Nested too deeply');
  for (const inner of Object.values(value)) refuseEndless(inner, levels - 1);
}

export function readBody(body: Body | undefined, type?: string): unknown {
  const text = typeof body === 'object' ? new TextDecoder().decode(body) : body;
  if (!text || !type?.includes('json')) return text;
  const value: unknown = JSON.parse(text);
  refuseEndless(value);
  return value;
}

export const readBytes = (body: Body = '') =>
  typeof body === 'string' ? new TextEncoder().encode(body) : body;
