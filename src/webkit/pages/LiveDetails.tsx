/*
 * Fills the shared details page for a live asset: the asset itself is what gets watched, and its
 * one trailer serves both the background and the trailer button. Both presses end in the optional
 * `moveToAssetPlayer`, told apart only by the `contentId` that the trailer adds.
 */
import { ContentType, getAssetContentWithType } from '@/common/asset';
import { AssetTitleLogo } from '../jumbotron/AssetTitleLogo';
import { AssetTags } from '../tags/AssetTags';
import { ExpandedText } from '../texts/ExpandedText';
import styles from './assetPages.module.css';
import { type DetailsInputs, DetailsPage } from './DetailsPage';

/** For a channel or an event. */
export function LiveDetails(inputs: DetailsInputs) {
  const { asset, config } = inputs;
  // The type goes to the player unchanged, as more than one type of asset shares this page.
  const { id, type, administrativeName, description } = asset;
  const { moveToAssetPlayer } = config;
  const trailer = getAssetContentWithType(asset, ContentType.TRAILER);

  return (
    <DetailsPage
      {...inputs}
      styles={styles}
      watchedAsset={asset}
      onWatch={() => moveToAssetPlayer?.(id, type, administrativeName)}
      backgroundTrailer={trailer}
      trailer={trailer}
      onTrailerClick={() => moveToAssetPlayer?.(id, type, administrativeName, { contentId: trailer?.slug })}
    >
      <AssetTitleLogo asset={asset} isInDetails />
      <AssetTags asset={asset} shouldContainLiveTags />
      <ExpandedText text={description} textClassName={styles.description} />
    </DetailsPage>
  );
}
