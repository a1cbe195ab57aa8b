import type { Task } from 'redux-saga';
import * as effects from 'redux-saga/effects';
import { captureError, Severity } from '@/core/errors/captureError';
import type { PayloadAction } from '@/core/store/createAction';
import { selectAccount, selectViewer } from '@/core/user/viewer';
import { removeRequestAction, requestAction } from './appActions';
import { RequestStatuses } from './asyncAction';
import { put, select } from './effects';

type Key<Payload> = (payload: Payload) => string | undefined;

/** What becomes of a request that arrives while others of its type are running. */
interface Take<Payload> {
  mode: 'every' | 'latest' | 'leading' | 'newest' | 'in order';
  /** Only requests with the same key concern each other. */
  key?: Key<Payload>;
  /** In order: after how many milliseconds a run is given up for the next one. */
  patience?: number;
}

/** All run side by side. */
export const every: Take<unknown> = { mode: 'every' };
/** The new request replaces the running one. */
export const latest: Take<unknown> = { mode: 'latest' };
export const latestPer = <Payload>(key: Key<Payload>): Take<Payload> => ({ mode: 'latest', key });
/** The new request is dropped. */
export const leading: Take<unknown> = { mode: 'leading' };
export const leadingPer = <Payload>(key: Key<Payload>): Take<Payload> => ({ mode: 'leading', key });
/** A repeat of the running request is dropped; any other request replaces it, whatever its key. */
export const newest = <Payload>(key: Key<Payload>): Take<Payload> => ({ mode: 'newest', key });
/** The new request waits for the one before. */
export const inOrder = <Payload>(key: Key<Payload>, patience: number): Take<Payload> => ({
  mode: 'in order',
  key,
  patience,
});

export interface Report {
  source: string;
  severity?: Severity;
  tags?: Record<string, string>;
  extra?: Record<string, unknown>;
}

interface RequestOptions<Action extends PayloadAction<unknown>, State> {
  /** A request that it refuses is dropped without a trace. */
  accepts?: (payload: Action['payload'], state: State) => boolean;
  take: Take<Action['payload']>;
  /** What the status entry is about; a request without an id shares the entry of its type. */
  id?: string | ((payload: Action['payload']) => string | undefined);
  report: string | ((payload: Action['payload']) => Report);
  /** Whose answer it is: once that viewer has gone, the rest of the run is dropped. */
  viewer?: 'profile' | 'account' | 'anybody';
  /** What the status entry keeps and the report carries of a failure; the error itself when absent. */
  failure?: (error: unknown) => unknown;
  run: (payload: Action['payload'], action: Action) => Generator;
}

interface Run {
  key: string;
  task: Task;
  /** In order: settled once the next run may start. */
  over?: Promise<void>;
}

type RequestCreator<Action> = { type: string } & ((...args: never[]) => Action);

const viewers = { profile: selectViewer, account: selectAccount, anybody: () => '' };

/**
 * Serves the requests of one type for as long as the app runs. Screens learn of a request from its status
 * entry: pending, then resolved or rejected; a run that was replaced or dropped leaves no entry behind.
 * Another saga can wait for a request with `watcher.serve(action)`, which never fails it.
 */
export function watch<Action extends PayloadAction<unknown>, State = unknown>(
  { request }: { request: RequestCreator<Action> },
  options: RequestOptions<Action, State>,
) {
  const { type } = request;
  const { mode, key: keyOf, patience = 0 } = options.take;
  const selectWhose = viewers[options.viewer ?? 'profile'];

  function* serve(action: Action): Generator {
    const { payload } = action;
    const id = typeof options.id === 'function' ? options.id(payload) : options.id;
    let ended = false;
    try {
      yield* put(requestAction({ action: type, id, status: RequestStatuses.PENDING }));
      const { done } = (yield effects.race({
        done: effects.call(completes, options.run, payload, action),
        gone: effects.call(untilViewerLeaves, selectWhose),
      })) as { done?: true };
      if (!done) return;
      ended = true;
      yield* put(requestAction({ action: type, id, status: RequestStatuses.RESOLVED }));
    } catch (caught) {
      ended = true;
      const error = options.failure?.(caught) ?? caught;
      yield* put(requestAction({ action: type, id, status: RequestStatuses.REJECTED, error }));
      const report =
        typeof options.report === 'string' ? { source: options.report } : options.report(payload);
      const { source, severity = Severity.Error, ...details } = report;
      captureError(error, source, severity, details);
    } finally {
      if (!ended) yield* put(removeRequestAction({ type, id }));
    }
  }

  /** Waits for the run before, but not for ever: one that has had its time is given up. */
  function* serveInTurn(before: Run | undefined, release: () => void, action: Action) {
    const whose = yield* select(selectWhose);
    yield before?.over;
    if (before) yield effects.cancel(before.task);
    const timer = setTimeout(release, patience);
    try {
      if ((yield* select(selectWhose)) === whose) yield* serve(action);
    } finally {
      clearTimeout(timer);
      release();
    }
  }

  function* watcher(): Generator {
    const running = new Map<string, Run>();
    while (true) {
      const action = (yield effects.take(type)) as Action;
      const state = (yield effects.select()) as State;
      if (options.accepts && !options.accepts(action.payload, state)) continue;
      if (mode === 'every') {
        yield effects.fork(serve, action);
        continue;
      }
      for (const [slot, { task }] of running) if (!task.isRunning()) running.delete(slot);

      const key = keyOf?.(action.payload) ?? '';
      const slot = mode === 'newest' ? '' : key;
      const before = running.get(slot);
      if (mode === 'in order') {
        let release = () => {};
        const over = new Promise<void>((resolve) => {
          release = resolve;
        });
        const task = (yield effects.fork(serveInTurn, before, release, action)) as Task;
        running.set(slot, { key, task, over });
        continue;
      }
      if (before && (mode === 'leading' || (mode === 'newest' && before.key === key))) continue;
      if (before) yield effects.cancel(before.task);
      running.set(slot, { key, task: (yield effects.fork(serve, action)) as Task });
    }
  }

  return Object.assign(watcher, { serve });
}

function* completes(run: (payload: never, action: never) => Generator, payload: unknown, action: unknown) {
  yield* run(payload as never, action as never);
  return true;
}

function* untilViewerLeaves(selectWhose: (state: Parameters<typeof selectViewer>[0]) => string) {
  const started = yield* select(selectWhose);
  do yield effects.take('*');
  while ((yield* select(selectWhose)) === started);
}
