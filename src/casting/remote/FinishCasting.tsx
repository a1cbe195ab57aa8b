/*
 * Content of the sheet that asks whether to disconnect: a picture of phone and television, a note
 * with the device's name, and the button that ends the connection. It has no way to close its own
 * sheet; the press just calls the shared command, and whatever shows the sheet has to react to the
 * session's end.
 */
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useDeviceName } from '@/casting/deviceName';
import { Button } from '@/ui/buttons/Button';
import { Icon } from '@/ui/icons/Icon';
import { StyledText } from '@/ui/theme/StyledText';
import { createStyles } from '@/ui/theme/useTheme';
import { closeCurrentConnection } from './commands';

/**
 * The illustration fits its width of 220: 52 for the phone, 27 for three dots with two gaps, 92
 * for the television and two gaps of 14 make 199. A radius of half the dot's side makes it round.
 */
const style = createStyles({
  content: { alignItems: 'center', gap: 16, paddingBottom: 28 },
  illustration: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 14,
    width: 220,
    height: 100,
  },
  dots: { flexDirection: 'row', gap: 6 },
  dot: { width: 5, height: 5, borderRadius: 2.5, backgroundColor: 'white' },
  note: { width: '90%', fontSize: 16, lineHeight: 23, textAlign: 'center' },
  button: { width: '90%' },
});

/**
 * The dots grow from 0.3 to full opacity towards the television. The opacity is also their React
 * key, so the values must stay distinct.
 */
export function FinishCasting() {
  const { t } = useTranslation();
  const device = useDeviceName();
  return (
    <View style={style.content}>
      <View style={style.illustration} testID="Chromecast__FinishCastingIcon">
        <Icon name="Phone" width={52} />
        <View style={style.dots}>
          {[0.3, 0.6, 1].map((opacity) => (
            <View key={opacity} style={[style.dot, { opacity }]} />
          ))}
        </View>
        <Icon name="Tv" width={92} />
      </View>
      <StyledText style={style.note}>{t('chromecast.castingTo', { device })}</StyledText>
      <Button
        outerContainerStyles={style.button}
        testID="Chromecast__FinishCastingModal__DisconnectButton"
        enablePressOffline
        onPress={closeCurrentConnection}
      >
        {t('chromecast.disconnect')}
      </Button>
    </View>
  );
}
