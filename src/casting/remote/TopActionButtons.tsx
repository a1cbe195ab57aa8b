/*
 * Draws the top row of the remote: a chevron that puts the controls away, and the device's name
 * with the cast icon, which together form one button. What a press does is left to the caller; the
 * row itself reads just the device's name and the window's height.
 */
import { useTranslation } from 'react-i18next';
import { useWindowDimensions, View } from 'react-native';
import { useDeviceName } from '@/casting/deviceName';
import { CAST_ITEM_ICON_SIZE } from '@/common/constants';
import { TouchArea } from '@/platform/touchArea';
import { IconButton } from '@/ui/buttons/IconButton';
import { Icon } from '@/ui/icons/Icon';
import { StyledText } from '@/ui/theme/StyledText';
import { createStyles } from '@/ui/theme/useTheme';

interface TopActionButtonsProps {
  onRemoteMinimalize: () => void;
  onCastIconPress: () => void;
}

/**
 * Both the button and the name may shrink, so a long device name is cut to one line instead of
 * pushing the chevron out of the row.
 */
const style = createStyles({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 20,
    width: '90%',
  },
  device: { flexDirection: 'row', alignItems: 'center', flexShrink: 1, gap: 10 },
  name: { flexShrink: 1, fontSize: 15, lineHeight: 22 },
});

export function TopActionButtons({ onRemoteMinimalize, onCastIconPress }: TopActionButtonsProps) {
  const { t } = useTranslation();
  const device = useDeviceName();
  // The top margin is 8 % of this height, 64 in a window 800 high, and it is worked out again when
  // the window changes, as on rotation.
  const { height } = useWindowDimensions();
  return (
    <View style={[style.row, { marginTop: height * 0.08 }]}>
      <IconButton
        icon={<Icon name="ChevronDown" width={40} />}
        accessibilityLabel={t('chromecast.hideControls')}
        testID="Chromecast__RemoteController__MinimializeControllerButton"
        enablePressOffline
        onPress={onRemoteMinimalize}
      />
      <TouchArea
        accessibilityRole="button"
        hitSlop={10}
        testID="Chromecast__RemoteController__DeviceNameButton"
        onPress={onCastIconPress}
        style={style.device}
      >
        <StyledText weight="medium" numberOfLines={1} style={style.name}>
          {device}
        </StyledText>
        <Icon name="Cast" width={CAST_ITEM_ICON_SIZE} />
      </TouchArea>
    </View>
  );
}
