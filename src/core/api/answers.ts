import { HttpError, type HttpResponse } from './http';

// A proxy or the sign-in page of a public network answers 200 too: taken for data, it would replace what the
// app holds.

export function recordOf<Body extends object>(response: HttpResponse<Body>): Body {
  const { data } = response;
  return typeof data === 'object' && data !== null && !Array.isArray(data) ? data : refuse(response);
}

export function listOf<Item>(response: HttpResponse<Item[]>): Item[] {
  return Array.isArray(response.data) ? response.data : refuse(response);
}

function refuse(response: HttpResponse): never {
  throw new HttpError('Unexpected answer', response.request, response);
}
