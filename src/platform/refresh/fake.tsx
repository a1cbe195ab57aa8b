import { RefreshControl } from 'react-native';
import type { PullToRefreshProps } from './types';

/** A test pulls by calling `onRefresh` of the list's `refreshControl`. */
export const PullToRefresh = (props: PullToRefreshProps) => <RefreshControl {...props} />;
