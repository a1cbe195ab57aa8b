import type { UnknownAction } from 'redux';
import { resetAssets } from '@/catalogue/assets/actions';
import { fetchCollection, resetCollections } from '@/catalogue/collections/actions';
import { resetContinueWatching } from '@/catalogue/continueWatching/actions';
import { resetPages } from '@/catalogue/pages/actions';
import { resetThumbRating } from '@/catalogue/ratings/actions';
import { resetWatchlist } from '@/catalogue/watchlist/actions';
import { setRegistrationStatus } from '@/core/registration/actions';
import { resetGenres, resetMoods, resetRequestActionsByType } from '@/core/store/appActions';
import { clearUserData, setUserCountryCode } from '@/core/user/actions';
import { resetDownloadState } from '@/downloads/downloadReducer';

/** Empties what depends on the account's plan; a page's rows too say what may be watched. */
export const planResets = (): UnknownAction[] => [
  resetAssets(),
  resetPages(),
  resetContinueWatching(),
  resetThumbRating(),
  resetGenres(),
  resetMoods(),
  resetDownloadState(),
];

/** Forgets an account: nothing of it may be shown to whoever comes next. */
export const accountResets = (): UnknownAction[] => [
  clearUserData(),
  ...planResets(),
  setRegistrationStatus(undefined),
  setUserCountryCode(undefined),
  resetCollections(),
  resetRequestActionsByType(fetchCollection.request.type),
  resetWatchlist(),
];
