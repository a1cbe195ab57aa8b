/*
 * Stacks the player in layers, with the film at the bottom and the controls, tags, modals and
 * advertisement counter joining it after a short delay. State comes from the player's context, so
 * VideoPlayerProvider has to be above. PlaylistFollower draws nothing and only passes the current
 * second on to the playlist hook.
 */
import { useState } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { AirplayCastInfo } from '@/casting/player/AirplayCastInfo';
import { ContentType } from '@/common/asset';
import { useIsOverdue } from '@/common/useIsOverdue';
import { useVideoPlaylist } from '@/common/useVideoPlaylist';
import { AdsCounter } from '@/player/ads/AdsCounter';
import { PlayerControlsOverlay } from '@/player/controls/PlayerControlsOverlay';
import { useInternetLostDuringPlayback } from '@/player/errors/useInternetLostDuringPlayback';
import { PlayerSkipFrames } from '@/player/frames/PlayerSkipFrames';
import { PlayerMediaControls } from '@/player/mediaControls/PlayerMediaControls';
import { ModalsWrapper } from '@/player/settings/ModalsWrapper';
import { PLAYER_STATUS } from '@/player/sources/playerStatus';
import { useVideoPlayerContext, useVideoPlayerState } from '@/player/state/VideoPlayerContext';
import { AppropriatenessTags } from './AppropriatenessTags';
import { PictureSurface } from './PictureSurface';
import { usePlayWhenShown } from './usePlayWhenShown';
import { VideoElement } from './VideoElement';

/** Milliseconds in which the device has only the film to see to. */
const CONTROLS_DELAY = 100;

/** The picture and all that lies over it. */
export function VideoPlayer() {
  const asset = useVideoPlayerState((state) => state.asset);
  const isFilmRunning = useVideoPlayerState(({ playerStatus }) => playerStatus === PLAYER_STATUS.VIDEO_START);
  // A film that goes on after a reload doesn't begin again.
  const [hasFilmBegun, setHasFilmBegun] = useState(isFilmRunning);
  // Set during rendering, so React renders again at once, before the children see the old value;
  // the second condition ends the loop. Nothing sets it back: if the status goes from VIDEO_START
  // to PLAYER_READY, the flag stays true and AppropriatenessTags stays mounted.
  if (isFilmRunning && !hasFilmBegun) setHasFilmBegun(true);
  // VideoElement is mounted in the first render, while the heavier tree of controls waits out the
  // delay.
  const hasControls = useIsOverdue(true, CONTROLS_DELAY);
  const isPlayingAds = useVideoPlayerState((state) => state.isPlayingAds);
  const isMainContent = useVideoPlayerState(({ content }) => content?.type === ContentType.MAIN);
  useInternetLostDuringPlayback();
  usePlayWhenShown();

  // Later siblings lie on top, so the order matters: the film comes first, then the surface with
  // its controls, then the modals above both.
  return (
    <View style={StyleSheet.absoluteFill}>
      <StatusBar hidden />
      <PlaylistFollower />
      <VideoElement />
      {hasControls && (
        <>
          <PictureSurface>
            <AirplayCastInfo />
            {hasFilmBegun && <AppropriatenessTags asset={asset} />}
            <PlayerControlsOverlay />
            {isPlayingAds && <AdsCounter />}
            {isMainContent && <PlayerSkipFrames />}
          </PictureSurface>
          <ModalsWrapper />
          <PlayerMediaControls />
        </>
      )}
    </View>
  );
}

/** On its own, so that only it renders every second. */
function PlaylistFollower() {
  const { setVideoTime, setActivePlaylist } = useVideoPlayerContext();
  // There may be no assetPlayback, as with a downloaded file. The empty object then leaves
  // playlist and frames undefined, and the hook below is still called, since hooks may not be
  // skipped.
  const { playlist, frames } = useVideoPlayerState(({ assetPlayback }) => assetPlayback) ?? {};
  const currentSecond = useVideoPlayerState((state) => state.currentSecond);
  const activePlaylist = useVideoPlayerState((state) => state.activePlaylist);
  const isFinished = useVideoPlayerState((state) => state.isFinished);
  useVideoPlaylist({
    assetPlaylists: playlist,
    frames,
    currentSecond,
    activePlaylist,
    setVideoTime,
    setActivePlaylist,
    isFinished,
  });
  return null;
}
