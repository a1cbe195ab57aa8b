import { createPatience } from '@/common/createPatience';

export interface RequestOptions {
  /** A parameter without a value isn't sent. */
  params?: Record<string, string | number | boolean | null | undefined>;
  headers?: Record<string, string>;
  /** A form (`URLSearchParams`) is sent as one, anything else as JSON. */
  data?: unknown;
  signal?: AbortSignal;
  /** Doing it twice does no harm: without an answer it fails after a while, as reads do. */
  isRepeatable?: boolean;
  /** Sent to its end even if the page is closed meanwhile; up to 64 kB. */
  keepalive?: boolean;
}

export interface HttpRequest {
  method: string;
  /** As the caller gave it: without the base address and the parameters. */
  url: string;
}

// biome-ignore lint/suspicious/noExplicitAny: what an endpoint answers is declared where it is asked.
type AnyBody = any;

export interface HttpResponse<Body = AnyBody> {
  status: number;
  statusText: string;
  /** Names in lower case. */
  headers: Record<string, string>;
  data: Body;
  request: HttpRequest;
}

/** A request that got no answer, or one outside 200 to 299. */
export class HttpError extends Error {
  override name = 'HttpError';

  constructor(
    message: string,
    readonly request: HttpRequest,
    readonly response?: HttpResponse,
    readonly code?: string,
  ) {
    super(message);
  }
}

export class CancelledError extends Error {
  override name = 'CancelledError';
}

interface ClientOptions {
  baseUrl?: string;
  /** Asked before each request, with what the caller gives, and waited for; they replace the caller's. */
  getHeaders?(request: HttpRequest, given: Headers): Record<string, string> | Promise<Record<string, string>>;
  /**
   * Called when a request was refused for its token, once for all that were refused together. With true they are
   * repeated, once each and with new headers.
   */
  renewAccess?(request: HttpRequest): Promise<boolean>;
}

const UNAUTHORIZED = 401;
const FORM = 'application/x-www-form-urlencoded';
/** Seconds. Other writes have no limit: they may have been done by the time they ran out of it. */
const ANSWER_LIMIT = 30;

type Fetch = (url: string, init: RequestInit) => Promise<Response>;

let transport: Fetch = (url, init) => fetch(url, init);

/** For tests, which answer without a network. */
export function setTransport(replacement: Fetch) {
  transport = replacement;
}

export class HttpClient {
  /** Learns of each request that was sent and failed, before its caller does. */
  onFailure?: (error: unknown) => void;

  private renewals = 0;
  private renewal?: Promise<boolean>;

  constructor(private readonly options: ClientOptions = {}) {}

  get<Body = AnyBody>(url: string, options?: RequestOptions) {
    return this.request<Body>('GET', url, options);
  }
  post<Body = AnyBody>(url: string, data?: unknown, options?: RequestOptions) {
    return this.request<Body>('POST', url, { ...options, data });
  }
  put<Body = AnyBody>(url: string, data?: unknown, options?: RequestOptions) {
    return this.request<Body>('PUT', url, { ...options, data });
  }
  patch<Body = AnyBody>(url: string, data?: unknown, options?: RequestOptions) {
    return this.request<Body>('PATCH', url, { ...options, data });
  }
  delete<Body = AnyBody>(url: string, options?: RequestOptions) {
    return this.request<Body>('DELETE', url, options);
  }

  async request<Body>(method: string, url: string, options: RequestOptions = {}) {
    const request = { method, url };
    const { renewals } = this;
    try {
      return await this.send<Body>(request, options);
    } catch (error) {
      const isRefused = error instanceof HttpError && error.response?.status === UNAUTHORIZED;
      if (isRefused && (await this.renewAccessSince(renewals, request))) {
        return await this.send<Body>(request, options);
      }
      throw error;
    }
  }

  /** Whether access was renewed after the given number of renewals, if need be now. */
  private async renewAccessSince(renewals: number, request: HttpRequest) {
    const { renewAccess } = this.options;
    if (!renewAccess || this.renewals !== renewals) return this.renewals !== renewals;
    this.renewal ??= renewAccess(request).finally(() => {
      this.renewal = undefined;
    });
    const isRenewed = await this.renewal;
    if (isRenewed && this.renewals === renewals) this.renewals += 1;
    return isRenewed;
  }

  private async send<Body>(request: HttpRequest, options: RequestOptions) {
    const { baseUrl = '', getHeaders } = this.options;
    const headers = new Headers(options.headers);
    const own = (await getHeaders?.(request, headers)) ?? {};
    for (const [name, value] of Object.entries(own)) headers.set(name, value);
    // The wait for the headers may have outlived the wish.
    if (options.signal?.aborted) throw new CancelledError();
    try {
      return await exchange<Body>(request, baseUrl + request.url + toQuery(options.params), headers, options);
    } catch (error) {
      if (options.signal?.aborted) throw new CancelledError();
      this.onFailure?.(error);
      throw error;
    }
  }
}

async function exchange<Body>(
  request: HttpRequest,
  address: string,
  headers: Headers,
  { data, signal, isRepeatable = request.method === 'GET', keepalive }: RequestOptions,
): Promise<HttpResponse<Body>> {
  const isForm = data instanceof URLSearchParams;
  if (data !== undefined) headers.set('Content-Type', isForm ? FORM : 'application/json');
  const body = data === undefined || isForm ? data?.toString() : JSON.stringify(data);
  const { method } = request;
  const running = new AbortController();
  const stop = () => running.abort();
  signal?.addEventListener('abort', stop);
  const patience = isRepeatable ? createPatience(ANSWER_LIMIT) : undefined;
  patience?.signal.addEventListener('abort', stop);
  let answer: Response;
  let text: string;
  let content: unknown;
  try {
    answer = await transport(address, { method, headers, body, signal: running.signal, keepalive });
    text = await answer.text();
    content = parse(text);
    // Android hands on what has arrived of an answer that was stopped or broke off, as if it were whole.
    const isBroken = answer.ok && content === text && /^\s*[[{]/.test(text);
    if (running.signal.aborted || isBroken) throw new Error('The answer broke off');
  } catch {
    throw new HttpError('Network Error', request);
  } finally {
    patience?.end();
    signal?.removeEventListener('abort', stop);
  }
  const { status, statusText } = answer;
  const received: Record<string, string> = {};
  answer.headers.forEach((value, name) => {
    received[name] = value;
  });
  const response = { status, statusText, headers: received, data: content as Body, request };
  if (status < 200 || status >= 300) {
    throw new HttpError(`Request failed with status code ${status}`, request, response);
  }
  // The sign-in page of a public network answers everything with 200: nothing that was sent has arrived.
  if (/^\s*<(!doctype|html)/i.test(text)) throw new HttpError('Unexpected answer', request, response);
  return response;
}

/** Some answers are plain texts, whatever their type says. */
function parse(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}

function toQuery(params: RequestOptions['params'] = {}) {
  const pairs = Object.entries(params).flatMap(([name, value]) =>
    value === undefined || value === null ? [] : `${name}=${encodeURIComponent(value)}`,
  );
  return pairs.length > 0 ? `?${pairs.join('&')}` : '';
}
