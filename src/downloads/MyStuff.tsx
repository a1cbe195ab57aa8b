import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useGridLayout } from '@/catalogue/tiles/useGridLayout';
import { LinearGradientWrapper } from '@/ui/frames/LinearGradientWrapper';
import { StyledText } from '@/ui/theme/StyledText';
import { Watchlist } from '@/catalogue/watchlist/Watchlist';

const heading = { marginVertical: 20, fontSize: 24, lineHeight: 32 } as const;

export function MyStuff() {
  const { t } = useTranslation();
  const { margin } = useGridLayout();
  const { top } = useSafeAreaInsets();
  return (
    <LinearGradientWrapper>
      <View style={{ flex: 1, paddingTop: top }}>
        <StyledText accessibilityRole="header" weight="bold" style={[heading, { marginHorizontal: margin }]}>
          {t('watchlist.title')}
        </StyledText>
        <Watchlist />
      </View>
    </LinearGradientWrapper>
  );
}
