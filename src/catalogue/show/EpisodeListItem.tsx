/*
 * Draws one episode of a show as a row with its picture, numbered title, length and description,
 * and a download button where offline access is enabled. useEpisodeAccess works out what the
 * viewer may do, and returns both the flags that shape the row and the handlers behind a press.
 * The row and its picture share one open handler and one disabled state, so a press on either ends
 * the same way. The download button gets play instead, which goes to the player without the checks
 * made in open.
 */
import { memo } from 'react';
import { Pressable, View } from 'react-native';
import { useSelector } from 'react-redux';
import { useSignInToWatchHandler } from '@/catalogue/actions/useSignInToWatchHandler';
import { useUpgradeToWatchHandler } from '@/catalogue/actions/useUpgradeToWatchHandler';
import { useMoveToPlayer } from '@/catalogue/moves/useMoveToPlayer';
import { useTileLabel } from '@/catalogue/tiles/useTileLabel';
import { type Asset, ContentType, getAssetContentWithType, isAssetLocked } from '@/common/asset';
import { toHoursMinutes } from '@/common/timeFormats';
import { selectIsAnonymous, selectIsPartnerUser } from '@/core/user/selectors';
import { DownloadButton } from '@/downloads/button/DownloadButton';
import { Description } from '@/ui/common/Description';
import { Icon } from '@/ui/icons/Icon';
import type { AppTheme } from '@/ui/theme/AppTheme';
import { StyledText } from '@/ui/theme/StyledText';
import { createStyles, useThemedStyles } from '@/ui/theme/useTheme';
import { EpisodeItemActionImage } from './EpisodeItemActionImage';

interface EpisodeListItemProps {
  episode: Asset;
  /** In the list, from 0. */
  index: number;
  show: Asset;
}

const styles = (theme: AppTheme | undefined) =>
  createStyles({
    row: { marginBottom: 24 },
    locked: { opacity: 0.5 },
    line: { flexDirection: 'row', alignItems: 'center', minHeight: 70 },
    texts: { flex: 1, marginRight: 12 },
    title: { fontSize: 14, lineHeight: 20 },
    duration: { marginTop: 5, fontSize: 12, lineHeight: 16, color: theme?.colors.white60 },
    description: { marginTop: 5, fontSize: 13, lineHeight: 20 },
  });

export const EpisodeListItem = memo(function EpisodeListItem({ episode, index, show }: EpisodeListItemProps) {
  const looks = useThemedStyles(styles);
  const { needsUpgrade, isLocked, content, play, open, isDisabled } = useEpisodeAccess(episode, show);
  const { name = '', duration, description } = episode;
  // The index starts at 0 and the numbering at 1, so index 0 gives "1. " and the name.
  const title = `${index + 1}. ${name}`;
  // Keep this order in step with open: the lock comes first, so a locked episode that also needs
  // an upgrade is announced as one to sign in for.
  const press = isLocked ? 'signInToWatch' : needsUpgrade ? 'upgradeToWatch' : 'watch';
  // An episode without main content hands over no press, as there is nothing to play.
  const label = useTileLabel(episode, { name: title, press: content && press });

  // Whatever is returned here also dims the picture. A locked episode gets no icon, so its picture
  // stays at full strength.
  const getIcon = () => {
    if (isLocked) return undefined;
    if (needsUpgrade) return <Icon name="Crown" active width={25} height={20} />;
    return content && <Icon name="Play" width={36} height={30} />;
  };

  return (
    // The picture is what screen readers and the keyboard find: a button can't hold the description's own one.
    <Pressable
      testID="Show__EpisodeItemButton"
      accessible={false}
      tabIndex={-1}
      disabled={isDisabled}
      onPress={open}
      style={[looks.row, (needsUpgrade || !content) && looks.locked]}
    >
      <View style={looks.line}>
        <EpisodeItemActionImage
          asset={episode}
          onEpisodePlay={open}
          disabled={isDisabled}
          icon={getIcon()}
          accessibilityLabel={label}
        />
        <View style={looks.texts}>
          {/* The picture's name says it too. */}
          <StyledText aria-hidden weight="medium" numberOfLines={3} style={looks.title}>
            {title}
          </StyledText>
          {!!duration && <StyledText style={looks.duration}>{toHoursMinutes(duration)}</StyledText>}
        </View>
        {episode.isOfflineAccessEnabled && (
          <DownloadButton
            variant="episode"
            asset={episode}
            rootAsset={show}
            onAssetPlay={play}
            prefixTestID="Show__Episode"
          />
        )}
      </View>
      <Description content={description} textStyle={looks.description} />
    </Pressable>
  );
});

/** What this viewer may do with an episode, and what choosing it does. */
function useEpisodeAccess(episode: Asset, show: Asset) {
  const isAnonymous = useSelector(selectIsAnonymous);
  const isPartnerUser = useSelector(selectIsPartnerUser);
  const { onSignInToWatchPress } = useSignInToWatchHandler();
  // The loading flag matters only for a signed-in viewer whose episode needs an upgrade. An
  // anonymous viewer isn't held up by it.
  const { onUpgradeToWatchPress, isLoadingSubscription } = useUpgradeToWatchHandler();
  const moveToPlayer = useMoveToPlayer();

  // May be missing: the row then turns pale and shows no play icon.
  const content = getAssetContentWithType(episode, ContentType.MAIN);
  const needsUpgrade = !!episode.planUpgradeRequired;
  const isLocked = isAssetLocked(episode, isAnonymous);

  const play = () => moveToPlayer({ asset: episode, content, parent: show });
  // Sign-in goes before the question of a plan. Partner users reach the player even when the
  // episode asks for an upgrade; other users are sent to the upgrade handler.
  const open = () => {
    if (isLocked) onSignInToWatchPress();
    else if (!needsUpgrade || isPartnerUser) play();
    else onUpgradeToWatchPress();
  };

  // Where an upgrade leads depends on who bills the subscription.
  const isDisabled = needsUpgrade && isLoadingSubscription && !isAnonymous;

  return { content, needsUpgrade, isLocked, play, open, isDisabled };
}
