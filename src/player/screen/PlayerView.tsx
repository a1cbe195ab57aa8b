/*
 * Gets the sources of the route's asset and decides what fills the screen: a loader, an error or
 * the film. The source hook runs above VideoPlayerProvider; its results go down as props, and an
 * error of the film comes back through onVideoError into the same errorCode. That code takes the
 * film off the screen, and a back button of its own stands there until the film is shown again.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useContext, useEffect, useLayoutEffect, useState } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';
import { useAssetWatchingProgress } from '@/catalogue/continueWatching/useAssetWatchingProgress';
import { APP_DEFAULT_COLORS } from '@/common/constants';
import { ErrorCode } from '@/core/errors/errorCodes';
import type { PlayerRouteParams } from '@/core/navigation/playerRoute';
import { PlayerPresenceContext } from '@/core/presence/playerPresence';
import { selectIsOnline } from '@/core/settings/selectors';
import { useRetryOnReturn } from '@/core/settings/useRetryOnline';
import { mediaControls } from '@/platform/mediaControls';
import { CornerPlayerBackButton } from '@/player/controls/CornerPlayerBackButton';
import { AppBackgroundStatus } from '@/player/errors/AppBackgroundStatus';
import { LoaderWrapper } from '@/player/errors/LoaderWrapper';
import { useNextEpisode } from '@/player/sources/useNextEpisode';
import { useVideoPlayerSource } from '@/player/sources/useVideoPlayerSource';
import { VideoPlayerProvider } from '@/player/state/VideoPlayerProvider';
import { PlaybackError } from './PlaybackError';
import { usePlayerOrientation } from './usePlayerOrientation';
import { VideoPlayer } from './VideoPlayer';

const screen = { flex: 1, backgroundColor: APP_DEFAULT_COLORS.background };

/** Of a connection that was lost unnoticed, or came back for a moment only. */
const CONNECTION_ERRORS: (string | undefined)[] = [
  ErrorCode.P_ASSET_PLAYBACK_URLS_FETCH,
  ErrorCode.P_NATIVE_EXCEPTION,
];

export function PlayerView() {
  const { params } = useRoute<RouteProp<{ PLAYER: PlayerRouteParams }, 'PLAYER'>>();
  const { asset, content, parent, shouldReturnToRootPage, sourceRoute } = params;
  // First, because the film waits for its answer.
  const source = useVideoPlayerSource(asset, content);
  // errorCode has two writers, the source hook and onVideoError below. While it is set, the film
  // is hidden and PlaybackError is shown; for the two codes above, useRetryOnReturn is also told
  // to call handleRefresh.
  const { assetPlayback, offlinePlayback, errorCode, setErrorCode, handleRefresh } = source;
  const { continueWatchingProgress, isFetchingProgress, isFinished } = useAssetWatchingProgress(asset);
  const { nextEpisode } = useNextEpisode(asset);
  // Goes to true only, when AppBackgroundStatus calls destroyPlayer. From then on isVideoShown is
  // false, whatever the sources say, for as long as this screen is mounted.
  const [isDestroyed, setIsDestroyed] = useState(false);
  const isOnline = useSelector(selectIsOnline);
  // Not while the app is left: it would play unseen.
  useRetryOnReturn(CONNECTION_ERRORS.includes(errorCode), handleRefresh);
  useActivePresence();
  usePlayerOrientation();
  // The arrow hands on what prepare returns, so React takes that as the cleanup when the screen
  // goes. With braces around the call it would be lost.
  useEffect(() => mediaControls.prepare(), []);

  // A file is there at once, but not the place where the viewer stopped.
  const hasFile = Boolean(offlinePlayback?.source.uri) && !isFetchingProgress;
  // Offline, a playback without a uri counts as well: the player is mounted, and VideoElement
  // draws no more than its loader until a uri arrives. Online, the same playback gives false here.
  const hasStream = Boolean(assetPlayback && (assetPlayback.source.uri || !isOnline));
  const isVideoShown = !isDestroyed && !errorCode && (hasFile || hasStream);
  // The film has a loader of its own.
  const isWaiting = !isVideoShown && (source.isLoadingAssetPlayback || isFetchingProgress);

  // The provider keeps its place in the tree whether or not there is a film, so React doesn't
  // mount it anew when VideoPlayer goes and comes back. For a file whose progress is still being
  // fetched, with no stream, the loader and the back button are shown; once the progress is there,
  // the film replaces both.
  return (
    <View style={screen}>
      {isWaiting && <LoaderWrapper />}
      <VideoPlayerProvider
        asset={asset}
        content={content}
        parent={parent}
        shouldReturnToRootPage={shouldReturnToRootPage}
        sourceRoute={sourceRoute}
        nextEpisode={nextEpisode}
        isFinished={isFinished}
        watchedSecond={continueWatchingProgress?.currentSecond}
        assetPlayback={assetPlayback}
        offlinePlayback={offlinePlayback}
        isPlayingDownloadedFile={offlinePlayback !== undefined}
        playbackId={source.playbackId}
        handleRefreshSource={handleRefresh}
        onVideoError={({ code }) => setErrorCode(code)}
      >
        {errorCode && <PlaybackError code={errorCode} />}
        <AppBackgroundStatus destroyPlayer={() => setIsDestroyed(true)} />
        {isVideoShown && <VideoPlayer />}
      </VideoPlayerProvider>
      {!isVideoShown && <LonelyBackButton />}
    </View>
  );
}

function useActivePresence() {
  const { setActive } = useContext(PlayerPresenceContext);
  // Before anything is painted, or the tab bar would be seen below the player for a moment.
  useLayoutEffect(() => {
    setActive(true);
    // Without this the app would go on believing that a player is open after the screen has been
    // left.
    return () => setActive(false);
  }, [setActive]);
}

/** While there is no film, nothing else leads out. */
function LonelyBackButton() {
  // Added to a fixed 15, so the button stays clear of a notch: an inset of 47 puts it 62 below the
  // upper edge.
  const { top } = useSafeAreaInsets();
  return (
    <View style={{ position: 'absolute', left: 30, top: top + 15 }}>
      <CornerPlayerBackButton />
    </View>
  );
}
