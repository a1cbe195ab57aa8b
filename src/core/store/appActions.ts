/*
 * Defines the actions for state that belongs to no single feature, together with the shape of that
 * state. appReducer matches on these creators and takes its payload types from them.
 */
import { createAction } from '@/core/store/createAction';
import type { RequestAction } from './asyncAction';

export interface AppFilters {
  sortField?: string;
  sortOrder?: string;
  audios?: string[];
  subtitles?: string[];
  moods?: string[];
  genres?: string[];
}

export interface AppDataState {
  /**
   * Holds at most one entry for each pair of action and id.
   */
  requestActions: RequestAction[];
  filters?: AppFilters;
  appDynamicLinkUrl?: string;
  toast?: string;
}

export const setAppFilters = createAction<AppFilters>('SET_APP_FILTERS');
export const resetAppFilters = createAction('RESET_APP_FILTERS');
export const requestAction = createAction<RequestAction>('REQUEST_ACTION');
/**
 * Clears the entries of a request type whatever their id.
 */
export const resetRequestActionsByType = createAction<string>('RESET_REQUEST_ACTION_BY_TYPE');
/**
 * Without an id, only the entry that has none goes.
 */
export const removeRequestAction = createAction<{ type: string; id?: string }>('REMOVE_REQUEST_ACTION');
export const setAppDynamicLinkUrl = createAction<string>('SET_APP_DYNAMIC_LINK_URL');
export const resetAppDynamicLinkUrl = createAction('RESET_APP_DYNAMIC_LINK_URL');
export const setAppToast = createAction<string>('SET_APP_TOAST');
