import isEqual from 'fast-deep-equal';
import type { UnknownAction } from 'redux';
import type { PlaylistItem } from '@/common/playlist';
import { createAction } from '@/core/store/createAction';
import { viewerChanged } from '@/core/user/actions';
import type { UserState } from '@/core/user/records';
import type { AssetPlayback } from '@/player/sources/records';

/** A title as televisions know it: it goes there with each request and comes back in their queue. */
export interface ChromecastItem {
  assetId: string;
  /** The content's `sourceUuid`. */
  contentId: string;
  assetPlayback: AssetPlayback;
  /** The stretch of the stream in which it begins. */
  initialPlaylist?: PlaylistItem;
}

export interface CastingState {
  /** A television is connected, or about to be. */
  isCasting: boolean;
  /** What it plays, as far as this device has to do with it. */
  chromecastItem?: ChromecastItem;
  /** Who began it, by `selectWhoWatches`; nobody here when it came from another device. */
  startedBy?: string;
  /** An AirPlay route of the phone is active. */
  airplayConnected: boolean;
}

interface WithCasting {
  casting: CastingState;
}

export const setIsCasting = createAction<boolean>('SET_IS_CASTING');
export const setChromecastItem = createAction(
  'SET_CHROMECAST_ITEM',
  (payload: ChromecastItem, startedBy?: string) => ({ payload, startedBy }),
);
export const resetChromecastItem = createAction('RESET_CHROMECAST_ITEM');
export const setAirplayConnected = createAction<boolean>('SET_AIRPLAY_CONNECTED');

const initialState: CastingState = { isCasting: false, airplayConnected: false };

export function castingReducer(state = initialState, action: UnknownAction): CastingState {
  if (setChromecastItem.match(action)) {
    const { assetId, contentId, assetPlayback, initialPlaylist } = action.payload;
    const item = { assetId, contentId, assetPlayback, initialPlaylist };
    const { chromecastItem: held } = state;
    return { ...state, chromecastItem: isEqual(held, item) ? held : item, startedBy: action.startedBy };
  }
  const hasLeft = viewerChanged.match(action) && action.payload === 'account';
  if (resetChromecastItem.match(action) || hasLeft) {
    return { ...state, chromecastItem: undefined, startedBy: undefined };
  }
  if (setIsCasting.match(action)) return { ...state, isCasting: action.payload };
  if (setAirplayConnected.match(action)) return { ...state, airplayConnected: action.payload };
  return state;
}

export const selectIsCasting = ({ casting }: WithCasting) => casting.isCasting;
export const selectChromecastItem = ({ casting }: WithCasting) => casting.chromecastItem;
export const selectStartedBy = ({ casting }: WithCasting) => casting.startedBy;
export const selectAirplayConnected = ({ casting }: WithCasting) => casting.airplayConnected;

/** In whose name progress would be saved now. */
export const selectWhoWatches = ({ user }: { user: UserState }) =>
  `${user.firebaseUser?.uid}/${user.currentProfile?.uuid}`;
