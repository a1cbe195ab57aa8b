/*
 * Builds the details page of a show around one open season. `useSeasons` sorts the show and says
 * which season is open; from that come the season selector, the list of episodes and the trailer,
 * while the watch button follows the episode watched last. Every way to the player goes through
 * `play`. The window size decides between two selectors and two episode lists, and whether the
 * title area also holds the selector and the last episode.
 */
import { useTranslation } from 'react-i18next';
import { type Asset, AssetType, isAssetWatchable, Watchable } from '@/common/asset';
import { useAssetWithContent } from '@/common/useAssetWithContent';
import { getAssetTrailer } from '@/common/watchButton';
import { AssetProgressBar } from '../actions/AssetProgressBar';
import { useWindowSize } from '../browser/browserWindow';
import { useStableCallback } from '../browser/useStableCallback';
import { EpisodeList } from '../episodes/EpisodeList';
import { MobileEpisodeList } from '../episodes/MobileEpisodeList';
import { AssetTitleLogo } from '../jumbotron/AssetTitleLogo';
import { MobileSelect } from '../select/MobileSelect';
import { Select } from '../select/Select';
import type { SelectTheme } from '../select/selectStyles';
import { AssetTags } from '../tags/AssetTags';
import { ExpandedText } from '../texts/ExpandedText';
import { type DetailsInputs, DetailsPage } from './DetailsPage';
import styles from './showPages.module.css';
import { useSeasons } from './useSeasons';

interface ShowProps extends DetailsInputs {
  appTheme?: SelectTheme;
}

/** For a website that gives no theme: its colours as the other parts of the page have them. */
const pageTheme: SelectTheme = {
  colors: { base: 'var(--color-base)', background: 'var(--kit-background)' },
  components: { input: { radius: 'var(--kit-radius)' } },
};

/**
 * 2 gives "02", 12 stays "12" and 100 stays "100". Without an order it gives undefined, which
 * React draws as nothing.
 */
const twoDigits = (order?: number) => order?.toString().padStart(2, '0');

