/*
 * Shows the sheet in which the viewer picks a television. The devices, the current attempt and the
 * function that starts a session come from the connection hook; the sheet turns them into rows and
 * hands back the device that is pressed. Closing it by hand also resumes the film, while a
 * successful connection hides it from outside and leaves the film as it is.
 */
import { useSyncExternalStore } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { type CastDevice, CastState, cast } from '@/platform/cast';
import { links } from '@/platform/links';
import { useVideoPlayerContext } from '@/player/state/VideoPlayerContext';
import { LinkButton } from '@/ui/buttons/LinkButton';
import { ScrollViewRef } from '@/ui/common/ScrollViewRef';
import { BottomModal } from '@/ui/modals/BottomModal';
import type { AppTheme } from '@/ui/theme/AppTheme';
import { StyledText } from '@/ui/theme/StyledText';
import { createStyles, useThemedStyles } from '@/ui/theme/useTheme';
import { DeviceItem } from './DeviceItem';
import { NoDevices } from './NoDevices';
import type { Attempt } from './useChromecastConnection';

interface DeviceSelectorModalProps {
  chromecastDevices: CastDevice[];
  /**
   * While this is undefined, no row counts as chosen, connecting or failed.
   */
  attempt?: Attempt;
  startNewChromecastSession: (device: CastDevice) => void;
}

const styles = (theme: AppTheme | undefined) =>
  createStyles({
    sheet: { width: '90%', height: '50%', minHeight: 240, backgroundColor: theme?.colors.background },
    content: { paddingHorizontal: 24, paddingBottom: 24 },
    header: { marginBottom: 12, fontSize: 18, lineHeight: 25 },
    link: { fontSize: 14, lineHeight: 20, color: theme?.colors.white70, textDecorationLine: 'underline' },
    linkArea: { alignSelf: 'flex-start', paddingVertical: 12 },
  });

/** The televisions around. */
export function DeviceSelectorModal({
  chromecastDevices,
  attempt,
  startNewChromecastSession,
}: DeviceSelectorModalProps) {
  const { t } = useTranslation();
  const looks = useThemedStyles(styles);
  const player = useVideoPlayerContext();
  const state = useSyncExternalStore(cast.state.subscribe, cast.state.current);
  // Both sources have to agree: once the cast state reports that no devices are available, entries
  // still in the list are not offered.
  const hasDevices = chromecastDevices.length > 0 && state !== CastState.NO_DEVICES_AVAILABLE;
  // Held in a constant so that the check in the markup still narrows its type inside the press
  // handler.
  const { televisionUrl } = cast;

  // Opening the sheet had paused the film, so leaving without a television has to undo both.
  const close = () => {
    player.setChromecastDeviceSelectorModalVisibility(false);
    player.setIsPaused(false);
  };

  return (
    <BottomModal isVisible onClose={close} label={t('chromecast.selectDevice')} sheetStyle={looks.sheet}>
      <ScrollViewRef contentContainerStyle={looks.content} testID="Chromecast__DeviceSelectorModal">
        {hasDevices ? (
          <>
            <StyledText accessibilityRole="header" weight="bold" style={looks.header}>
              {t('chromecast.selectDevice')}
            </StyledText>
            {chromecastDevices.map((device) => {
              // With an attempt at 'tv-2' that has failed, the row of 'tv-2' shows the error and
              // can be pressed again, while 'tv-3' shows neither error nor loader. Before the
              // failure 'tv-2' shows the loader and is disabled.
              const { isConnectionError = false } = attempt ?? {};
              const isChosen = device.deviceId === attempt?.deviceId;
              const isConnecting = isChosen && !isConnectionError;
              return (
                <DeviceItem
                  key={device.deviceId}
                  device={device}
                  isConnecting={isConnecting}
                  hasFailed={isChosen && isConnectionError}
                  disabled={isConnecting}
                  onPress={startNewChromecastSession}
                />
              );
            })}
          </>
        ) : (
          <NoDevices />
        )}
        {televisionUrl && (
          <View style={looks.linkArea}>
            <LinkButton
              testID="Chromecast__OpenTelevisionButton"
              style={looks.link}
              hitSlop={8}
              onPress={() => void links.open(televisionUrl)}
            >
              {t('chromecast.openTelevision')}
            </LinkButton>
          </View>
        )}
      </ScrollViewRef>
    </BottomModal>
  );
}
