const PERSONAL_KEYS = new Set([
  'phone',
  'phoneNumber',
  'email',
  'userLogin',
  'password',
  'pin',
  'otpGenerationUrl',
  'providerLink',
  'paymentLink',
  'attributedCheckoutContextId',
]);

const ADDRESS_WITH_QUERY = /((?:[a-z][a-z\d+.-]*:\/)?\/[^\s"'<>?#]*)[?#][^\s"'<>]*/gi;
/** Identity tokens and push tokens; ids and file names are shorter. */
const TOKEN = /[\w.:%~+-]{64,}/g;
const EMAIL = /[\w.%+-]+(?:@|%40)[\w-]+(?:\.[\w-]+)*\.[a-z]{2,}/gi;
const PHONE_NUMBER = /(?:\+|%2B)\d{7,15}/gi;

/** A copy for reports and breadcrumbs that tells nothing about the viewer. */
export function cleanPersonalData<Value>(value: Value): Value {
  return clean(value, new Map()) as Value;
}

function clean(value: unknown, copies: Map<object, unknown>): unknown {
  if (typeof value === 'string') return cleanText(value);
  if (typeof value !== 'object' || value === null) return value;
  if (value instanceof Error) return cleanText(String(value));
  const known = copies.get(value);
  if (known) return known;
  const copy: Record<string, unknown> | unknown[] = Array.isArray(value) ? [] : {};
  copies.set(value, copy);
  for (const [key, held] of Object.entries(value)) {
    if (PERSONAL_KEYS.has(key) && !isFilled(held)) continue;
    Object.assign(copy, { [key]: clean(held, copies) });
  }
  return copy;
}

function cleanText(text: string) {
  return text
    .replace(ADDRESS_WITH_QUERY, '$1')
    .replace(TOKEN, '[token]')
    .replace(EMAIL, '[email]')
    .replace(PHONE_NUMBER, '[phone]');
}

/** A record or list under a personal key may hold more than the personal value. */
function isFilled(value: unknown) {
  return typeof value === 'object' && value !== null && Object.keys(value).length > 0;
}
