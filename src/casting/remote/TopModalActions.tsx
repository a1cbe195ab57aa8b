/*
 * Draws the head of a modal: the cast icon with the device's name, if the caller wants it, and a
 * button that closes the modal. The name is read even when it isn't displayed, because a hook has
 * to run in every render.
 */
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useDeviceName } from '@/casting/deviceName';
import { CAST_ITEM_ICON_SIZE, DEFAULT_ICON_BUTTON_HIT_SLOP } from '@/common/constants';
import { IconButton } from '@/ui/buttons/IconButton';
import { Icon } from '@/ui/icons/Icon';
import { StyledText } from '@/ui/theme/StyledText';
import { createStyles } from '@/ui/theme/useTheme';

interface TopModalActionsProps {
  onClose: () => void;
  shouldDisplayDeviceName: boolean;
}

/**
 * The device area takes all the free width and is rendered even when it is empty, so the close
 * button stays at the far end of the row whether or not there is a name.
 */
const style = createStyles({
  row: { flexDirection: 'row', alignItems: 'center', paddingLeft: 24, paddingRight: 12 },
  device: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12 },
  name: { flexShrink: 1, fontSize: 16, lineHeight: 23 },
});

export function TopModalActions({ onClose, shouldDisplayDeviceName }: TopModalActionsProps) {
  const { t } = useTranslation();
  const device = useDeviceName();
  return (
    <View style={style.row}>
      <View style={style.device}>
        {shouldDisplayDeviceName && (
          <>
            <Icon name="Cast" width={CAST_ITEM_ICON_SIZE} />
            <StyledText weight="bold" numberOfLines={1} style={style.name}>
              {device}
            </StyledText>
          </>
        )}
      </View>
      <IconButton
        icon={<Icon name="Close" />}
        accessibilityLabel={t('common.close')}
        hitSlop={DEFAULT_ICON_BUTTON_HIT_SLOP}
        testID="Chromecast__Modals__CloseModalButton"
        enablePressOffline
        onPress={onClose}
      />
    </View>
  );
}
