/*
 * Gives React Native's control the app's colours; the props come last, so a caller can choose
 * others.
 */
import { RefreshControl } from 'react-native';
import type { PullToRefreshProps } from './types';

export const PullToRefresh = (props: PullToRefreshProps) => (
  <RefreshControl colors={['white']} progressBackgroundColor="#26282e" tintColor="white" {...props} />
);
