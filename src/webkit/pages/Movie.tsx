/*
 * Fills the shared details page for a film and decides how far the viewer's progress shows. The
 * same `progress` words the watch button and fills the bar under the description, but the bar also
 * needs a signed-in user and an unfinished film.
 */
import { AssetType, ContentType, getAssetContentWithType } from '@/common/asset';
import { AssetProgressBar } from '../actions/AssetProgressBar';
import { AssetTitleLogo } from '../jumbotron/AssetTitleLogo';
import { AssetTags } from '../tags/AssetTags';
import { ExpandedText } from '../texts/ExpandedText';
import styles from './assetPages.module.css';
import { type DetailsInputs, DetailsPage } from './DetailsPage';

export function Movie(inputs: DetailsInputs) {
  const { asset, user, config } = inputs;
  const { id, administrativeName, description } = asset;
  const { progress, isFinished, moveToAssetPlayer } = config;
  // Without progress this is `Number(undefined)`, which is NaN, and NaN > 0 is false, so the film
  // counts as not started. So does one at 0, while 40 counts as started.
  const isStarted = Number(progress?.watchingPercent) > 0;
  const trailer = getAssetContentWithType(asset, ContentType.TRAILER);

  return (
    <DetailsPage
      {...inputs}
      styles={styles}
      watchedAsset={asset}
      onWatch={() => moveToAssetPlayer?.(id, AssetType.MOVIE, administrativeName)}
      isContinueWatching={isStarted}
      isFinished={isFinished}
      backgroundTrailer={trailer}
      trailer={trailer}
      onTrailerClick={() =>
        moveToAssetPlayer?.(id, AssetType.MOVIE, administrativeName, { contentId: trailer?.slug })
      }
      hasCrew
    >
      <AssetTitleLogo asset={asset} isInDetails />
      <AssetTags asset={asset} />
      <ExpandedText text={description} textClassName={styles.description} />
      {isStarted && !isFinished && user && !user.isAnonymous && (
        <AssetProgressBar asset={asset} progress={progress} />
      )}
    </DetailsPage>
  );
}
