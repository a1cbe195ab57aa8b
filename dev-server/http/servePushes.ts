import type { ServerResponse } from 'node:http';
import type { Backend } from '../backend.ts';

const HEARTBEAT = 15_000;

/** The messages for one device, as a stream of events for as long as its page listens. */
export function servePushes(response: ServerResponse, { pushes }: Backend, token: string) {
  response.writeHead(200, { 'content-type': 'text/event-stream', 'cache-control': 'no-store' });
  response.write('retry: 1000\n\n');
  const stop = pushes.listen(token, (message) => {
    response.write(`data: ${JSON.stringify(message)}\n\n`);
  });
  const heartbeat = setInterval(() => response.write(':\n\n'), HEARTBEAT);
  response.on('close', () => {
    stop();
    clearInterval(heartbeat);
  });
}
