/*
 * Works out from the headers who asks. readToken() decodes the claims, and findViewer() uses them
 * to look up account, profile and library; a token that can't be read counts as none.
 */
import type { State, TokenClaims, Viewer } from './types.ts';

/** Reads a token without checking who signed it: the identity emulator's tokens are unsigned. */
export function readToken(authorization: string | undefined): TokenClaims | undefined {
  const payload = authorization?.match(/^Bearer [^.]*\.([^.]+)\./i)?.[1];
  if (!payload) return undefined;
  try {
    // atob() wants plain base64 and gives one character per byte; decoding the bytes as UTF-8
    // keeps letters such as "ü" whole.
    const bytes = Uint8Array.from(atob(payload.replace(/-/g, '+').replace(/_/g, '/')), (char) =>
      char.charCodeAt(0),
    );
    const claims: unknown = JSON.parse(new TextDecoder().decode(bytes));
    return isTokenClaims(claims) ? claims : undefined;
  } catch {
    return undefined;
  }
}

function isTokenClaims(claims: unknown): claims is TokenClaims {
  return typeof claims === 'object' && claims !== null && 'sub' in claims && typeof claims.sub === 'string';
}

export function findViewer(headers: Record<string, string | undefined>, state: State): Viewer {
  const claims = readToken(headers.authorization);
  const account = claims && state.accounts[claims.sub];
  // Searched among the account's own profiles only, so another account's profile id finds nothing.
  const profile = account?.profiles.find(({ uuid }) => uuid === headers['x-profile-id']);
  const owner = profile?.uuid ?? claims?.sub ?? '';
  return {
    uid: claims?.sub,
    isAnonymous: claims?.firebase?.sign_in_provider === 'anonymous',
    claims,
    account,
    profile,
    // A getter, so that a library is created when a route first reads it, not for each request.
    get library() {
      state.libraries[owner] ??= { watchlist: [], watching: {}, ratings: {} };
      return state.libraries[owner];
    },
  };
}
