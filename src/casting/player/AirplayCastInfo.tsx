/*
 * Lays an icon and a line of text over the place of the picture while the store reports an active
 * AirPlay route, and shows nothing otherwise.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { selectAirplayConnected } from '@/casting/castingReducer';
import { Icon } from '@/ui/icons/Icon';
import { colors } from '@/ui/theme/fixedStyles';
import { StyledText } from '@/ui/theme/StyledText';
import { createStyles } from '@/ui/theme/useTheme';

const style = createStyles({
  notice: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', gap: 12 },
  text: { fontSize: 18, lineHeight: 25, textAlign: 'center', color: colors.textLightGray },
});

/** In place of the picture, which is on the television. */
export function AirplayCastInfo() {
  const { t } = useTranslation();
  if (!useSelector(selectAirplayConnected)) return null;
  // The notice fills its whole parent, so touches have to pass through to what lies beneath it.
  return (
    <View style={style.notice} pointerEvents="none">
      <Icon name="Tv" width={80} color={colors.textLightGray} />
      <StyledText style={style.text}>{t('airPlay.casting')}</StyledText>
    </View>
  );
}
