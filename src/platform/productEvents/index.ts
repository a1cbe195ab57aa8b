/*
 * Hands each event to Firebase Analytics. The instance is fetched at each call, so loading this
 * module doesn't yet need a Firebase app.
 */
import { getAnalytics, logEvent } from '@react-native-firebase/analytics';
import type { ProductEvents } from './types';

export const productEvents: ProductEvents = {
  signUp: (method) => logEvent(getAnalytics(), 'sign_up', { method }),
  purchase: (items) => logEvent(getAnalytics(), 'purchase', { items }),
  log: (name, params) => logEvent(getAnalytics(), name, params),
};
