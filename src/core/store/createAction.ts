/*
 * Builds action creators that carry their own type, so that a reducer or saga can use one value
 * both to make an action and to recognise it.
 */
import type { UnknownAction } from 'redux';

export interface PayloadAction<Payload> extends UnknownAction {
  payload: Payload;
}

/**
 * Lets `create()` be called bare when the payload may be undefined, as with `void`; a `string`
 * payload stays required.
 */
type Optional<Payload> = undefined extends Payload ? [payload?: Payload] : [payload: Payload];

/** Makes actions of one type and recognises them. */
type ActionCreator<Args extends unknown[], Action> = ((...args: Args) => Action) & {
  type: string;
  match(action: UnknownAction): action is Action & UnknownAction;
};

export function createAction<Payload = void>(
  type: string,
): ActionCreator<Optional<Payload>, PayloadAction<Payload>>;
export function createAction<Args extends unknown[], Content extends { payload: unknown }>(
  type: string,
  prepare: (...args: Args) => Content,
): ActionCreator<Args, Content & UnknownAction>;
export function createAction(
  type: string,
  prepare: (...args: never[]) => object = (payload?: unknown) => ({ payload }),
) {
  // The prepared content is spread last, so a `type` in it would replace the creator's own.
  const create = (...args: never[]) => ({ type, ...prepare(...args) });
  // Compares the type text alone; the payload's shape is not checked.
  return Object.assign(create, { type, match: (action: UnknownAction) => action.type === type });
}
