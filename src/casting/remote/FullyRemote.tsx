/*
 * Covers the screen with the remote for one asset: background picture, titles, buttons for tracks
 * and volume, and the playback controls. Which controls appear depends on the content type and on
 * whether ads are playing. One state holds the sheet that is open, and the sheets are drawn inside
 * the same modal, beside the remote rather than within it. Leaving is left to the owner, which is
 * told through `onRemoteMinimalize` by a swipe down, the top buttons or a request to close.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Animated, Modal, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import {
  type Asset,
  AssetType,
  type ContentType,
  type Frame,
  getAssetImageWithType,
  getAssetRootImageWithType,
  ImageType,
} from '@/common/asset';
import { DEFAULT_ICON_BUTTON_HIT_SLOP } from '@/common/constants';
import { useCovering } from '@/platform/doubleTap';
import { playbackSourceService } from '@/player/sources/playbackSourceService';
import { IconButton } from '@/ui/buttons/IconButton';
import { Image } from '@/ui/common/Image';
import { Icon } from '@/ui/icons/Icon';
import { useSwipeDown } from '@/ui/modals/useSwipeDown';
import type { AppTheme } from '@/ui/theme/AppTheme';
import { SpokenText } from '@/ui/theme/SpokenText';
import { StyledText } from '@/ui/theme/StyledText';
import { createStyles, useThemedStyles } from '@/ui/theme/useTheme';
import { ChromecastModals, ChromecastModalType } from './ChromecastModals';
import { isMediaBuffering } from './commands';
import { useMediaStatus } from './mediaStatus';
import { PlaybackControls } from './PlaybackControls';
import { TopActionButtons } from './TopActionButtons';
import { getEpisodeTitle, getTitle } from './title';
import { useIsPlayingAds } from './useIsPlayingAds';

interface FullyRemoteProps {
  asset: Asset;
  /**
   * Passed to the playback source service, which decides with it what may be offered; it may be
   * missing, as the content can be unknown while the asset is known.
   */
  contentType?: ContentType;
  frames?: Frame[];
  onRemoteMinimalize: () => void;
}

/**
 * A function of the theme, which can be undefined; the optional chaining then leaves the text
 * colours unset instead of throwing.
 */
const styles = (theme: AppTheme | undefined) =>
  createStyles({
    // Without `touchAction` a browser would reload the page at a swipe down.
    screen: { flex: 1, alignItems: 'center', backgroundColor: 'black', touchAction: 'none' },
    picture: { ...StyleSheet.absoluteFill, backgroundColor: 'black' },
    space: { flex: 1 },
    titles: { alignItems: 'center', width: '90%', gap: 4 },
    title: { fontSize: 24, lineHeight: 31, textAlign: 'center' },
    episode: { fontSize: 16, lineHeight: 23, textAlign: 'center', color: theme?.colors.white70 },
    actions: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      width: '40%',
      maxWidth: 200,
      marginTop: 24,
    },
    lonely: { justifyContent: 'center' },
    buffering: { height: 25, lineHeight: 25, fontSize: 14, color: theme?.colors.white70 },
  });

/**
 * Colours and locations pair up by index, so both lists need the same length. On a screen 800 high
 * the half black at the top fades out by 160, the picture is clear down to 320, and the shade then
 * deepens until 640 and stays so to the bottom, behind the titles and controls.
 */
const shade = {
  colors: ['rgba(0, 0, 0, 0.5)', 'transparent', 'transparent', 'rgba(0, 0, 0, 0.95)'],
  locations: [0, 0.2, 0.4, 0.8],
} as const;

