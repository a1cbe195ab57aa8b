/*
 * Parses JSON text, giving null for falsy input and for text that fails to parse, which is also
 * reported.
 */
import { captureError, Severity } from '@/core/errors/captureError';

export function parseJson<Result = unknown>(value: unknown): Result | null {
  if (!value) return null;
  // Anything already parsed passes through unchecked.
  if (typeof value !== 'string') return value as Result;
  try {
    return JSON.parse(value);
  } catch (error) {
    captureError(error, 'helpers/parseJson', Severity.Warning);
    return null;
  }
}
