import type { UnknownAction } from 'redux';
import { createAction } from '@/core/store/createAction';

export interface CastingState {
  /** An AirPlay route of the phone is active. */
  airplayConnected: boolean;
}

export const setAirplayConnected = createAction<boolean>('SET_AIRPLAY_CONNECTED');

const initialState: CastingState = { airplayConnected: false };

export function castingReducer(state = initialState, action: UnknownAction): CastingState {
  if (setAirplayConnected.match(action)) return { ...state, airplayConnected: action.payload };
  return state;
}

export const selectAirplayConnected = ({ casting }: { casting: CastingState }) => casting.airplayConnected;
