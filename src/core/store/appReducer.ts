/*
 * Keeps the status of requests beside the filters, the link and the toast. writeRequest adds or
 * updates entries and keepRequests drops them; both build new arrays, so the former state is never
 * changed in place. An action that matches nothing returns the same state object.
 */
import type { UnknownAction } from 'redux';
import * as actions from './appActions';
import type { RequestAction } from './asyncAction';

const initialState: actions.AppDataState = { requestActions: [] };

export function appReducer(state = initialState, action: UnknownAction): actions.AppDataState {
  if (actions.requestAction.match(action)) {
    return { ...state, requestActions: writeRequest(state.requestActions, action.payload) };
  }
  if (actions.setAppFilters.match(action)) {
    // Filters are merged: `{ genres }` after `{ sortField }` leaves both set, and a key passed as
    // undefined overwrites the old value.
    return { ...state, filters: { ...state.filters, ...action.payload } };
  }
  if (actions.resetAppFilters.match(action)) return { ...state, filters: undefined };
  if (actions.resetRequestActionsByType.match(action)) {
    return keepRequests(state, (entry) => entry.action !== action.payload);
  }
  if (actions.removeRequestAction.match(action)) {
    const { type, id } = action.payload;
    return keepRequests(state, (entry) => entry.action !== type || entry.id !== id);
  }
  if (actions.setAppDynamicLinkUrl.match(action)) return { ...state, appDynamicLinkUrl: action.payload };
  if (actions.resetAppDynamicLinkUrl.match(action)) return { ...state, appDynamicLinkUrl: undefined };
  if (actions.setAppToast.match(action)) return { ...state, toast: action.payload };
  return state;
}

function keepRequests(state: actions.AppDataState, keep: (entry: RequestAction) => boolean) {
  return { ...state, requestActions: state.requestActions.filter(keep) };
}

/** An entry keeps the error of its last rejection until another rejection replaces it. */
function writeRequest(entries: RequestAction[], written: RequestAction): RequestAction[] {
  if (!entries.some((entry) => entry.action === written.action && entry.id === written.id)) {
    return [...entries, written];
  }
  // A write without an id reaches each entry of its action, so entries with ids 1 and 2 change
  // along with the one that has none. If that one doesn't exist yet, it is appended above and the
  // others stay as they are.
  return entries.map((entry) =>
    entry.action === written.action && (!written.id || entry.id === written.id)
      ? { ...entry, status: written.status, error: written.error ?? entry.error }
      : entry,
  );
}
