import { createSelector } from 'reselect';
import type { UserState } from '@/core/user/records';
import { selectUserProfileMaturityRating } from '@/core/user/selectors';
import type { DownloadAssetData } from './actions';
import type { DownloadState } from './downloadReducer';

interface WithDownloads {
  download: DownloadState;
}

interface WithViewer extends WithDownloads {
  user: UserState;
}

export const selectDownloadList = ({ download }: WithDownloads) => download.data;

/** A show's id finds the first of its episodes. */
export const selectDownloadAsset = ({ download }: WithDownloads, id: string | undefined) =>
  id ? download.data?.find((item) => item.id === id || item.root?.id === id) : undefined;

/**
 * What the current profile may see: the films belong to the account, and some may be for older viewers. Without a
 * connection nobody may have been chosen yet.
 */
export const selectSuitableDownloads = createSelector(
  [selectDownloadList, (state: WithViewer) => selectUserProfileMaturityRating(state)],
  (items, age = Number.POSITIVE_INFINITY) => items?.filter((item) => isSuitable(item, age)),
);

/** The copy that the player may take in place of the stream. */
export const selectDownloadedAsset = (state: WithViewer, id: string | undefined) =>
  id ? selectSuitableDownloads(state)?.find((item) => item.downloaded && item.id === id) : undefined;

const isSuitable = ({ asset }: DownloadAssetData, age: number) => (asset.censorships?.minAge ?? 0) <= age;

export const selectDownloadedAssets = createSelector([selectDownloadList], (items) =>
  items?.filter(({ downloaded }) => downloaded),
);

export const selectDownloadingAssets = createSelector([selectDownloadList], (items = []) =>
  items.filter(({ downloaded }) => !downloaded),
);

export const selectDownloadListIds = createSelector([selectDownloadList], (items) =>
  items?.map(({ id }) => id),
);

export const selectLastQueueIndex = ({ download }: WithDownloads) =>
  Math.max(0, ...(download.data ?? []).map(({ queue }) => queue));

/** Of those that wait, the one with the smallest number. */
export const selectNextAssetInQueue = createSelector([selectDownloadList], (items = []) => {
  const waiting = items.filter(({ queue }) => queue > 0);
  return waiting.find(({ queue }) => queue === Math.min(...waiting.map((other) => other.queue)));
});
