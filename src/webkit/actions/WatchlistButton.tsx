/*
 * Renders a round button that puts an asset on the watchlist or takes it off, and keeps no state
 * of its own. What `isOnWatchlist` answers during rendering decides the label, the icon, the test
 * id and the callback that a press reaches.
 */
import type { MouseEvent } from 'react';
import { useTranslation } from 'react-i18next';
import type { Asset } from '@/common/asset';
import { useWindowSize } from '../browser/browserWindow';
import { Button, type ButtonProps } from '../button/Button';
import { CheckIcon, PlusIcon } from '../icons';
import { keepClick } from './keepClick';

export interface WatchlistActions {
  isOnWatchlist?: (assetId: string) => boolean;
  addToWatchlist?: (assetId: string) => void;
  removeFromWatchlist?: (assetId: string) => void;
}

interface WatchlistButtonProps extends ButtonProps {
  asset: Asset;
  watchlistActions?: WatchlistActions;
}

export function WatchlistButton({ asset, watchlistActions = {}, ...button }: WatchlistButtonProps) {
  const { t } = useTranslation();
  const { isTabletWindowSize } = useWindowSize();
  const { isOnWatchlist, addToWatchlist, removeFromWatchlist } = watchlistActions;
  const isListed = isOnWatchlist?.(asset.id);
  const text = t(isListed ? 'common.removeFromWatchlist' : 'common.addToWatchlist');

  function handleClick(event: MouseEvent) {
    // Both callbacks are needed. With one missing, this returns before `keepClick`, so the press
    // goes on to the tile around the button.
    if (!addToWatchlist || !removeFromWatchlist) return;
    keepClick(event);
    if (isListed) removeFromWatchlist(asset.id);
    else addToWatchlist(asset.id);
  }

  // `button` is spread after the label and the handler, so a caller's own `aria-label` or
  // `onClick` replaces them, while the test id below can't be replaced.
  return (
    <Button
      round
      variant="secondary"
      aria-label={text}
      onClick={handleClick}
      {...button}
      {...(!isTabletWindowSize && { tooltip: text })}
      data-testid={`WatchlistButton__${isListed ? 'Remove' : 'Add'}`}
    >
      {isListed ? <CheckIcon /> : <PlusIcon />}
    </Button>
  );
}
