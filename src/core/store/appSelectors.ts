/*
 * Answers questions about requests and other app state from the store's `app` slice. The request
 * selectors share one filter over the list of status entries, by type and, if given, by id, then
 * reduce the matches to a flag, a status, an id or an error. Nothing is cached: the list is
 * scanned again at each call.
 */
import type { AppDataState } from './appActions';
import { type RequestAction, RequestStatuses } from './asyncAction';

interface WithApp {
  app: AppDataState;
}

export const selectRequestActions = (state: WithApp) => state.app.requestActions;
export const selectFilters = (state: WithApp) => state.app.filters;
export const selectAppDynamicLinkUrl = (state: WithApp) => state.app.appDynamicLinkUrl;
export const selectAppToast = (state: WithApp) => state.app.toast;

/** With an id the one entry, without one all entries of the type. */
export function selectAction(state: WithApp, type: string, id: string): RequestAction | undefined;
export function selectAction(state: WithApp, type: string, id?: undefined): RequestAction[];
export function selectAction(state: WithApp, type: string, id?: string) {
  // An empty id counts as none and gives the list. That list is a new array at each call, so a
  // plain `useSelector` on it sees a change after every action.
  return id ? findEntries(state, type, id)[0] : findEntries(state, type);
}

export const selectIsLoading = hasStatus(RequestStatuses.PENDING);
export const selectIsSuccess = hasStatus(RequestStatuses.RESOLVED);
export const selectIsError = hasStatus(RequestStatuses.REJECTED);

/**
 * Names the first pending entry: with `a` resolved and `b` pending it gives `b`. A pending entry
 * without an id also gives undefined, so undefined does not prove that nothing is loading.
 */
export function selectLoadingDataId(state: WithApp, type: string, id?: string): string | undefined {
  return id ? undefined : findEntries(state, type).find(isPending)?.id;
}

export function selectRequestStatus(state: WithApp, type: string, id?: string): RequestStatuses | undefined {
  return id ? findEntries(state, type, id)[0]?.status : undefined;
}

/** What went wrong, as a text to show: a server's page without its markup, else the error's message. */
export function selectError(state: WithApp, type: string, id?: string): string | undefined {
  const error = lastError(state, type, id);
  // Only the tags go: `<h1>Bad gateway</h1>` becomes `Bad gateway`.
  return typeof error?.data === 'string' ? error.data.replace(/<[^>]*>/g, '') : error?.message;
}

export function selectErrorStatus(state: WithApp, type: string, id?: string): number | undefined {
  return lastError(state, type, id)?.status;
}

/**
 * Without an id this is the error of whichever entry of the type stands first in the list. The
 * cast checks nothing, hence the test of `data` in `selectError`.
 */
function lastError(state: WithApp, type: string, id?: string) {
  return findEntries(state, type, id)[0]?.error as
    | { data?: unknown; message?: string; status?: number }
    | undefined;
}

function hasStatus(status: RequestStatuses) {
  // One matching entry is enough, so without an id a type can be loading and successful at once;
  // with no entry the answer is false.
  return (state: WithApp, type: string, id?: string) =>
    findEntries(state, type, id).some((entry) => entry.status === status);
}

function isPending(entry: RequestAction) {
  return entry.status === RequestStatuses.PENDING;
}

function findEntries(state: WithApp, type: string, id?: string) {
  return state.app.requestActions.filter((entry) => entry.action === type && (!id || entry.id === id));
}
