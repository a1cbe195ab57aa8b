/*
 * Shows one television of the list with its name, a loader while it connects and an error line
 * after a failed try. It keeps no state: the flags come from the caller, which gets the device
 * back on a press.
 */
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { DEVICE_WITHOUT_NAME } from '@/casting/deviceName';
import type { CastDevice } from '@/platform/cast';
import { TouchArea } from '@/platform/touchArea';
import { Loader } from '@/ui/common/Loader';
import { Icon } from '@/ui/icons/Icon';
import type { AppTheme } from '@/ui/theme/AppTheme';
import { SpokenText } from '@/ui/theme/SpokenText';
import { StyledText } from '@/ui/theme/StyledText';
import { createStyles, useThemedStyles } from '@/ui/theme/useTheme';

interface DeviceItemProps {
  device: CastDevice;
  /**
   * The sheet sets this just for the television that is connecting, so the viewer can still change
   * to another one meanwhile.
   */
  disabled: boolean;
  isConnecting: boolean;
  /**
   * Adds the error line but doesn't block the row, so a press can try the same television again.
   */
  hasFailed: boolean;
  onPress: (device: CastDevice) => void;
}

/**
 * Made from the theme because of the error colour; without a theme that colour is left undefined.
 */
const styles = (theme: AppTheme | undefined) =>
  createStyles({
    row: { flexDirection: 'row', alignItems: 'center', gap: 14, minHeight: 52, paddingVertical: 6 },
    pressed: { opacity: 0.6 },
    texts: { flex: 1 },
    name: { fontSize: 16, lineHeight: 23 },
    error: { fontSize: 13, lineHeight: 18, color: theme?.colors.error },
  });

export function DeviceItem({ device, disabled, isConnecting, hasFailed, onPress }: DeviceItemProps) {
  const { t } = useTranslation();
  const looks = useThemedStyles(styles);
  return (
    <TouchArea
      accessibilityRole="button"
      accessibilityState={{ busy: isConnecting, disabled }}
      disabled={disabled}
      testID="Chromecast__DeviceItem"
      onPress={() => onPress(device)}
      style={({ pressed }) => [looks.row, pressed && looks.pressed]}
    >
      <Icon name="Cast" width={17} />
      <View style={looks.texts}>
        <StyledText numberOfLines={1} style={looks.name}>
          {device.friendlyName || DEVICE_WITHOUT_NAME}
        </StyledText>
        {hasFailed && <SpokenText style={looks.error}>{t('errors.connectionError')}</SpokenText>}
      </View>
      {isConnecting && <Loader size="small" testID="Chromecast__DeviceItem__Loader" />}
    </TouchArea>
  );
}
