/*
 * Texts and bytes go out unchanged, other bodies as JSON. The answer's own headers come last, so
 * they replace defaults of the same name.
 */
import type { Answer } from './types.ts';

/** How an answer goes over the wire. */
export function toResponse({ status = 200, body, headers = {} }: Answer) {
  const isRaw = typeof body === 'string' || body instanceof Uint8Array;
  const type = isRaw || body === undefined ? 'text/plain; charset=utf-8' : 'application/json';
  return {
    status,
    headers: { 'content-type': type, 'cache-control': 'no-store', ...headers },
    data: isRaw ? body : JSON.stringify(body),
  };
}
