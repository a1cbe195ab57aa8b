/*
 * Draws one film in a box of fitting shape, with a picture, loader or error over it and the
 * buttons that the props ask for. The player comes from the host's videoCallback and is steered by
 * what it is passed: useIsPaused and useIsMuted derive paused and muted from the store, the
 * navigation state and the props. The player is mounted once the film may play and is not taken
 * away by a later pause. Its reports of loading, size and errors flow back into local state, which
 * chooses what lies over the film.
 */
import { useNavigationState } from '@react-navigation/native';
import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRetryOnline } from '@/core/settings/useRetryOnline';
import { Picture } from '@/platform/picture';
import { TouchArea } from '@/platform/touchArea';
import { FeedScreenNames } from '../../client/screenNames';
import { STYLES } from '../../client/theme';
import { useCXFeed } from '../../screens/startup/CXFeedContext';
import { useIsInFront } from '../../screens/startup/useIsInFront';
import { useAppDispatch, useAppSelector } from '../../store/ContextProvider';
import { CancelButton } from '../kit/CancelButton';
import { CXIcon } from '../kit/CXIcon';
import { CXLoader } from '../kit/CXLoader';
import { MissingMedia } from '../kit/MissingMedia';
import { OpenArea } from '../kit/OpenArea';
import type { CXVideoProps } from '../kit/props';
import { keepShape, shapeOf } from '../kit/shapes';

interface FeedVideoProps extends CXVideoProps {
  /** Shown until the film is first played: a list of films loads none of them. */
  thumbnailUrl?: string;
  /** Of a post that is being written. */
  isPreview?: boolean;
}

const looks = StyleSheet.create({
  // Phones keep the shape at the greatest height, and would make the box narrower.
  box: { width: '100%', minWidth: '100%', maxHeight: 560, overflow: 'hidden' },
  filling: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 },
  centred: { alignItems: 'center', justifyContent: 'center' },
  mute: {
    position: 'absolute',
    right: 12,
    bottom: 12,
    width: 44,
    height: 44,
    borderRadius: 22,
    backgroundColor: 'rgba(0, 0, 0, 0.55)',
  },
  start: { width: 64, height: 64, borderRadius: 32, backgroundColor: 'rgba(0, 0, 0, 0.55)' },
});

/** A film of a post. Whether it plays is no state of its own: it follows from what the viewer sees. */
export const CXVideo = memo(function CXVideo(props: FeedVideoProps) {
  const { videoUrl = '', thumbnailUrl, autoPlay, boxFit = 'contain', videoStyle, onCancel } = props;
  const { videoCallback } = useCXFeed();
  const isMuted = useIsMuted();
  // Matters only without autoPlay, where the film waits for a first press.
  const [isStopped, setIsStopped] = useState(true);
  // Has to be known before isWanted is set up, since the first answer decides whether the player
  // is mounted at once.
  const paused = useIsPaused(props, isStopped);
  // A picked film has no picture but its own.
  const [isWanted, setIsWanted] = useState(!paused || !!props.isPreview);
  // Set while rendering, so React renders again with the player included. Nothing turns isWanted
  // back to false, and checking it here keeps this from repeating.
  if (!paused && !isWanted) setIsWanted(true);
  const [loading, setLoading] = useState(true);
  const [hasFailed, setHasFailed] = useState(false);
  useRetryOnline(hasFailed, () => setHasFailed(false));
  // The box uses this shape unless the props give an aspectRatio other than 0.
  const [shape, setShape] = useState(shapeOf(videoUrl));

  // Both the thumbnail and the film report their size here. keepShape must come first, because the
  // state is then read back through shapeOf with the same URL.
  function findShape(size: { width: number; height: number }) {
    keepShape(videoUrl, size);
    setShape(shapeOf(videoUrl));
    props.onShape?.();
  }

  const { DARK } = STYLES.$BACKGROUND_COLORS;
  return (
    <View
      style={[looks.box, { aspectRatio: props.aspectRatio || shape, backgroundColor: DARK }, props.boxStyle]}
    >
      {isWanted &&
        videoCallback?.({
          paused,
          source: videoUrl,
          muted: isMuted,
          repeat: props.looping ?? true,
          resizeMode: boxFit,
          ignoreSilentSwitch: 'obey',
          playInBackground: false,
          playWhenInactive: false,
          style: [looks.filling, videoStyle],
          // A load that succeeds after an error takes the error view away again.
          onLoad: ({ naturalSize }) => {
            setHasFailed(false);
            findShape(naturalSize);
          },
          setLoading,
          onError: () => setHasFailed(true),
        })}
      {loading && !!thumbnailUrl && (
        <Picture
          source={{ uri: thumbnailUrl }}
          contentFit={boxFit}
          style={looks.filling}
          onLoad={findShape}
        />
      )}
      {isWanted && loading && !hasFailed && (
        <View pointerEvents="none" style={[looks.filling, looks.centred]}>
          {props.loaderWidget ?? <CXLoader {...STYLES.$LOADER_STYLE.loader} />}
        </View>
      )}
      {hasFailed && (props.errorWidget ?? <MissingMedia />)}
      <OpenArea onOpen={props.onOpen} openLabel={props.openLabel} />
      {!autoPlay && !hasFailed && (
        <StartButton {...props} isStopped={isStopped} onPress={() => setIsStopped(!isStopped)} />
      )}
      {props.showMuteUnmute && !hasFailed && <MuteButton />}
      {props.showCancel && (
        <CancelButton {...props.cancelButton} onCancel={onCancel && (() => onCancel(videoUrl))} />
      )}
    </View>
  );
});

