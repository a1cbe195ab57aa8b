import { wait } from '@/common/wait';
import { recordOf } from '@/core/api/answers';
import { HttpClient, HttpError, type RequestOptions } from '@/core/api/http';
import { buildSettings } from '@/platform/buildSettings';
import type { CXFeedFailure, CXFeedResponse } from './CXFeedResponse';
import { responseBodyParser } from './modelConverter';

export interface Tokens {
  accessToken: string;
  refreshToken: string;
}

interface Call extends Pick<RequestOptions, 'params' | 'headers' | 'data'> {
  method?: string;
  path: string;
  /** Sent again only when it was certainly not carried out. */
  once?: boolean;
}

interface Options {
  /** Once it is aborted, whatever is under way ends in silence. */
  signal?: AbortSignal;
  onRenewed?(tokens: Tokens): void;
  /** The service doesn't renew these tokens any more. Gives whether there are others now. */
  onRefused?(): Promise<boolean>;
}

const codes = { 'x-version-code': '29', 'x-platform-code': 'rn' };
const REPEATS = 3;
const TOO_MANY = 429;
/** Of a token; anything else says nothing about it. */
const REFUSALS = [400, 401, 403];
const WORTH_REPEATING = [408, TOO_MANY, 500, 502, 503, 504];

const never = () => new Promise<never>(() => {});
const statusOf = (error: unknown) => (error instanceof HttpError ? error.response?.status : undefined);

function isWorthRepeating(error: unknown, once = false) {
  const status = statusOf(error);
  if (once) return status === TOO_MANY;
  return error instanceof HttpError && (status === undefined || WORTH_REPEATING.includes(status));
}

/** The community's service, as one member reaches it. */
export class FeedService {
  tokens: Tokens = { accessToken: '', refreshToken: '' };

  private readonly open = new HttpClient({ baseUrl: buildSettings.CORVEX_URL });
  private readonly http = new HttpClient({
    baseUrl: buildSettings.CORVEX_URL,
    getHeaders: () => this.authorization(this.tokens.accessToken),
    renewAccess: () => this.renew(),
  });

  constructor(private readonly options: Options = {}) {}

  /** Never rejects. The log holds no more than the text, since errors carry tokens and keys. */
  async ask<Payload>(call: Call, log: string, { isSignIn = false } = {}): Promise<CXFeedResponse<Payload>> {
    try {
      const data = await this.send<Payload>(isSignIn ? this.open : this.http, {
        ...call,
        headers: { 'x-sdk-source': 'feed', ...call.headers },
      });
      return this.options.signal?.aborted ? never() : { success: true, data };
    } catch (error) {
      if (this.options.signal?.aborted) return never();
      const failure = toFailure(error);
      console.warn(log, failure.errorMessage, failure.status ?? '');
      return failure;
    }
  }

  private async send<Payload>(
    http: HttpClient,
    { method = 'GET', path, headers, once, ...options }: Call,
  ): Promise<Payload> {
    const { signal } = this.options;
    for (let repeats = 0; ; repeats++) {
      try {
        const answer = await http.request<{ data?: unknown }>(method, path, {
          ...options,
          headers: { ...codes, ...headers },
          signal,
        });
        return responseBodyParser(recordOf(answer).data ?? {}) as Payload;
      } catch (error) {
        if (repeats === REPEATS || !isWorthRepeating(error, once)) throw error;
        await wait(1000 * 2 ** repeats);
      }
    }
  }

  private async renew() {
    const headers = this.authorization(this.tokens.refreshToken);
    try {
      this.tokens = await this.send<Tokens>(this.open, {
        method: 'POST',
        path: '/user/refresh',
        data: {},
        headers,
      });
    } catch (error) {
      if (!REFUSALS.includes(statusOf(error) ?? 0)) throw error;
      return (await this.options.onRefused?.()) ?? false;
    }
    this.options.onRenewed?.(this.tokens);
    return true;
  }

  private authorization(token: string): Record<string, string> {
    return token ? { Authorization: `Bearer ${token}` } : {};
  }
}

function toFailure(error: unknown): CXFeedFailure {
  const { message } = error as Error;
  const answer = error instanceof HttpError ? error.response?.data : undefined;
  return {
    success: false,
    data: null,
    errorMessage: answer?.error_message ?? message,
    status: statusOf(error),
  };
}
