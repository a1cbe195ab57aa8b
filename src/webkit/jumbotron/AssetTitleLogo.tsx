/*
 * Draws an asset's title as a heading, with its logo when there is one and its name otherwise. A
 * logo that fails to load is remembered, which makes the next draw fall back to the name.
 */
import classNames from 'classnames';
import truncate from 'lodash-es/truncate.js';
import { useState } from 'react';
import { type Asset, getAssetImageWithType, ImageType } from '@/common/asset';
import { useWindowSize } from '../browser/browserWindow';
import styles from './AssetTitleLogo.module.css';

/**
 * Counts the three dots as well: a longer name keeps 47 signs.
 */
const LONGEST_NAME = 50;

interface AssetTitleLogoProps {
  asset: Asset;
  isInDetails?: boolean;
}

export function AssetTitleLogo({ asset, isInDetails }: AssetTitleLogoProps) {
  const { isTabletWindowSize } = useWindowSize();
  // Keeps the address that failed rather than a flag, so another asset's logo is still tried.
  const [failedLogo, setFailedLogo] = useState<string>();
  const logo = getAssetImageWithType(asset, ImageType.logo)?.url;
  const details = isInDetails && styles.detailsPage;

  if (logo && logo !== failedLogo) {
    return (
      <h1 className={styles.assetTitleLogoWrapper}>
        <img
          src={`${logo}_392x166`}
          alt={asset.name}
          className={classNames(styles.logo, details)}
          onError={() => setFailedLogo(logo)}
        />
      </h1>
    );
  }
  return (
    <h1 data-testid="AssetTitleLogo__title" className={classNames(styles.title, details)}>
      {isTabletWindowSize ? truncate(asset.name, { length: LONGEST_NAME }) : asset.name}
    </h1>
  );
}
