import { delay, race, take } from 'redux-saga/effects';
import { selectAssets } from '@/catalogue/assets/selectors';
import { updateContinueWatchingCollection } from '@/catalogue/collections/actions';
import type { Asset } from '@/common/asset';
import { pauseAfter } from '@/common/pauseAfter';
import { isRefusedItself } from '@/core/api/isRefusedForGood';
import { captureError, Severity } from '@/core/errors/captureError';
import { setAppOnline } from '@/core/settings/actions';
import { call, put, select } from '@/core/store/effects';
import { leadingPer, watch } from '@/core/store/watch';
import { selectCurrentProfileUuid } from '@/core/user/selectors';
import { placeSent, placeSettled, sendPlaces, updateWatchingProgress } from './actions';
import { isKnown, isOvertaken, nameOf, type Place } from './places';
import { type ContinueWatchingItem, isHalfWatched, titleOf } from './records';
import { selectPlacesToSend } from './selectors';
import { findWatchingProgress, sendPlace } from './service';

const REPORT = 'saga/updateWatchingProgress';

/** Milliseconds. What has waited for longer may have been overtaken by another device. */
const FRESH = 5000;
/** A place so many times further on isn't replaced: the film began from 0, since nobody here knew of it. */
const FAR_AHEAD = 10;

/** One sender for each film or show: those that always fail would stop all others. */
export const watchSending = watch(sendPlaces, {
  take: leadingPer((title) => title),
  id: (title) => title,
  viewer: 'account',
  report: REPORT,
  *run(title) {
    let failures = 0;
    while (true) {
      const place = (yield* select(selectPlacesToSend)).find((held) => titleOf(held) === title);
      if (!place) return;
      try {
        const newer = yield* call(findNewer, place);
        if (!newer) yield* put(placeSent(place));
        yield* settle(place, newer ?? (yield* call(sendPlace, place)));
        failures = 0;
      } catch (error) {
        if (!failures) captureError(error, REPORT, Severity.Error, { extra: { place } });
        if (isRefusedItself(error)) yield* put(placeSettled(place));
        else yield race([delay(pauseAfter(++failures)), take(setAppOnline.type)]);
      }
    }
  },
});

/** What the backend has of the film or the show, if it is the place itself, or comes from elsewhere and counts more. */
async function findNewer(place: Place) {
  if (Date.now() - place.createdAt < FRESH) return undefined;
  const newest = await findWatchingProgress(titleOf(place), place.profile);
  if (!newest) return undefined;
  // Only the answer was lost. The dates can be a second early.
  if (nameOf(newest) === nameOf(place) && (newest.createdAt ?? 0) > place.createdAt - FRESH) return newest;
  const isFarAhead =
    newest.assetUuid === place.assetUuid &&
    !newest.finished &&
    newest.currentSecond >= FAR_AHEAD * place.currentSecond;
  return isOvertaken(place, newest) || (isFarAhead && !isKnown(newest, place)) ? newest : undefined;
}

function* settle(place: Place, item: ContinueWatchingItem) {
  if (place.profile === (yield* select(selectCurrentProfileUuid))) {
    yield* put(updateWatchingProgress.success(item));
    const asset = yield* select(selectWatchedAsset, item);
    if (asset && isHalfWatched(item)) {
      yield* put(updateContinueWatchingCollection({ ...asset, currentSecond: item.currentSecond }));
    }
  }
  yield* put(placeSettled(place));
}

/** An episode's record stands inside its show's. */
function selectWatchedAsset(
  state: Parameters<typeof selectAssets>[0],
  { assetUuid, rootId }: ContinueWatchingItem,
): Asset | undefined {
  const assets = selectAssets(state);
  if (!rootId) return assets?.[assetUuid];
  const episodes = assets?.[rootId]?.children?.flatMap((season) => season.children ?? []);
  return episodes?.find(({ id }) => id === assetUuid);
}
