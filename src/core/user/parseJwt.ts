/*
 * Reads the middle part of a dotted token as JSON: a token without one gives undefined quietly, a
 * broken one gives undefined after a captured warning.
 */
import { captureError, Severity } from '@/core/errors/captureError';

/** The claims inside a token; its signature is the backend's to check. */
export function parseJwt<Claims = Record<string, unknown>>(token: string | undefined): Claims | undefined {
  const payload = token?.split('.')[1];
  if (!payload) return undefined;
  try {
    const bytes = atob(payload.replace(/-/g, '+').replace(/_/g, '/'));
    // `atob` yields one character per byte, so UTF-8 is restored through percent escapes: bytes c3
    // a9 become `%c3%a9`, then é.
    const escaped = Array.from(bytes, (byte) => `%${byte.charCodeAt(0).toString(16).padStart(2, '0')}`);
    return JSON.parse(decodeURIComponent(escaped.join('')));
  } catch (error) {
    captureError(error, 'helpers/parseJwt', Severity.Warning);
    return undefined;
  }
}
