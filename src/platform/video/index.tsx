/*
 * Plays a film on a phone with react-native-video, translating the app's props for the library and
 * the library's reports for the app. Video gives Film a key, and a new key mounts a new player
 * without the old one's state. Film needs an address first: a stream has it at once, a downloaded
 * film is looked up and nothing is drawn meanwhile. The tracks and picture size from the load
 * report then shape the choice of subtitles, the width limit and the subtitles' room.
 */
import { useEffect, useImperativeHandle, useMemo, useRef, useState } from 'react';
import type { LayoutRectangle } from 'react-native';
import Player, { type OnLoadData, SelectedTrackType, type VideoRef, ViewType } from 'react-native-video';
import { resolutionToBitRate } from '@/common/resolutionToBitRate';
import { os } from '@/platform/os';
import { findAddress } from './findAddress';
import { padSubtitles } from './padSubtitles';
import { findTextTrack, isMendedByItself, toErrorData, toLoadData } from './phoneReports';
import type { PlayerErrorEmitter, VideoProps } from './types';
import { useFreshKey } from './useFreshKey';
import { useLeavingApp } from './useLeavingApp';
import { usePausesElsewhere } from './usePausesElsewhere';

export * from './types';

/** Part of the app on a phone. */
export const preloadVideoEngine = (): void => undefined;
export const warmUpVideoEngine = async (): Promise<void> => undefined;

/** The phones' player sends no events of failures that it survived. */
export const createPlayerErrorEmitter = (): PlayerErrorEmitter | undefined => undefined;

export function Video({ onError, ...props }: VideoProps) {
  const { key, noteFailure } = useFreshKey(props.source);
  return (
    <Film
      key={key}
      {...props}
      onError={(data) => {
        // The failure is noted first, so that a new source set by the caller's onError already
        // comes after it.
        noteFailure();
        onError?.(data);
      }}
    />
  );
}

/**
 * The two underscored props are named here to keep them out of the rest, which is handed on to the
 * library.
 */
function Film({
  ref,
  source,
  startAt,
  buffer,
  maxBitRate,
  maxWidth,
  selectedAudioTrack,
  selectedTextTrack,
  resizeMode = 'contain',
  obeysSilentSwitch,
  mixesWithOthers,
  subtitlesBottom,
  whenSoundRefused: _whenSoundRefused,
  onWaitForClick: _onWaitForClick,
  onLoad,
  onError,
  onPausedElsewhere,
  ...props
}: VideoProps) {
  const player = useRef<VideoRef>(null);
  const leavingApp = useLeavingApp(player, props);
  const pauses = usePausesElsewhere(player, { ...props, onPausedElsewhere });
  const { noteSeek } = pauses;
  const [loaded, setLoaded] = useState<OnLoadData>();
  const [view, setView] = useState<LayoutRectangle>();
  // Until the tracks are known the choice goes out by index. The render after loading replaces it
  // on Android by a title or a language.
  const textTrack = findTextTrack(selectedTextTrack, loaded?.textTracks);
  const { uri, localURL, assetId } = source;
  // Either id will do, since each system uses its own. The width limit is left out even when the
  // lookup ends at the stream's address, because this looks at the ids alone.
  const isDownloaded = !!(localURL || assetId);
  const [address, setAddress] = useState(isDownloaded ? undefined : uri);
  // An iPhone never names the tracks from which the limit is chosen.
  const widthLimit =
    maxWidth && !loaded?.videoTracks?.length && !isDownloaded ? resolutionToBitRate((maxWidth * 9) / 16) : 0;
  // biome-ignore lint/correctness/useExhaustiveDependencies: it says where a new element begins, not where this one is
  const prepared = useMemo(
    () => ({ uri: address, bufferConfig: buffer, startPosition: startAt && startAt * 1000 }),
    [address, buffer],
  );

  useEffect(() => {
    // Once an address is set this does nothing more, so a later change of the source reaches the
    // player through a new element. A rejected lookup needs no catch here: findAddress answers it
    // with the stream's uri.
    if (!address) findAddress({ uri, localURL, assetId }).then(setAddress);
  }, [address, uri, localURL, assetId]);

  useImperativeHandle(
    ref,
    () => ({
      seek(seconds) {
        // The pause watcher learns of the seek before the player can send events about it. While
        // no player is drawn, the seek itself is dropped.
        noteSeek();
        player.current?.seek(seconds);
      },
    }),
    [noteSeek],
  );

  // Must stay below the hooks, because React needs the same ones in each render.
  if (!address) return null;
  // Order matters in the props: a later spread wins over an earlier one, and the props named after
  // the spreads win over them all.
  return (
    <Player
      {...props}
      {...leavingApp}
      {...pauses.props}
      ref={player}
      source={prepared}
      viewType={ViewType.SURFACE}
      maxBitRate={maxBitRate || widthLimit}
      reportBandwidth
      resizeMode={resizeMode}
      subtitleStyle={padSubtitles({
        view,
        picture: loaded?.naturalSize,
        resizeMode,
        bottom: subtitlesBottom,
      })}
      controlsStyles={{ hideLiveBadge: true }}
      ignoreSilentSwitch={obeysSilentSwitch ? 'obey' : 'ignore'}
      disableFocus={mixesWithOthers}
      mixWithOthers={mixesWithOthers ? 'mix' : 'inherit'}
      // Else Android's screen stays on until the battery is empty. An iPhone knows by itself.
      preventsDisplaySleepDuringVideoPlayback={!(props.paused && os() === 'android')}
      // Only the player follows its film to a television.
      allowsExternalPlayback={props.onExternalPlaybackChange !== undefined}
      selectedAudioTrack={
        selectedAudioTrack && { type: SelectedTrackType.INDEX, value: selectedAudioTrack.value }
      }
      selectedTextTrack={{ type: SelectedTrackType[textTrack.by], value: textTrack.value }}
      onLayout={({ nativeEvent }) => setView(nativeEvent.layout)}
      onLoad={(data) => {
        // The library's own report is kept, not the translated one. toLoadData names a track
        // without a title by its language, and findTextTrack would then look for that name as a
        // title, which Android's player doesn't know.
        setLoaded(data);
        onLoad?.(toLoadData(data));
      }}
      onError={(data) => {
        // Leaves before anything is noted, so neither the pause watcher nor Video's onError takes
        // it for a failure.
        if (isMendedByItself(data)) return;
        pauses.noteFailure();
        onError?.(toErrorData(data));
      }}
    />
  );
}
