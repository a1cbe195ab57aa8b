import { useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { backKey } from '@/platform/backKey';
import { useLeavePlayer } from '@/player/screen/useLeavePlayer';
import { BUTTON_HEIGHT } from '@/ui/buttons/Button';
import { ControlButton } from './ControlButton';

/** The arrow, which doesn't fill its box, begins where all else over the picture does. */
const besideButtons = { height: BUTTON_HEIGHT, justifyContent: 'center', marginLeft: 5 } as const;

/** Works outside the player's context too: the screen shows it alone while there is no film. */
export function CornerPlayerBackButton() {
  const { t } = useTranslation();
  const leavePlayer = useLeavePlayer();

  useEffect(
    () =>
      backKey.subscribe(() => {
        leavePlayer();
        return true;
      }),
    [leavePlayer],
  );

  return (
    <View style={besideButtons}>
      <ControlButton
        icon="BackArrow"
        size={28}
        label={t('common.goBack')}
        hitSlop={20}
        testID="VideoPlayer__BackButton"
        onPress={leavePlayer}
      />
    </View>
  );
}
