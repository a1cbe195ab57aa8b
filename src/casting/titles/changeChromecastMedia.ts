import { selectChromecastItem } from '@/casting/castingReducer';
import { showFailure } from '@/core/errors/showAlert';
import { cast } from '@/platform/cast';
import { handleChromecastError } from './castErrors';
import { type CastStore, castTitle, getExpectedTitle } from './castTitle';
import type { CastTitle } from './getChromecastSource';

/** Sends another title to the television, from its beginning. What plays there already goes on undisturbed. */
export async function changeChromecastMedia(store: CastStore, title: CastTitle) {
  const { asset, content } = title;
  const held = selectChromecastItem(store.getState());
  const isPlaying = held?.assetId === asset.id && held.contentId === content.sourceUuid;
  const expected = getExpectedTitle();
  if (expected ? expected.content.slug === content.slug : isPlaying) return;

  const outcome = await castTitle(store, title, {
    reportedAs: 'chromecastChangeContent',
    findStart: ({ playlist }) => ({ startTime: 0, initialPlaylist: playlist?.[0] }),
    onRefused: handleChromecastError,
  });
  // Nobody waits for it any more on a television that was left meanwhile.
  if (outcome === 'failed' && cast.session.current()) showFailure();
}
