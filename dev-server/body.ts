/** As it came over the wire. */
export type Body = string | Uint8Array;

export function readBody(body: Body | undefined, type?: string): unknown {
  const text = typeof body === 'object' ? new TextDecoder().decode(body) : body;
  return text && type?.includes('json') ? JSON.parse(text) : text;
}

export const readBytes = (body: Body = '') =>
  typeof body === 'string' ? new TextEncoder().encode(body) : body;
