/*
 * Draws the small bar that stands for a connected television while the full remote is closed. With
 * an asset it shows picture, title and device, opens the remote on a press and offers play or
 * pause. Without one it shows the device's name, and the press gives way to a button that
 * disconnects. Playback state is read from the media status and commands go straight to the
 * television, so the bar keeps no state of its own.
 */
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useDeviceName } from '@/casting/deviceName';
import { type Asset, AssetType, getAssetImageWithType, ImageType } from '@/common/asset';
import { CAST_ITEM_ICON_SIZE, DEFAULT_ICON_BUTTON_HIT_SLOP } from '@/common/constants';
import { MediaPlayerState } from '@/platform/cast';
import { useCovering } from '@/platform/doubleTap';
import { TouchArea } from '@/platform/touchArea';
import { IconButton } from '@/ui/buttons/IconButton';
import { Image } from '@/ui/common/Image';
import { Loader } from '@/ui/common/Loader';
import { useGetPaddingForHiddenRemoteController } from '@/ui/frames/castPadding';
import { Icon } from '@/ui/icons/Icon';
import type { AppTheme } from '@/ui/theme/AppTheme';
import { StyledText } from '@/ui/theme/StyledText';
import { createStyles, useThemedStyles } from '@/ui/theme/useTheme';
import { closeCurrentConnection, isMediaBuffering, playOrPause } from './commands';
import { useMediaStatus } from './mediaStatus';
import { getTitleInOneLine } from './title';

interface HiddenRemoteProps {
  /** Without one only the device is known: another one cast to it, or the app was started anew. */
  asset?: Asset;
  /**
   * Not called without an asset, because the touch area is then disabled; the owner has no full
   * remote to show in that case.
   */
  onPress: () => void;
}

/**
 * Shared by the bar, its touch area and the square picture, so that the whole height reacts to a
 * press and the picture fills it from edge to edge.
 */
const HEIGHT = 64;

/**
 * `device` replaces the space that the picture would give: without a picture the icon would touch
 * the screen's edge.
 */
const styles = (theme: AppTheme | undefined) =>
  createStyles({
    bar: {
      position: 'absolute',
      left: 0,
      right: 0,
      flexDirection: 'row',
      alignItems: 'center',
      height: HEIGHT,
      paddingRight: 12,
      backgroundColor: 'rgba(28, 28, 30, 0.97)',
    },
    main: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 14, height: HEIGHT },
    picture: { width: HEIGHT, height: HEIGHT },
    device: { paddingLeft: 20 },
    texts: { flex: 1 },
    title: { fontSize: 14, lineHeight: 20 },
    note: { fontSize: 12, lineHeight: 17, color: theme?.colors.white70 },
    actions: { flexDirection: 'row', alignItems: 'center', gap: 8, marginLeft: 12 },
    disconnect: { marginRight: 8, fontSize: 14, lineHeight: 20 },
  });

/** The bar above the tabs. */
export function HiddenRemote({ asset, onPress }: HiddenRemoteProps) {
  useCovering();
  const { t } = useTranslation();
  const looks = useThemedStyles(styles);
  // Computed outside the style sheet, since the bar is positioned absolutely and has to be lifted
  // by an amount known at render time.
  const bottom = useGetPaddingForHiddenRemoteController();
  const device = useDeviceName();
  // Adds a loader beside the button but does not disable it, unlike the large button of the full
  // remote.
  const isBuffering = useMediaStatus((status) => isMediaBuffering(status?.playerState));

  // The actions lie beside the touch area and not inside it, so pressing play or disconnect does
  // not also open the remote. The two lines of text change places with the asset: a bold title
  // stands above the device note, while without one the small label comes first and the device's
  // name is the bold line. The disconnect button must be outside for another reason as well: the
  // touch area is disabled exactly when that button is shown.
  return (
    <View style={[looks.bar, { bottom }]}>
      <TouchArea
        accessibilityRole="button"
        disabled={!asset}
        testID="Chromecast__MinimalizedController"
        onPress={onPress}
        style={[looks.main, !asset && looks.device]}
      >
        {asset ? (
          <Image source={{ uri: getPicture(asset) }} style={looks.picture} />
        ) : (
          <Icon name="Cast" width={CAST_ITEM_ICON_SIZE} />
        )}
        <View style={looks.texts}>
          {asset ? (
            <>
              <StyledText weight="bold" numberOfLines={1} style={looks.title}>
                {getTitleInOneLine(asset)}
              </StyledText>
              <StyledText numberOfLines={1} style={looks.note}>
                {t('chromecast.castingTo', { device })}
              </StyledText>
            </>
          ) : (
            <>
              <StyledText numberOfLines={1} style={looks.note}>
                {t('chromecast.connectedTo')}
              </StyledText>
              <StyledText weight="bold" numberOfLines={1} style={looks.title}>
                {device}
              </StyledText>
            </>
          )}
        </View>
      </TouchArea>
      <View style={looks.actions}>
        {isBuffering && <Loader size="small" />}
        {asset ? (
          <PlayPauseButton />
        ) : (
          <TouchArea
            testID="Chromecast__MinimalizedController__DisconnectButton"
            accessibilityRole="button"
            hitSlop={15}
            onPress={closeCurrentConnection}
          >
            <StyledText weight="medium" style={looks.disconnect}>
              {t('chromecast.disconnect')}
            </StyledText>
          </TouchArea>
        )}
      </View>
    </View>
  );
}

/**
 * A component of its own, so the paused state is subscribed to just while an asset is shown.
 */
function PlayPauseButton() {
  const { t } = useTranslation();
  // Only PAUSED gives the play icon. Buffering, idle and a missing status all show pause, so the
  // icon does not flicker to play while the film loads.
  const isPaused = useMediaStatus((status) => status?.playerState === MediaPlayerState.PAUSED);
  return (
    <IconButton
      icon={<Icon name={isPaused ? 'Play' : 'Pause'} width={30} />}
      accessibilityLabel={isPaused ? t('player.play') : t('player.pause')}
      hitSlop={DEFAULT_ICON_BUTTON_HIT_SLOP}
      testID="Chromecast__MinimalizedController__PlayPauseButton"
      onPress={playOrPause}
    />
  );
}

/**
 * Movies use the centred background and other types the `child` image. The result is undefined
 * when the asset has no such image; otherwise the size is appended, as in `a/b_640x360`, and the
 * square style decides how much of that wide picture is seen.
 */
function getPicture(asset: Asset) {
  const type = asset.type === AssetType.MOVIE ? ImageType.backgroundCentred : ImageType.child;
  const image = getAssetImageWithType(asset, type);
  return image && `${image.url}_640x360`;
}
