/*
 * Draws the watchlist button and the two rating buttons of a title. It keeps no state and passes
 * the actions on to the buttons that use them. They come in a fragment, so the layout is up to
 * whatever surrounds them.
 */
import { useTranslation } from 'react-i18next';
import type { Asset } from '@/common/asset';
import { useWindowSize } from '../browser/browserWindow';
import styles from './actions.module.css';
import { type LikeActions, LikeButtons } from './LikeButtons';
import { VerticalStack } from './VerticalStack';
import { type WatchlistActions, WatchlistButton } from './WatchlistButton';

export interface ActionButtonsProps {
  asset: Asset;
  buttonClassName?: string;
  likeActions?: LikeActions;
  watchlistActions?: WatchlistActions;
  user?: { isAnonymous?: boolean };
}

/** What only somebody signed in can do with a title. */
export function ActionButtons({
  asset,
  buttonClassName,
  likeActions,
  watchlistActions,
  user,
}: ActionButtonsProps) {
  const { t } = useTranslation();
  const { isTabletWindowSize } = useWindowSize();
  // A missing user counts as not signed in. The hooks stay above this line, as they must run at
  // each render.
  if (!user || user.isAnonymous) return null;

  // Only the watchlist button gets its stack and caption here; LikeButtons makes its own for each
  // of its two.
  return (
    <>
      <VerticalStack className={styles.actionButton}>
        <WatchlistButton asset={asset} watchlistActions={watchlistActions} className={buttonClassName} />
        {isTabletWindowSize && <p className={styles.text}>{t('watchlist.title')}</p>}
      </VerticalStack>
      <LikeButtons
        asset={asset}
        likeActions={likeActions}
        wrapperClassName={styles.actionButton}
        className={buttonClassName}
      />
    </>
  );
}
