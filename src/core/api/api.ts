import axios, { AxiosError, type AxiosInstance, type InternalAxiosRequestConfig } from 'axios';
import { captureError, Severity } from '@/core/errors/captureError';
import { ErrorCode } from '@/core/errors/errorCodes';
import { storeHolder } from '@/core/store/storeHolder';
import type { UserState } from '@/core/user/records';
import { buildSettings } from '@/platform/buildSettings';
import { identity } from '@/platform/identity';
import { getDefaultHeaders } from './headers';

let client: AxiosInstance | undefined;

/** The one client for requests in the name of the identity user and the current profile. */
export function api() {
  if (!client) {
    client = axios.create({ baseURL: buildSettings.API_BASE_URL });
    client.interceptors.request.use(authenticate);
  }
  return client;
}

async function authenticate(request: InternalAxiosRequestConfig) {
  const headers = getDefaultHeaders();
  try {
    if (!identity.currentUser()) {
      throw new AxiosError('No user found', 'api-auth/missing-user', request);
    }
    headers.Authorization = `Bearer ${await identity.idToken()}`;
    // Read after the wait: a request sent during a profile switch belongs to the new profile.
    const profile = storeHolder.getState<{ user: UserState }>()?.user.currentProfile;
    if (profile) headers['x-profile-id'] = profile.uuid;
    if (profile?.language) headers.Lang = profile.language;
  } catch (error) {
    const hasToken = String(Boolean(headers.Authorization));
    captureError(error, 'api', Severity.Error, { tags: { hasToken, code: ErrorCode.G_API_AUTH_FAILED } });
    throw error;
  }
  request.headers.set(headers);
  return request;
}
