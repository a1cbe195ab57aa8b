import { setTransport } from '../src/core/api/http.ts';
import { type Backend, type BackendOptions, createBackend } from './backend.ts';
import { toResponse } from './response.ts';

let backend: Backend | undefined;
let running = 0;

/** Whether the app still waits for an answer. */
export const isAsked = () => running > 0;

/** As in a browser: whoever no longer waits is told at once. */
function cancellation(signal?: AbortSignal | null) {
  return new Promise<never>((_, reject) => {
    if (signal?.aborted) reject(signal.reason);
    signal?.addEventListener('abort', () => reject(signal.reason));
  });
}

async function exchange(url: string, { method = 'GET', headers, body }: RequestInit) {
  const names = Object.fromEntries(new Headers(headers));
  const answer = await backend?.handle({ method, url, headers: names, body: body?.toString() });
  if (!answer) throw new TypeError('Failed to fetch');
  const { status, headers: received, data } = toResponse(answer);
  const date = new Date(backend?.now() ?? 0).toUTCString();
  return new Response((data as BodyInit) || null, { status, headers: { ...received, date } });
}

/** Gives a test file a backend of its own, which the app's clients ask without HTTP. */
export function connectBackend(options?: BackendOptions) {
  backend = createBackend(options);
  setTransport(async (url, init) => {
    running++;
    try {
      return await Promise.race([cancellation(init.signal), exchange(url, init)]);
    } finally {
      running--;
    }
  });
  return backend;
}
