/*
 * Fills the shared catalog page with this kind's tags and class names; the layout lives there.
 */
import type { Asset } from '@/common/asset';
import { AssetTags } from '../tags/AssetTags';
import styles from './assetPages.module.css';
import { CatalogPage } from './CatalogPage';

export const AssetDetailsCatalog = ({ asset }: { asset: Asset }) => (
  <CatalogPage asset={asset} styles={styles} tags={<AssetTags asset={asset} />} />
);
