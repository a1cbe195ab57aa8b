/*
 * Draws the AirPlay and Chromecast buttons over the picture. A press on either pauses the film
 * first; if a downloaded copy is playing, the viewer is then asked whether to go online. After
 * that comes the AirPlay picker, or the sheet of televisions, which opens through a flag in the
 * player's state.
 */
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useSelector } from 'react-redux';
import { selectAirplayConnected } from '@/casting/castingReducer';
import { useCheckIfChromecastInActiveState } from '@/casting/useCheckIfChromecastInActiveState';
import { CAST_ITEM_ICON_SIZE } from '@/common/constants';
import { showAlert } from '@/core/errors/showAlert';
import { selectUserIsAllowedToCast } from '@/core/user/selectors';
import { useVideoPlayerContext } from '@/player/state/VideoPlayerContext';
import { IconButton } from '@/ui/buttons/IconButton';
import { Icon, type IconName } from '@/ui/icons/Icon';
import { useTheme } from '@/ui/theme/useTheme';
import { useAirplayCast } from './useAirplayCast';

/** The icons, which don't fill their boxes, end where all else over the picture does. */
const row = { flexDirection: 'row', alignItems: 'flex-start', gap: 16, marginRight: -11 } as const;

/** The ways to a television, for viewers whose plan has them. */
export function CastButtons() {
  const { t } = useTranslation();
  const player = useVideoPlayerContext();
  const isAllowed = useSelector(selectUserIsAllowedToCast);
  const isAirplayConnected = useSelector(selectAirplayConnected);
  const isCasting = useCheckIfChromecastInActiveState();
  const { shouldDisplayAirplay, onAirplayButtonPress } = useAirplayCast();
  // Stands below the hooks, since their number must stay the same when the plan changes between
  // renders.
  if (!isAllowed) return null;

  /** The viewer may have downloaded the film to save data. */
  const confirmInternetUsage = (onConfirm: () => void) => {
    // A film that is streamed already needs no question, so the way is free at once. Otherwise
    // Cancel resumes the film, which the press had paused.
    if (!player.store.getState().isPlayingDownloadedFile) return onConfirm();
    showAlert({
      title: t('chromecast.confirmInternetUsage'),
      message: t('chromecast.confirmInternetUsageMessage'),
      buttons: [
        { text: t('common.cancel'), style: 'cancel', onPress: () => player.setIsPaused(false) },
        { text: t('common.OK'), onPress: onConfirm },
      ],
    });
  };

  const chooseAirplay = () => {
    // Comes before the question, so that the film stands still while the dialog is open.
    player.setIsPaused(true);
    confirmInternetUsage(onAirplayButtonPress);
  };

  const chooseChromecast = () => {
    player.setIsPaused(true);
    // One way at a time: with AirPlay connected the viewer gets an explanation instead of the
    // sheet, and the film stays paused after OK.
    if (isAirplayConnected) {
      showAlert({
        title: t('chromecast.alreadyConnected'),
        message: t('chromecast.alreadyConnectedMessage'),
        buttons: [{ text: t('common.OK') }],
      });
      return;
    }
    // Sets nothing but the flag; PlayerCasting reads it and loads the connection part when it is
    // first needed.
    confirmInternetUsage(() => player.setChromecastDeviceSelectorModalVisibility(true));
  };

  return (
    <View style={row}>
      {shouldDisplayAirplay && (
        <CastButton
          icon="Airplay"
          label={t('airPlay.choose')}
          isActive={isAirplayConnected}
          testID="VideoPlayer__AirplayTopBarButton"
          onPress={chooseAirplay}
        />
      )}
      <CastButton
        icon="Cast"
        label={t('chromecast.cast')}
        isActive={isCasting}
        testID="VideoPlayer__ChromecastTopBarButton"
        onPress={chooseChromecast}
      />
    </View>
  );
}

interface CastButtonProps {
  icon: IconName;
  label: string;
  isActive: boolean;
  testID: string;
  onPress: () => void;
}

function CastButton({ icon, label, isActive, testID, onPress }: CastButtonProps) {
  const theme = useTheme();
  // The theme's base colour marks a way that is in use, grey one that isn't.
  const color = isActive ? theme?.colors.base : '#bcbcbc';
  return (
    <IconButton
      icon={<Icon name={icon} width={CAST_ITEM_ICON_SIZE} color={color} />}
      accessibilityLabel={label}
      testID={testID}
      onPress={onPress}
    />
  );
}
