import type { IncomingMessage, ServerResponse } from 'node:http';
import { text } from 'node:stream/consumers';
import type { Backend } from '../backend.ts';
import { toResponse } from '../response.ts';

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
  const answer = await backend.handle({
    method: request.method ?? 'GET',
    url,
    headers,
    body: await text(request),
  });
  if (!answer) return request.socket.destroy();
  const { status, headers: sent, data } = toResponse(answer);
  return response.writeHead(status, sent).end(data);
}
