/*
 * Builds the frame of a details page from what a particular page passes in: background, title
 * area, buttons, crew and tabs. The background reports the id of its trailer's player, which is
 * kept in state and handed to the buttons. A press on the watch button is sorted here into signing
 * in, upgrading or playing. The tabs depend on which content was given, and so does the one that
 * opens first.
 */
import classNames from 'classnames';
import { type ReactNode, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { type Asset, type AssetContent, isAssetLocked } from '@/common/asset';
import {
  ButtonToDisplay,
  displayWatchButton,
  getJumbotronImage,
  shouldDisplayDetailsTab,
} from '@/common/watchButton';
import { isMobileOrTablet, useWindowSize } from '../browser/browserWindow';
import { useStableCallback } from '../browser/useStableCallback';
import { JumbotronBackground } from '../jumbotron/JumbotronBackground';
import { Tab } from '../tabs/Tab';
import { Tabs } from '../tabs/Tabs';
import { AssetInfoPanel } from '../texts/AssetInfoPanel';
import { Authors } from '../texts/Authors';
import { JumbotronButtons } from '../watch/JumbotronButtons';
import type { DetailsPageConfig } from './DetailsPageConfig';

/**
 * Each value serves both as the key of a tab and as the default key, and the two must match for a
 * tab to open.
 */
const DetailsTabKey = {
  RECOMMENDATIONS: 'recommendations',
  DETAILS: 'details',
  EPISODES: 'episodes',
} as const;

/**
 * Compared exactly with the type of each crew member, so other spellings or cases are left out.
 */
const JUMBOTRON_CREW_TYPES = ['CAST', 'DIRECTOR', 'WRITERS'];
const JUMBOTRON_CREW_LIMIT = 4;

/** What a website gives to each of the details pages. */
export interface DetailsInputs {
  /**
   * Gives the picture, the crew and the details tab. What the watch button acts on is passed apart
   * from it, as watchedAsset.
   */
  asset: Asset;
  config: DetailsPageConfig;
  /** Nobody is signed in without it. */
  user?: { isAnonymous?: boolean };
  /** Whether the trailer may play behind the title. */
  canPlayTrailer?: boolean;
  onPlanUpgradeRequired?: () => void;
  recommendationComponent?: ReactNode;
}

interface DetailsPageProps extends DetailsInputs {
  /** The classes of the page's parts. */
  styles: Readonly<Record<string, string>>;
  /** The title and what stands below it. */
  children: ReactNode;
  /** What the watch button plays, by `onWatch` once the viewer may. */
  watchedAsset?: Asset;
  onWatch: () => void;
  /**
   * Handed on to the buttons as it is, like isFinished; neither changes what a press does here.
   */
  isContinueWatching?: boolean;
  isFinished?: boolean;
  /** Plays behind the title. */
  backgroundTrailer?: AssetContent;
  /** Has a button. */
  trailer?: AssetContent;
  onTrailerClick: () => void;
  /**
   * Without it no crew is drawn beside the title, even if the asset has one.
   */
  hasCrew?: boolean;
  /**
   * When given, it adds a tab in front of the others and makes it the one that opens.
   */
  episodes?: ReactNode;
}

/** A picture or a trailer with the title, what can be done with it, and tabs: what all details pages share. */
export function DetailsPage({
  asset,
  config,
  user,
  canPlayTrailer,
  onPlanUpgradeRequired,
  recommendationComponent,
  styles,
  children,
  watchedAsset,
  onWatch,
  isContinueWatching,
  isFinished,
  backgroundTrailer,
  trailer,
  onTrailerClick,
  hasCrew,
  episodes,
}: DetailsPageProps) {
  const { t } = useTranslation();
  // The phone size picks the background picture; the tablet size takes the crew away from the
  // title.
  const { isPhoneWindowSize, isTabletWindowSize } = useWindowSize();
  // Undefined until the background has a trailer that can play, so the buttons have no player to
  // refer to before that. The setter keeps its identity, so the effect that reports the id is not
  // run again by each draw.
  const [playerId, setPlayerId] = useState<string>();
  // A config that says nothing about it counts as a signed-in viewer, for the lock as well as for
  // the choice of button. The user prop is not consulted here; it goes to the buttons.
  const { isUserAnonymous = false, onSignInToWatchClick, moveToSearch } = config;

  // The lock is tested first, so a title that is locked and also needs an upgrade leads to signing
  // in. If no sign-in handler was given, the press on a locked title ends there and nothing plays.
  const handleWatchClick = useStableCallback(() => {
    const button = displayWatchButton(watchedAsset, isUserAnonymous);
    if (watchedAsset && isAssetLocked(watchedAsset, isUserAnonymous)) onSignInToWatchClick?.();
    else if (button === ButtonToDisplay.UPGRADE_TO_WATCH && onPlanUpgradeRequired) onPlanUpgradeRequired();
    else onWatch();
  });
  const handleTrailerClick = useStableCallback(onTrailerClick);

  // Filtered before the limit is applied, so the four places are not used up by other types: with
  // three producers ahead of five actors, the five actors are passed on with a limit of 4. A
  // missing or empty crew draws nothing; the ternary below keeps a length of 0 from being drawn as
  // text.
  const crew = asset.crew?.filter(({ type }) => JUMBOTRON_CREW_TYPES.includes(type));
  // Used when there are no episodes. The order of preference is thus episodes, recommendations,
  // details: a film with recommendations opens on those, and one without them on its details.
  const firstTab = recommendationComponent ? DetailsTabKey.RECOMMENDATIONS : DetailsTabKey.DETAILS;

  // The background trailer is held back by the kind of device, not by the width of the window, so
  // a narrow window on a desktop may still play it. The trailer behind the button is a separate
  // prop and is not affected.
  return (
    <div className={styles.root}>
      <div className={classNames(styles.details, config.previewMode && styles.previewMode)}>
        <JumbotronBackground
          image={getJumbotronImage(asset, isPhoneWindowSize)}
          video={backgroundTrailer}
          VideoPlayerComponent={config.VideoPlayerComponent}
          canPlayTrailer={canPlayTrailer && !isMobileOrTablet()}
          assetId={asset.id}
          onPlayerId={setPlayerId}
        />
        <div className={styles.jumbotron}>
          <div className={styles.content}>{children}</div>
          <JumbotronButtons
            asset={watchedAsset}
            user={user}
            trailerContent={trailer}
            onWatchClick={handleWatchClick}
            onTrailerClick={handleTrailerClick}
            isContinueWatching={isContinueWatching}
            isFinished={isFinished}
            likeActions={config.likeActions}
            watchlistActions={config.watchlistActions}
            playerId={playerId}
            playerMuteButtonRenderer={config.playerMuteButtonRenderer}
          />
          {hasCrew && !isTabletWindowSize && crew?.length ? (
            <div className={styles.crew}>
              <Authors authors={crew} limit={JUMBOTRON_CREW_LIMIT} />
            </div>
          ) : null}
        </div>
      </div>
      <Tabs navClassName={styles.tabs} defaultActiveKey={episodes ? DetailsTabKey.EPISODES : firstTab}>
        {episodes && (
          <Tab key={DetailsTabKey.EPISODES} label={t('common.episodes')}>
            {episodes}
          </Tab>
        )}
        {recommendationComponent && (
          <Tab key={DetailsTabKey.RECOMMENDATIONS} label={t('common.moreLikeThis')}>
            {recommendationComponent}
          </Tab>
        )}
        {shouldDisplayDetailsTab(asset) && (
          <Tab key={DetailsTabKey.DETAILS} label={t('common.details')}>
            <AssetInfoPanel asset={asset} moveToSearch={moveToSearch} />
          </Tab>
        )}
      </Tabs>
    </div>
  );
}
