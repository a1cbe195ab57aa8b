/*
 * Gives the catalogue page the styles of shows, with the tags in a `row` as `Show` has them.
 */
import type { Asset } from '@/common/asset';
import { AssetTags } from '../tags/AssetTags';
import { CatalogPage } from './CatalogPage';
import styles from './showPages.module.css';

export const ShowCatalog = ({ asset }: { asset: Asset }) => (
  <CatalogPage
    asset={asset}
    styles={styles}
    tags={
      <div className={styles.row}>
        <AssetTags asset={asset} />
      </div>
    }
  />
);
