import * as flags from 'country-flag-icons/string/3x2';
import type { CountryCode } from 'libphonenumber-js/min';
import { Picture } from '@/platform/picture';

// The line keeps a white stripe apart from a white page.
const look = {
  width: 24,
  height: 16,
  borderWidth: 1,
  borderRadius: 2,
  borderColor: 'rgba(128, 128, 128, 0.35)',
} as const;

const toAddress = (svg: string) => `data:image/svg+xml;base64,${btoa(svg)}`;

export function CountryFlag({ code }: { code: CountryCode }) {
  const flag = (flags as Partial<Record<string, string>>)[code];
  return <Picture source={flag ? { uri: toAddress(flag) } : undefined} style={look} />;
}
