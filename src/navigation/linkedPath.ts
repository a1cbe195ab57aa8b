import { PARTNER_INTEGRATION_TOKEN_KEY } from '@/common/constants';
import { splitAddress } from '@/core/navigation/splitAddress';
import { buildSettings } from '@/platform/buildSettings';

export const LINKING_PREFIXES = [buildSettings.WEB_CLIENT_URL, buildSettings.FIREBASE_DYNAMIC_URL].filter(
  Boolean,
);

const splitUrl = (url: string) => url.match(/^https?:\/\/([^/?#:]+)(?::\d+)?([^?#]*)/)?.slice(1);

/** Older links carry the web client's address in their query. */
function unwrap(query: URLSearchParams): string | undefined {
  const [host, path] = splitUrl(query.get('link') ?? '') ?? [];
  return host && host === splitUrl(buildSettings.WEB_CLIENT_URL)?.[0] ? path : undefined;
}

/**
 * The path by which the screens know what a link shows; nothing if it shows no screen of its own. Whatever else its
 * query says is left out: as parameters of one screen it could open any other.
 */
export function toKnownPath(path: string): string | undefined {
  // It signs somebody in and leads nowhere.
  if (path.includes(PARTNER_INTEGRATION_TOKEN_KEY)) return undefined;
  const { path: pathname, query } = splitAddress(path);
  const known = (unwrap(query) ?? pathname)
    .replace(/^\/?(tv-show|live)(?=\/)/, '/movie')
    // A title without a readable name.
    .replace('//', '/-/');
  return known === '/' ? undefined : known || undefined;
}

/** The same for a whole address; nothing for one of another site. */
export function getLinkedPath(url: string): string | undefined {
  const prefix = LINKING_PREFIXES.find((each) => url.startsWith(each));
  return prefix && toKnownPath(url.slice(prefix.length));
}
