/*
 * Lays out a page that describes an asset: background, title, tags, text and crew. The background
 * is given a picture but no video or player, so it can't turn into a trailer. Class names and tags
 * come from the calling page, which lets different kinds of asset share this markup.
 */
import type { ReactNode } from 'react';
import type { Asset } from '@/common/asset';
import { getJumbotronImage } from '@/common/watchButton';
import { useWindowSize } from '../browser/browserWindow';
import { AssetTitleLogo } from '../jumbotron/AssetTitleLogo';
import { JumbotronBackground } from '../jumbotron/JumbotronBackground';
import { Authors } from '../texts/Authors';
import { ExpandedText } from '../texts/ExpandedText';
import { RegionNote } from '../texts/RegionNote';

interface CatalogPageProps {
  /**
   * The region note appears unless inRegion is truthy, so an asset that lacks the field gets the
   * note too.
   */
  asset: Asset;
  styles: Readonly<Record<string, string>>;
  tags: ReactNode;
}

/** A title that is only described: nothing can be played or pressed. */
export function CatalogPage({ asset, styles, tags }: CatalogPageProps) {
  // Decides which picture is chosen for the background.
  const { isPhoneWindowSize } = useWindowSize();
  return (
    <div className={styles.root}>
      <div className={styles.details}>
        <JumbotronBackground image={getJumbotronImage(asset, isPhoneWindowSize)} />
        <div className={styles.jumbotron}>
          <div className={styles.content}>
            <AssetTitleLogo asset={asset} />
            {tags}
            <ExpandedText text={asset.description} textClassName={styles.description} />
            {!asset.inRegion && <RegionNote />}
          </div>
          <div className={styles.content}>
            <Authors authors={asset.crew} />
          </div>
        </div>
      </div>
    </div>
  );
}
