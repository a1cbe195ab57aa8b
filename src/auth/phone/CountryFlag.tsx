import type { CountryCode } from 'libphonenumber-js/min';
import { useEffect, useState } from 'react';
import { Picture } from '@/platform/picture';

// The line keeps a white stripe apart from a white page.
const look = {
  width: 24,
  height: 16,
  borderWidth: 1,
  borderRadius: 2,
  borderColor: 'rgba(128, 128, 128, 0.35)',
} as const;

/** By country; 230 kB, which are loaded for the first flag. */
let allFlags: Partial<Record<string, string>> | undefined;

async function loadFlags() {
  allFlags ??= { ...(await import('country-flag-icons/string/3x2')) };
  return allFlags;
}

const toAddress = (svg: string) => `data:image/svg+xml;base64,${btoa(svg)}`;

export function CountryFlag({ code }: { code: CountryCode }) {
  const [flags, setFlags] = useState(allFlags);

  useEffect(() => {
    // Without a connection the country's name has to do.
    if (!flags) loadFlags().then(setFlags, () => {});
  }, [flags]);

  const flag = flags?.[code];
  return <Picture source={flag ? { uri: toAddress(flag) } : undefined} style={look} />;
}
