import { captureError, Severity } from '@/core/errors/captureError';
import { ErrorCode } from '@/core/errors/errorCodes';
import { storeHolder } from '@/core/store/storeHolder';
import type { UserState } from '@/core/user/records';
import { buildSettings } from '@/platform/buildSettings';
import { identity } from '@/platform/identity';
import { getDefaultHeaders } from './headers';
import { HttpClient, HttpError, type HttpRequest } from './http';

/** A POST also reads, or names its profile. */
const CHANGES = ['PUT', 'PATCH', 'DELETE'];

let client: HttpClient | undefined;

/** The one client for requests in the name of the identity user and the current profile. */
export function api() {
  client ??= new HttpClient({ baseUrl: buildSettings.API_BASE_URL, getHeaders: authenticate });
  return client;
}

const getProfile = () => storeHolder.getState<{ user: UserState }>()?.user.currentProfile;

async function authenticate(request: HttpRequest, given: Headers) {
  const headers = getDefaultHeaders();
  const before = getProfile();
  try {
    if (!identity.currentUser()) {
      throw new HttpError('No user found', request, undefined, 'api-auth/missing-user');
    }
    headers.Authorization = `Bearer ${await identity.idToken()}`;
    // A change belongs to whoever made it, and what is read during a profile switch to the new profile.
    const profile = CHANGES.includes(request.method) ? before : getProfile();
    if (profile && !given.has('x-profile-id')) headers['x-profile-id'] = profile.uuid;
    if (profile?.language) headers.Lang = profile.language;
    return headers;
  } catch (error) {
    const hasToken = String(Boolean(headers.Authorization));
    captureError(error, 'api', Severity.Error, { tags: { hasToken, code: ErrorCode.G_API_AUTH_FAILED } });
    throw error;
  }
}
