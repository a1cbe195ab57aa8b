/*
 * Answers from bytes in memory with the whole, one range (206) or a refusal (416), as readRange
 * decides.
 */
import { readRange } from './http/readRange.ts';
import type { Answer } from './types.ts';

/** A file, or the piece of it that a player asks for. */
export function giveBytes(
  bytes: Uint8Array,
  asked: string | undefined,
  headers: Record<string, string>,
): Answer {
  const range = readRange(asked, bytes.length);
  // Null has to be told apart before the test for a missing range, or an impossible range would
  // get the whole file.
  if (range === null) return { status: 416, headers: { 'content-range': `bytes */${bytes.length}` } };
  if (!range) return { body: bytes, headers: { ...headers, 'accept-ranges': 'bytes' } };
  // The end is inclusive, but subarray() stops before its own: bytes=2-4 takes subarray(2, 5),
  // three bytes.
  const { start, end } = range;
  return {
    status: 206,
    body: bytes.subarray(start, end + 1),
    headers: { ...headers, 'content-range': `bytes ${start}-${end}/${bytes.length}` },
  };
}
