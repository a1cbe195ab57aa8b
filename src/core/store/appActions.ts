import { createAction } from '@reduxjs/toolkit';
import { createAsyncAction, type RequestAction } from './asyncAction';

export interface AppFilters {
  sortField?: string;
  sortOrder?: string;
  audios?: string[];
  subtitles?: string[];
  moods?: string[];
  genres?: string[];
}

export interface AppDataState {
  requestActions: RequestAction[];
  genres?: string[];
  moods?: string[];
  filters?: AppFilters;
  shouldResetAssets?: boolean;
  appDynamicLinkUrl?: string;
  toast?: string;
}

export const updateAppData = createAction<Partial<AppDataState>>('UPDATE_APP_DATA');
export const setAppGenres = createAction<string[]>('SET_APP_GENRES');
export const setAppFilters = createAction<AppFilters>('SET_APP_FILTERS');
export const resetAppFilters = createAction('RESET_APP_FILTERS');
export const putToContinueWatching = createAction<unknown>('PUT_TO_CONTINUE_WATCHING');
export const setShouldResetAssets = createAction<boolean>('SET_SHOULD_RESET_ASSETS');
export const requestAction = createAction<RequestAction>('REQUEST_ACTION');
export const fetchMoods = createAsyncAction<void, string[]>('FETCH_MOODS');
export const fetchGenres = createAsyncAction<void, string[]>('FETCH_GENRES');
export const resetMoods = createAction('RESET_MOODS');
export const resetGenres = createAction('RESET_GENRES');
export const resetRequestActionsByType = createAction<string>('RESET_REQUEST_ACTION_BY_TYPE');
export const removeRequestAction = createAction<{ type: string; id?: string }>('REMOVE_REQUEST_ACTION');
export const setAppDynamicLinkUrl = createAction<string>('SET_APP_DYNAMIC_LINK_URL');
export const resetAppDynamicLinkUrl = createAction('RESET_APP_DYNAMIC_LINK_URL');
export const setAppToast = createAction<string>('SET_APP_TOAST');
