import { AxiosError, type AxiosResponse } from 'axios';

// A proxy or the sign-in page of a public network answers 200 too: taken for data, it would replace what the
// app holds.

export function recordOf<Body extends object>(response: AxiosResponse<Body>): Body {
  const { data } = response;
  return typeof data === 'object' && data !== null && !Array.isArray(data) ? data : refuse(response);
}

export function listOf<Item>(response: AxiosResponse<Item[]>): Item[] {
  return Array.isArray(response.data) ? response.data : refuse(response);
}

function refuse(response: AxiosResponse): never {
  const { config, request } = response;
  throw new AxiosError('Unexpected answer', AxiosError.ERR_BAD_RESPONSE, config, request, response);
}
