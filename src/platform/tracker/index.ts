/*
 * Loads the tracking library with the first event, not at import.
 */
import { createTracker } from './createTracker';

export const tracker = createTracker(() => import('@snowplow/react-native-tracker'));
