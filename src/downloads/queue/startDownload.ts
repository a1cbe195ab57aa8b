import { cancelled, delay, race, call as run, take } from 'redux-saga/effects';
import {
  type Asset,
  type AssetContent,
  ContentType,
  getAssetContentWithType,
  getAssetImageWithType,
  ImageType,
} from '@/common/asset';
import { resolutionToBitRate } from '@/common/resolutionToBitRate';
import type { PayloadAction } from '@/core/store/createAction';
import { call, select } from '@/core/store/effects';
import { selectUserDetailsId } from '@/core/user/selectors';
import { videoDownloadModule } from '@/platform/downloads';
import { playbackSourceService } from '@/player/sources/playbackSourceService';
import {
  type DownloadAssetData,
  removeDownloadAsset,
  stopDownloadingAsset,
  type WantedDownload,
} from '../actions';
import { selectLastQueueIndex } from '../selectors';
import { toVideoJson } from './downloadRecords';
import { fetchImage } from './fetchImage';

/** Milliseconds. */
const START_LIMIT = 30_000;
const IMAGE_LIMIT = 5_000;

/** Lets the device load a film; gives nothing when the viewer has stopped it meanwhile. */
export const startDownload = (wanted: WantedDownload) =>
  unlessStopped(wanted.asset.id, prepareAndLoad(wanted));

/** The same film from a new address, because the device can't go on with the former one. */
export const restartDownload = (item: DownloadAssetData) => unlessStopped(item.id, loadAgain(item));

function* unlessStopped<Result>(assetId: string, start: Generator<unknown, Result>) {
  const { result, isLate } = (yield race({
    result: run(() => start),
    isStopped: run(untilStopped, assetId),
    isLate: delay(START_LIMIT),
  })) as { result?: Result; isLate?: true };
  if (isLate) throw new Error('The download took too long to start');
  return result;
}

function* untilStopped(assetId: string): Generator<unknown, void, PayloadAction<unknown>> {
  const ends = [stopDownloadingAsset.request.type, removeDownloadAsset.success.type];
  while ((yield take(ends)).payload !== assetId);
}

function* prepareAndLoad(wanted: WantedDownload): Generator<unknown, DownloadAssetData> {
  const { asset, root, startDownloadPendingActions = 0, downloadId, resolution } = wanted;
  const lastInQueue = yield* select(selectLastQueueIndex);
  const content = getAssetContentWithType(asset, ContentType.MAIN);
  if (!content) throw new Error('Main content not found');
  const record = {
    id: asset.id,
    url: yield* findStream(asset, content),
    bitrate: resolutionToBitRate(resolution),
    resourceUuid: content.resourceUuid,
    asset,
    assetName: asset.name,
    downloadId,
    root: root && withoutEpisodes(root),
    image: yield* findImage(asset),
  };
  yield* load(videoDownloadModule.downloadFile, record);
  const queue = startDownloadPendingActions + lastInQueue + 1;
  return { ...record, downloaded: false, processing: true, progress: 0, queue };
}

function* loadAgain(item: DownloadAssetData): Generator<unknown, DownloadAssetData | undefined> {
  const content = getAssetContentWithType(item.asset, ContentType.MAIN);
  if (!content) return undefined;
  const url = yield* findStream(item.asset, content);
  yield* load(videoDownloadModule.retryFileDownload, { ...item, url });
  return item;
}

function* findStream(asset: Asset, { type, slug }: AssetContent) {
  const request = { assetId: asset.id, contentId: slug, isOffline: true };
  const playback = yield* call(playbackSourceService({ contentType: type }).getPlaybackSource, request);
  if (!playback) throw new Error('Asset playback not found');
  return playback.url;
}

function* findImage(asset: Asset) {
  const url = getAssetImageWithType(asset, ImageType.thumbnail)?.url;
  if (!url) return undefined;
  const { image } = (yield race({
    image: run(fetchImage, `${url}_350x197`),
    isLate: delay(IMAGE_LIMIT),
  })) as { image?: string };
  return image;
}

/** Of each film the last start that was given up while the device took it: settled once it is stopped. */
const givenUp = new Map<string, Promise<void>>();

/** A start that is given up while the device takes it is stopped as soon as it is through. */
function* load(
  begin: typeof videoDownloadModule.downloadFile,
  item: Pick<DownloadAssetData, 'id' | 'url'> & Partial<DownloadAssetData>,
): Generator {
  const userId = yield* select(selectUserDetailsId);
  if (!userId) throw new Error('Nobody is known whose download it is');
  // Stopped later, it would end this one too.
  yield givenUp.get(item.id);
  const isAccepted = begin(toVideoJson(item), userId);
  try {
    yield isAccepted;
  } finally {
    if (yield cancelled()) {
      const stop = () => videoDownloadModule.forceStopDownloading(item.url);
      givenUp.set(
        item.id,
        isAccepted.then(stop).catch(() => {}),
      );
    }
  }
}

/** A daily show has hundreds of them, each a whole record, and every download keeps its show. */
const withoutEpisodes = (show: Asset): Asset => ({
  ...show,
  children: show.children?.map(({ children, ...season }) => season),
});
