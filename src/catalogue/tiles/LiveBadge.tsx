import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import type { Asset } from '@/common/asset';
import { isLiveStreamActive } from '@/common/live';
import { StyledText } from '@/ui/theme/StyledText';

const looks = {
  badge: {
    position: 'absolute',
    top: 8,
    left: 8,
    paddingVertical: 4,
    paddingHorizontal: 8,
    borderRadius: 4,
    backgroundColor: '#d81f2a',
  },
  text: { fontSize: 10, lineHeight: 12 },
} as const;

/** Lies in the corner of a tile's picture while its channel or event is on air. */
export const LiveBadge = ({ asset }: { asset: Asset }) => (isLiveStreamActive(asset) ? <Badge /> : null);

function Badge() {
  const { t } = useTranslation();
  return (
    <View style={looks.badge}>
      {/* Larger letters would cover small pictures. */}
      <StyledText weight="bold" maxFontSizeMultiplier={1.2} style={looks.text}>
        {t('asset.live.liveNow')}
      </StyledText>
    </View>
  );
}
