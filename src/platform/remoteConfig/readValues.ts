import type { RemoteConfigValues } from './types';

const TRUE = ['1', 'true', 't', 'yes', 'y', 'on'];

/** Values as the phones' service hands them out, made of plain texts. */
export function readValues(plain: Record<string, unknown>): RemoteConfigValues {
  const entries = Object.entries(plain).map(([key, value]) => {
    const text = String(value);
    return [key, { asString: () => text, asBoolean: () => TRUE.includes(text.toLowerCase()) }];
  });
  return Object.fromEntries(entries);
}
