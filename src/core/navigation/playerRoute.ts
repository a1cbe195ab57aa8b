import type { Asset, AssetContent, Frame } from '@/common/asset';

export interface PlayerRouteParams {
  asset: Asset;
  content: AssetContent;
  /** The asset above the one played: for an episode its show. */
  parent?: Asset;
  shouldReturnToRootPage?: boolean;
  /** 'MY_STUFF' from the downloads, 'PLAYER' from the episode before. */
  sourceRoute?: string;
  saveContinueWatchingParams?: SaveContinueWatchingParams;
}

/** What the leaving player still has to save when the next episode takes its place. */
export interface SaveContinueWatchingParams {
  currentEpisode: Asset;
  currentSecond: number;
  frames?: Frame[];
  rootId?: string;
  parentId?: string;
  duration: number;
}
