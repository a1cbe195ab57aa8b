import type { IncomingMessage } from 'node:http';

/** Nothing when it is larger. It is read to its end all the same, or the refusal wouldn't arrive. */
export async function readUpTo(request: IncomingMessage, limit: number) {
  let size = 0;
  let pieces: Buffer[] = [];
  for await (const piece of request) {
    size += piece.length;
    if (size > limit) pieces = [];
    else pieces.push(piece);
  }
  return size > limit ? undefined : Buffer.concat(pieces);
}
