/**
 * For the language's own formatters, which fail for "pt_BR", as devices and backends write it, and for what is no
 * language at all: then they get nothing, and write as the device does.
 */
export function toLocale(language: string | undefined) {
  try {
    const [locale] = Intl.getCanonicalLocales(language?.replaceAll('_', '-'));
    return locale;
  } catch {
    return undefined;
  }
}
