/*
 * Turns failures of the browser's engine, of a plain media element and of the start into one error
 * record whose text fields are all filled. describeError finds a name and a text, on which both
 * toVideoError and reportRecoveredError build. reportRecoveredError returns nothing and just tells
 * the listeners, while toStartError tells them and returns a record as well.
 */
import { os } from '@/platform/os';
import type { Engine } from './engine';
import { emitPlayerError } from './playerErrors';
import { QUALITY_NOT_SUPPORTED, type VideoErrorData } from './types';

export type EngineError = InstanceType<Engine['util']['Error']>;

/** An address may carry an access token. */
const withoutQuery = (value: unknown): string => String(value).replace(/\?\S*/, '');

/** What the browser itself throws, as over a piece that can't be decrypted, arrives as it is, without data. */
export function describeError(engine: Engine, error: EngineError) {
  const { code, data = [error.message] } = error;
  const name =
    Object.entries(engine.util.Error.Code).find(([, value]) => value === code)?.[0] ??
    `${code || error.name}`;
  // What follows the first two values is the server's answer and its headers.
  const details = data.slice(0, 2).filter((value: unknown) => typeof value !== 'object');
  // With the code's name BAD_HTTP_STATUS and the data 'film.mpd?t=1', 404 and a body, the text is
  // "BAD_HTTP_STATUS film.mpd 404".
  return { name, text: [name, ...details.map(withoutQuery)].join(' ') };
}

export function toVideoError(engine: Engine, error: EngineError): VideoErrorData {
  const { Code } = engine.util.Error;
  // VIDEO_ERROR covers other failures of the media element too, so its first value must say that
  // decoding failed. That value is read after the code has matched, since an error thrown by the
  // browser has no data to index.
  const isQualityRefused =
    error.code === Code.CONTENT_UNSUPPORTED_BY_BROWSER ||
    (error.code === Code.VIDEO_ERROR && error.data[0] === MediaError.MEDIA_ERR_DECODE);
  const { name, text } = describeError(engine, error);
  return {
    error: {
      errorString: isQualityRefused ? QUALITY_NOT_SUPPORTED : text,
      errorException: `${error.code ?? 0} ${name}`,
      code: error.code,
      localizedFailureReason: name,
      localizedDescription: text,
    },
  };
}

/** A plain file is played without the engine. */
export function toFileError(error: MediaError | null): VideoErrorData {
  // Without an error object this counts as aborted, code 1, and the text becomes "Media error 1".
  // An empty message falls back the same way.
  const code = error?.code ?? MediaError.MEDIA_ERR_ABORTED;
  const text = error?.message || `Media error ${code}`;
  return {
    error: {
      errorString: code === MediaError.MEDIA_ERR_DECODE ? QUALITY_NOT_SUPPORTED : text,
      errorException: `${code} ${text}`,
      code,
      localizedFailureReason: text,
      localizedDescription: text,
    },
  };
}

export function reportRecoveredError(engine: Engine, error: EngineError): void {
  const { name, text } = describeError(engine, error);
  const info = { error_string: text };
  // The list or the bare record must match what findErrorText in playbackService.ts reads on the
  // same system, else it finds no text.
  emitPlayerError({
    error: name,
    error_type: 'playback_error',
    tags: { code: error.code, category: error.category },
    static_info: os() === 'ios' ? info : [info],
  });
}

export function toStartError(error: unknown): VideoErrorData {
  const text = error instanceof Error ? error.message : String(error);
  emitPlayerError({ error: text, error_type: 'player_initialization_error', error_place: 'loadEngine' });
  return {
    error: {
      errorString: text,
      errorException: text,
      localizedFailureReason: text,
      localizedDescription: text,
    },
  };
}