export function Show({ appTheme = pageTheme, ...inputs }: ShowProps) {
  const { asset, user, config, onPlanUpgradeRequired } = inputs;
  const { progress, isFinished, isUserAnonymous, moveToAssetPlayer, onSignInToWatchClick } = config;
  const { lastWatchedSeason, lastWatchedEpisodeDetails, refreshEpisodesProgresses } = config;
  const { t } = useTranslation();
  const { isTabletWindowSize } = useWindowSize();
  // `show` is a sorted copy, and `asset` stays as the website gave it. Whatever depends on the
  // order, such as the first episode, has to use `show`.
  const { show, seasons, season, openSeason } = useSeasons(asset, config.location?.state?.selectedSeasonId);
  // What the watch button plays and what ratings and the watchlist are about: the episode watched
  // last, or the first one if there is none or the show is finished.
  const { assetWithContent } = useAssetWithContent({ asset: show, isFinished, lastWatchedEpisodeDetails });

  // The season's own, or else the show's.
  const seasonTrailer = getAssetTrailer(show, season?.id);
  const hasSeasons = seasons.length > 0;
  const options = seasons.map(({ id, name }) => ({ label: name, value: id }));
  // Undefined if the show has no seasons, as `season` is then undefined too.
  const selectedOption = options.find(({ value }) => value === season?.id);

  // `id` may be that of an episode, a season or the show, but the type and the administrative name
  // are always sent as the show's. `extra` tells the cases apart: `state` for an episode,
  // `contentId` for a trailer.
  const play = (id: string, extra: Parameters<NonNullable<typeof moveToAssetPlayer>>[3]) =>
    moveToAssetPlayer?.(id, AssetType.SHOW, asset.administrativeName, extra);

  // The order of the checks matters. A watchable episode plays even for an anonymous viewer; of
  // the others only one that needs a better plan leads anywhere, to the sign-in or, for somebody
  // signed in, to the upgrade. An episode that is not available ignores the press.
  const handleEpisodeClick = useStableCallback((episode: Asset) => {
    if (isAssetWatchable(episode.watchable)) play(episode.id, { state: { showId: asset.id } });
    else if (episode.watchable !== Watchable.PLAN_UPGRADE_REQUIRED) return;
    else if (isUserAnonymous) onSignInToWatchClick?.();
    else onPlanUpgradeRequired?.();
  });

  function handleSeasonChange({ value }: { value: string }) {
    // Choosing the open season again would otherwise make the website load the same progress once
    // more.
    if (value === season?.id) return;
    // The page opens the season by itself and does not wait for the website, which only hears the
    // id to fetch progress for. Choosing "Season 2" thus sends `s2`.
    openSeason(value);
    refreshEpisodesProgresses?.(value);
  }

  // One element for two places: the episode list gets it at any width, and a wide window has it
  // under the title as well. Both take their value from `season`, so they cannot disagree.
  // `Select` may report no option, which is ignored.
  const seasonSelector = isTabletWindowSize ? (
    <MobileSelect options={options} value={selectedOption} onChange={handleSeasonChange} />
  ) : (
    <Select
      aria-label={t('common.season')}
      appTheme={appTheme}
      options={options}
      value={selectedOption}
      onChange={(option) => option && handleSeasonChange(option)}
    />
  );
  // The capital letter is needed, as JSX takes a lower-case name for an HTML tag. When the window
  // crosses the limit, React mounts the other list anew, and any state inside the old one is lost.
  const Episodes = isTabletWindowSize ? MobileEpisodeList : EpisodeList;

  return (
    <DetailsPage
      {...inputs}
      styles={styles}
      watchedAsset={assetWithContent}
      onWatch={() => {
        // The id lets the player know which show the episode belongs to; for a film it is left
        // undefined.
        const showId = asset.type === AssetType.MOVIE ? undefined : asset.id;
        if (assetWithContent) play(assetWithContent.id, { state: { showId } });
      }}
      isContinueWatching={Boolean(lastWatchedEpisodeDetails)}
      isFinished={isFinished}
      backgroundTrailer={getAssetTrailer(show)?.content}
      trailer={seasonTrailer?.content}
      onTrailerClick={() =>
        seasonTrailer && play(seasonTrailer.asset.id, { contentId: seasonTrailer.content.slug })
      }
      hasCrew
      episodes={
        <div className={styles.episodes}>
          <Episodes
            episodes={season?.children}
            episodesProgresses={config.episodesProgresses}
            onEpisodeClick={handleEpisodeClick}
            isAnonymous={isUserAnonymous}
            seasonSelector={seasonSelector}
            showHasSeasons={hasSeasons}
          />
        </div>
      }
    >
      <AssetTitleLogo asset={asset} isInDetails />
      {!isTabletWindowSize && hasSeasons && (
        <div className={styles.row}>
          <div className={styles.seasonSelector}>{seasonSelector}</div>
        </div>
      )}
      <div className={styles.row}>
        <AssetTags asset={asset} />
      </div>
      <ExpandedText text={asset.description} textClassName={styles.description} />
      {!isTabletWindowSize &&
        !isFinished &&
        user &&
        !user.isAnonymous &&
        lastWatchedEpisodeDetails &&
        lastWatchedSeason && (
          <div className={styles.lastWatchedContainer}>
            <p className={styles.lastWatched}>
              <span className={styles.semiBold}>S{twoDigits(lastWatchedSeason.order)} </span>
              <span className={styles.semiBold}>E{twoDigits(lastWatchedEpisodeDetails.order)}: </span>
              {lastWatchedEpisodeDetails.name}
            </p>
            <AssetProgressBar asset={lastWatchedEpisodeDetails} progress={progress} />
          </div>
        )}
    </DetailsPage>
  );
}
