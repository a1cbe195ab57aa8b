import type { RefreshControlProps } from 'react-native';

/** Goes into a list's `refreshControl`, and passes on what the list adds to it. */
export type PullToRefreshProps = RefreshControlProps;
