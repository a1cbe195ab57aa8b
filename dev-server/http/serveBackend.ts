import type { IncomingMessage, ServerResponse } from 'node:http';
import type { Backend } from '../backend.ts';
import { refuse } from '../refuse.ts';
import { toResponse } from '../response.ts';
import { readUpTo } from './readUpTo.ts';

/** Enough for the longest film that a member may post. */
const LARGEST_BODY = 110 * 1000 * 1000;

/** One call over HTTP: an answer that isn't to come breaks the connection. */
export async function serveBackend(
  request: IncomingMessage,
  response: ServerResponse,
  backend: Backend,
  url: string,
) {
  const headers = Object.fromEntries(
    Object.entries(request.headers).map(([name, value]) => [name, value?.toString()]),
  );
  const body = await readUpTo(request, LARGEST_BODY);
  const answer = body
    ? await backend.handle({ method: request.method ?? 'GET', url, headers, body })
    : refuse(413, 'body_too_large');
  if (!answer) return request.socket.destroy();
  const { status, headers: sent, data } = toResponse(answer);
  const length = { 'content-length': Buffer.byteLength(data ?? '') };
  return response.writeHead(status, { ...sent, ...(status !== 204 && length) }).end(data);
}
