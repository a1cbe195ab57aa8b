import axios, { AxiosError, type AxiosResponse, CanceledError, type InternalAxiosRequestConfig } from 'axios';
import { type Backend, type BackendOptions, createBackend } from './backend.ts';
import { toResponse } from './response.ts';

let backend: Backend | undefined;

/** Rejects when the caller no longer waits, whichever of the two ways it uses to say so. */
function cancellation({ signal, cancelToken }: InternalAxiosRequestConfig) {
  return new Promise<never>((_, reject) => {
    const cancel = () => reject(new CanceledError());
    if (signal?.aborted) cancel();
    signal?.addEventListener?.('abort', cancel);
    cancelToken?.promise.then(reject);
  });
}

async function exchange(config: InternalAxiosRequestConfig): Promise<AxiosResponse> {
  const headers = Object.fromEntries(
    Object.entries(config.headers.toJSON()).map(([name, value]) => [name.toLowerCase(), value?.toString()]),
  );
  const answer = await backend?.handle({
    method: (config.method ?? 'get').toUpperCase(),
    url: axios.getUri(config),
    headers,
    body: config.data,
  });
  if (!answer) throw new AxiosError('Network Error', AxiosError.ERR_NETWORK, config);

  const { status, headers: received, data = '' } = toResponse(answer);
  const response = { data, status, statusText: '', headers: received, config, request: {} };
  if (!config.validateStatus || config.validateStatus(status)) return response;
  const code = status < 500 ? AxiosError.ERR_BAD_REQUEST : AxiosError.ERR_BAD_RESPONSE;
  throw new AxiosError(`Request failed with status code ${status}`, code, config, response.request, response);
}

/**
 * Gives a test file a backend of its own, which every axios client asks without HTTP. To be called before the first
 * request: clients keep the adapter that they were made with.
 */
export function connectBackend(options?: BackendOptions) {
  backend = createBackend(options);
  axios.defaults.adapter = (config) => Promise.race([cancellation(config), exchange(config)]);
  return backend;
}