/** One film at a time, and none where the viewer doesn't see it. */
function useIsPaused(props: FeedVideoProps, isStopped: boolean) {
  const { autoPlay, videoInFeed, postId, videoInCarousel, currentVideoInCarousel, videoUrl, isPreview } =
    props;
  const isInFront = useIsInFront();
  const isWriting = useAppSelector(({ feed }) => feed.flowToCreatePostScreen);
  const isPaused = useAppSelector(({ feed }) => feed.pauseStatus);
  const isPostInView = useAppSelector(({ feed }) => feed.autoPlayVideoPostId === postId);
  // True on a screen directly over the feed, except the one where a post is written.
  const isOverFeed = useNavigationState(
    ({ routes }) =>
      routes.at(-2)?.name === FeedScreenNames.UNIVERSAL_FEED &&
      routes.at(-1)?.name !== FeedScreenNames.CREATE_POST,
  );
  // A preview may play although this hook says it isn't in front, but the checks below still hold
  // for it.
  if (!isInFront && !isPreview) return true;
  if (isWriting) return true;
  // pauseStatus stops films on a screen over the feed; for those in the feed itself it is passed
  // over.
  if (isPaused && isOverFeed) return true;
  // Without autoPlay the button alone decides from here on, so neither the post in view nor the
  // carousel page counts.
  if (!autoPlay) return isStopped;
  if (videoInFeed && !isPostInView) return true;
  // In a carousel the URL tells which film is current: while 'a' is current, the film with URL 'b'
  // stays paused.
  return !!videoInCarousel && currentVideoInCarousel !== videoUrl;
}

/** The viewer's choice holds for all films; other screens over the list silence them too. */
const useIsMuted = () =>
  useAppSelector(
    ({ feed }) =>
      feed.muteStatus ||
      feed.reportModalOpenedInPostDetail ||
      feed.flowToCarouselScreen ||
      feed.flowToPostDetailScreen,
  );

function MuteButton() {
  const dispatch = useAppDispatch();
  // This is the viewer's choice, not the result of useIsMuted. While another screen silences the
  // film, the label still follows what was chosen.
  const mute = useAppSelector(({ feed }) => feed.muteStatus);
  return (
    <TouchArea
      accessibilityRole="button"
      accessibilityLabel={mute ? 'Sound on' : 'Sound off'}
      testID="Post__MuteButton"
      onPress={() => dispatch({ type: 'SET_MUTED_STATE', body: { mute: !mute } })}
      style={[looks.mute, looks.centred]}
    >
      <CXIcon drawing={mute ? 'VolumeOff' : 'Volume'} color="white" width={22} height={22} />
    </TouchArea>
  );
}

interface StartButtonProps extends FeedVideoProps {
  isStopped: boolean;
  onPress(): void;
}

/**
 * Lies after OpenArea and fills the box, so a press on the film starts or pauses it. MuteButton
 * and the cancel button come later and stay within reach above it. The icon names what a press
 * will do: Play while stopped.
 */
function StartButton({ isStopped, onPress, playButton, pauseButton }: StartButtonProps) {
  return (
    <TouchArea
      accessibilityRole="button"
      accessibilityLabel={isStopped ? 'Play' : 'Pause'}
      testID="Post__PlayPauseButton"
      onPress={onPress}
      style={[looks.filling, looks.centred]}
    >
      {(isStopped ? playButton : pauseButton) ?? (
        <View style={[looks.start, looks.centred]}>
          <CXIcon drawing={isStopped ? 'Play' : 'Pause'} color="white" width={30} height={30} />
        </View>
      )}
    </TouchArea>
  );
}