/** The whole screen as the television's remote. */
export function FullyRemote({ asset, contentType, frames, onRemoteMinimalize }: FullyRemoteProps) {
  useCovering();
  const { t } = useTranslation();
  const looks = useThemedStyles(styles);
  const { bottom } = useSafeAreaInsets();
  // Undefined means that no sheet is open. As a single value it cannot hold two sheets at once.
  const [openModal, setOpenModal] = useState<ChromecastModalType>();
  const isBuffering = useMediaStatus((status) => isMediaBuffering(status?.playerState));
  const isPlayingAds = useIsPlayingAds(frames);
  // While ads play the answer can differ, so both flags are worked out anew on each render.
  // `canSeek` goes on to the playback controls; without `canChangeTracks` the tracks button is
  // left out and the volume button moves to the centre.
  const { canSeek, canChangeTracks } = playbackSourceService({ contentType, isPlayingAds });
  // The handlers and the offset must go on the same view, so that the screen follows the finger
  // that drags it.
  const { panHandlers, translateY } = useSwipeDown(onRemoteMinimalize);
  const episodeTitle = getEpisodeTitle(asset);
  // Also answers the modal's request to close, such as Android's back button: with a sheet open
  // the first press closes just that sheet, and the next one minimizes the remote.
  const closeSheet = () => setOpenModal(undefined);

  // While a sheet is open, `inert` and `aria-hidden` take the remote behind it out of reach for
  // touch, keyboard and screen readers where the platform supports them. The sheets must therefore
  // stay siblings of the animated view: inside it they would be disabled too, and would move with
  // its swipe. The gradient lets touches through because it lies over the picture and does nothing
  // itself.
  return (
    <Modal
      visible
      transparent
      statusBarTranslucent
      animationType="slide"
      supportedOrientations={['portrait', 'landscape']}
      accessibilityLabel={asset.name}
      onRequestClose={openModal ? closeSheet : onRemoteMinimalize}
    >
      <Animated.View
        {...panHandlers}
        {...{ inert: !!openModal }}
        aria-hidden={!!openModal}
        testID="Chromecast__FullRemoteModal"
        style={[looks.screen, { paddingBottom: bottom, transform: [{ translateY }] }]}
      >
        <Image source={{ uri: getBackground(asset) }} style={looks.picture} />
        <LinearGradient {...shade} style={StyleSheet.absoluteFill} pointerEvents="none" />
        <TopActionButtons
          onRemoteMinimalize={onRemoteMinimalize}
          onCastIconPress={() => setOpenModal(ChromecastModalType.FINISH_CONNECTION)}
        />
        <View style={looks.space} />
        <View style={looks.titles}>
          <StyledText accessibilityRole="header" weight="bold" numberOfLines={2} style={looks.title}>
            {getTitle(asset)}
          </StyledText>
          {episodeTitle && (
            <StyledText numberOfLines={1} style={looks.episode}>
              {episodeTitle}
            </StyledText>
          )}
        </View>
        <View style={[looks.actions, !canChangeTracks && looks.lonely]}>
          {canChangeTracks && (
            <IconButton
              icon={<Icon name="Tracks" width={25} />}
              accessibilityLabel={t('chromecast.audioAndSubtitles')}
              hitSlop={DEFAULT_ICON_BUTTON_HIT_SLOP}
              testID="Chromecast__RemoteController__SubtitlesModalButton"
              onPress={() => setOpenModal(ChromecastModalType.SUBTITLES)}
            />
          )}
          <IconButton
            icon={<Icon name="Volume" width={40} />}
            accessibilityLabel={t('chromecast.volume')}
            hitSlop={DEFAULT_ICON_BUTTON_HIT_SLOP}
            testID="Chromecast__RemoteController__VolumeControlModalButton"
            onPress={() => setOpenModal(ChromecastModalType.VOLUME_CHANGE)}
          />
        </View>
        <SpokenText style={looks.buffering}>{isBuffering && t('chromecast.buffering')}</SpokenText>
        <PlaybackControls asset={asset} canSeek={canSeek} />
      </Animated.View>
      {openModal && <ChromecastModals modalType={openModal} onClose={closeSheet} />}
    </Modal>
  );
}

/**
 * An episode takes the picture of its root asset, other types their own. Without an image the
 * result is undefined and the screen stays black behind the text. The size is a suffix of the
 * address, so `a/b` becomes `a/b_1280x720`.
 */
function getBackground(asset: Asset) {
  const find = asset.type === AssetType.EPISODE ? getAssetRootImageWithType : getAssetImageWithType;
  const image = find(asset, ImageType.backgroundCentred);
  return image && `${image.url}_1280x720`;
}
