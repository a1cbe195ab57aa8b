/*
 * In the browser both states stay false and the picker does nothing.
 */
import { createObservable } from '@/common/observed';
import type { Airplay } from './types';

export * from './types';

const never = createObservable(false);

export const airplay: Airplay = { isAvailable: never, isConnected: never, showRoutePicker: () => {} };
