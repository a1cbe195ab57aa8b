/*
 * Lays an empty view over the whole screen for DOUBLE_TAP milliseconds after the feed's current
 * route has changed, so that a press in that time lands on the view.
 */
import type { NavigationContainerRefWithCurrent } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DOUBLE_TAP } from '@/common/constants';
import type { FeedRoutes } from '../routes';

/** The second half of a double tap was meant for the former screen: the new one doesn't get it. */
export function DoubleTapShield({ feed }: { feed: NavigationContainerRefWithCurrent<FeedRoutes> }) {
  const [isUp, setIsUp] = useState(false);
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    let shown = feed.getCurrentRoute()?.key;
    const stopListening = feed.addListener('state', () => {
      const { key } = feed.getCurrentRoute() ?? {};
      // State events also come when only a route's params change; the same key means the same
      // screen.
      if (key === shown) return;
      shown = key;
      setIsUp(true);
      // A second change starts the time anew; otherwise the first timer would take the view away
      // too early.
      clearTimeout(timer);
      timer = setTimeout(() => setIsUp(false), DOUBLE_TAP);
    });
    return () => {
      stopListening();
      clearTimeout(timer);
    };
  }, [feed]);
  return isUp ? <View style={StyleSheet.absoluteFill} /> : null;
}
