/*
 * Passes links through React Native's `Linking`: the address of the launch, later ones unwrapped
 * from their events, and outgoing ones once `isOpenable` has accepted their scheme.
 */
import { Linking } from 'react-native';
import { os } from '@/platform/os';
import { isOpenable } from './isOpenable';
import type { Links } from './types';

export const links: Links = {
  showAddress: false,
  returnsOwn: os() === 'android',
  launchUrl: () => Linking.getInitialURL(),
  subscribe(listener) {
    const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
    return () => subscription.remove();
  },
  async open(url) {
    // In an async function this throw becomes a rejection.
    if (!isOpenable(url)) throw new Error('The scheme of this address is not opened');
    await Linking.openURL(url);
  },
  openAppSettings: () => Linking.openSettings(),
};
