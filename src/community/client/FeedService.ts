import { createPatience } from '@/common/createPatience';
import { wait } from '@/common/wait';
import { recordOf } from '@/core/api/answers';
import { HttpClient, HttpError, type RequestOptions } from '@/core/api/http';
import { buildSettings } from '@/platform/buildSettings';
import { type CXFeedFailure, type CXFeedResponse, isNameMissing } from './CXFeedResponse';
import { requestBodyGenerator, responseBodyParser } from './modelConverter';
import type { InitiateUserRequest } from './requests';
import type { SignIn } from './served';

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

interface AnswerOptions {
  isSignIn?: boolean;
  /** What the answer can't do without. */
  brings?: string;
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
/** Seconds: after that the viewer hears of it, and can try again. */
const PATIENCE = 25;
const TOO_MANY = 429;
/** Of a token; anything else says nothing about it. */
const REFUSALS = [400, 401, 403];
const WORTH_REPEATING = [408, TOO_MANY, 500, 502, 503, 504];

const never = () => new Promise<never>(() => {});
const statusOf = (error: unknown) => (error instanceof HttpError ? error.response?.status : undefined);

function isWorthRepeating(error: unknown, { path, once }: Call) {
  // Tokens that couldn't be renewed fail the call too, and have had their repeats.
  if (!(error instanceof HttpError) || error.request.url !== path) return false;
  const status = statusOf(error);
  return once ? status === TOO_MANY : status === undefined || WORTH_REPEATING.includes(status);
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
  async ask<Payload>(
    call: Call,
    log: string,
    { isSignIn, brings }: AnswerOptions = {},
  ): Promise<CXFeedResponse<Payload>> {
    try {
      const { data = {} } = await this.send<{ data?: object }>(isSignIn ? this.open : this.http, {
        ...call,
        headers: { 'x-sdk-source': 'feed', ...call.headers },
      });
      if (brings && !(brings in data)) throw new Error(`The answer lacks its ${brings}`);
      return this.options.signal?.aborted ? never() : { success: true, data: data as Payload };
    } catch (error) {
      if (this.options.signal?.aborted) return never();
      const failure = toFailure(error);
      // To be new is no failure.
      if (!isSignIn || !isNameMissing(failure)) {
        console.warn(log, failure.errorMessage, failure.status ?? '');
      }
      return failure;
    }
  }

  /** Signs the member in anew. An unknown one needs a name: without one the status is 400. */
  async initiate(request: InitiateUserRequest) {
    const call = {
      method: 'POST',
      path: '/sdk/initiate',
      headers: { 'x-api-key': request.apikey ?? '' },
      data: requestBodyGenerator({ isGuest: false, ...request }),
    };
    const response = await this.ask<SignIn>(call, 'Error while initiating the user:', { isSignIn: true });
    if (response.success) this.tokens = response.data;
    return response;
  }

  private async send<Body>(http: HttpClient, call: Call): Promise<Body> {
    const { method = 'GET', path, headers, once, ...options } = call;
    const { signal } = this.options;
    const patience = createPatience(PATIENCE);
    try {
      for (let repeats = 0; ; repeats++) {
        try {
          const answer = await http.request<object>(method, path, {
            ...options,
            headers: { ...codes, ...headers },
            signal,
            // Even a toggle has a time limit: the feed looks up afterwards whether it has arrived.
            isRepeatable: true,
          });
          return recordOf({ ...answer, data: responseBodyParser(answer.data) as Body & object });
        } catch (error) {
          const isLast = repeats === REPEATS || patience.signal.aborted;
          if (isLast || !isWorthRepeating(error, call)) throw error;
          await wait(1000 * 2 ** repeats);
        }
      }
    } finally {
      patience.end();
    }
  }

  private async renew() {
    const headers = this.authorization(this.tokens.refreshToken);
    let renewed: Partial<Tokens> = {};
    try {
      const call = { method: 'POST', path: '/user/refresh', data: {}, headers };
      const { data, ...body } = await this.send<Partial<Tokens> & { data?: Partial<Tokens> }>(
        this.open,
        call,
      );
      // The pair can also come without the envelope.
      renewed = { ...body, ...data };
    } catch (error) {
      if (!REFUSALS.includes(statusOf(error) ?? 0)) throw error;
    }
    const { accessToken, refreshToken = '' } = renewed;
    if (!accessToken) return (await this.options.onRefused?.()) ?? false;
    this.tokens = { accessToken, refreshToken };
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
