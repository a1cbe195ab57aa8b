/*
 * Builds ids from random bytes and digests with the browser's own crypto, both written out through
 * `toHex`.
 */
import type { Sha256, Uuid } from './types';

/**
 * Without the padding a byte of 5 would give one digit and shorten the result.
 */
const toHex = (bytes: Uint8Array) => Array.from(bytes, (byte) => byte.toString(16).padStart(2, '0')).join('');

/** `crypto.randomUUID` is missing on pages without https. */
export const uuid: Uuid = () => {
  const bytes = crypto.getRandomValues(new Uint8Array(16));
  // The upper half of this byte becomes the version, 4: 0xab turns into 0x4b.
  bytes[6] = ((bytes[6] ?? 0) & 0x0f) | 0x40;
  // The top two bits become 10, the standard's variant: 0xff turns into 0xbf.
  bytes[8] = ((bytes[8] ?? 0) & 0x3f) | 0x80;
  return toHex(bytes).replace(/^(.{8})(.{4})(.{4})(.{4})/, '$1-$2-$3-$4-');
};

export const sha256: Sha256 = async (text) =>
  toHex(new Uint8Array(await crypto.subtle.digest('SHA-256', new TextEncoder().encode(text))));
