import type { UnknownAction } from 'redux';
import * as effects from 'redux-saga/effects';

// redux-saga's effects lose the type of their result at a plain `yield`; with `yield*` these keep it.

export function* call<Args extends unknown[], Result>(
  run: (...args: Args) => Result,
  ...args: Args
): Generator<effects.CallEffect, effects.SagaReturnType<() => Result>, effects.SagaReturnType<() => Result>> {
  return yield effects.call(run, ...args) as effects.CallEffect;
}

export function* put(action: UnknownAction): Generator<effects.PutEffect, void, void> {
  yield effects.put(action);
}

export function* select<State, Result, Args extends unknown[]>(
  selector: (state: State, ...args: Args) => Result,
  ...args: Args
): Generator<effects.SelectEffect, Result, Result> {
  return yield effects.select(selector, ...args);
}
