/*
 * Puts together the buttons of a jumbotron: watch, trailer, the website's mute button, and the
 * rating and watchlist actions. The asset and the user decide which watch button is wanted, and
 * `WatchButton` turns that into a text or into nothing. The watch and trailer buttons are
 * memoised, while the actions are drawn anew with each render.
 */
import { type ReactNode, useMemo } from 'react';
import { useTranslation } from 'react-i18next';
import type { Asset, AssetContent } from '@/common/asset';
import { displayWatchButton, isLive } from '@/common/watchButton';
import type { ActionButtonsProps } from '../actions/ActionButtons';
import { ActionButtonsGroup } from '../actions/ActionButtonsGroup';
import { Button } from '../button/Button';
import { HorizontalButtonGroup } from '../button/HorizontalButtonGroup';
import { PlayIcon } from '../icons';
import styles from './JumbotronButtons.module.css';
import { WatchButton } from './WatchButton';

/** Draws the website's mute button for a trailer's player. */
export type MuteButtonRenderer = (player: { playerId: string }) => ReactNode;

interface JumbotronButtonsProps
  extends Pick<ActionButtonsProps, 'user' | 'likeActions' | 'watchlistActions'> {
  /** What the watch button plays. */
  asset?: Asset;
  /**
   * Only its presence counts here: it brings the trailer button and allows the mute button. What
   * to play is left to `onTrailerClick`.
   */
  trailerContent?: AssetContent;
  /**
   * Should keep its identity between renders, as should `onTrailerClick`; a new function each time
   * makes the memoised buttons be built again.
   */
  onWatchClick: () => void;
  onTrailerClick: () => void;
  isContinueWatching?: boolean;
  /**
   * Wins over `isContinueWatching`: with both set the button offers to watch from the beginning.
   */
  isFinished?: boolean;
  /**
   * The mute button appears only with this, a trailer and a renderer together.
   */
  playerId?: string;
  playerMuteButtonRenderer?: MuteButtonRenderer;
}

export function JumbotronButtons({
  asset,
  user,
  trailerContent,
  onWatchClick,
  onTrailerClick,
  isContinueWatching,
  isFinished,
  likeActions,
  watchlistActions,
  playerId,
  playerMuteButtonRenderer,
}: JumbotronButtonsProps) {
  const { t } = useTranslation();
  // Without a user this passes false, so a missing user isn't treated as an anonymous one.
  const buttonToDisplay = displayWatchButton(asset, Boolean(user?.isAnonymous));
  const watchText = t(isLive(asset) ? 'common.watchLive' : 'common.watch');
  const hasTrailer = trailerContent !== undefined;

  // Whatever the buttons read must also be in the list of dependencies, or they keep showing old
  // values. `t` is there for the translated texts, and `hasTrailer` stands in for the trailer
  // object, so a new object with the same meaning changes nothing.
  const watchButtons = useMemo(
    () => (
      <div className={styles.watchButtons}>
        <WatchButton
          buttonToDisplay={buttonToDisplay}
          onClick={onWatchClick}
          watchText={watchText}
          continueWatchingText={t('common.continueWatching')}
          finishedText={t('common.watchFromBeginning')}
          upgradeToWatchText={t('common.upgradeToWatch')}
          signInToWatchText={t('common.signInToWatch')}
          isContinueWatching={isContinueWatching}
          isFinished={isFinished}
        />
        {hasTrailer && (
          <Button jumbotron variant="secondary" onClick={onTrailerClick}>
            {t('common.trailer')}
            <PlayIcon />
          </Button>
        )}
      </div>
    ),
    [buttonToDisplay, watchText, isContinueWatching, isFinished, hasTrailer, onWatchClick, onTrailerClick, t],
  );

  // The actions stay outside the memo above, since it would hold back their redrawing.
  return (
    <HorizontalButtonGroup
      muteButtonRenderer={playerId && hasTrailer && playerMuteButtonRenderer?.({ playerId })}
    >
      {watchButtons}
      {/* Asks the website for the rating and the watchlist anew each time. */}
      {asset && (
        <ActionButtonsGroup
          asset={asset}
          user={user}
          likeActions={likeActions}
          watchlistActions={watchlistActions}
        />
      )}
    </HorizontalButtonGroup>
  );
}
