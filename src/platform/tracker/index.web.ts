/*
 * Holds the library's download back until afterFirstPage resolves; events sent earlier wait in
 * createTracker.
 */
import { afterFirstPage } from '@/platform/afterFirstPage';
import { createTracker } from './createTracker';

export const tracker = createTracker(async () => {
  await afterFirstPage();
  return import('@snowplow/react-native-tracker');
});
