/*
 * Builds an error answer whose body holds nothing but a code.
 */
import type { Answer } from './types.ts';

export function refuse(status: number, code: string): Answer {
  return { status, body: { code } };
}
