import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { Loader } from '@/ui/common/Loader';

const layer = {
  ...StyleSheet.absoluteFill,
  zIndex: 9999,
  alignItems: 'center',
  justifyContent: 'center',
} as const;

/** Above all else in the player, and touches go through it. */
export function LoaderWrapper() {
  const { t } = useTranslation();
  return (
    <View style={layer} pointerEvents="none">
      <Loader size="large" accessibilityLabel={t('chromecast.buffering')} />
    </View>
  );
}
