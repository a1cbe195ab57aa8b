/*
 * Draws one row of an order summary: a tile with a crown, the plan's name above its billing, and
 * the price. The texts are shown as they come, so the caller has to format the price and word the
 * billing.
 */
import { View } from 'react-native';
import { Icon } from '@/ui/icons/Icon';
import type { AppTheme } from '@/ui/theme/AppTheme';
import { StyledText } from '@/ui/theme/StyledText';
import { createStyles, useThemedStyles } from '@/ui/theme/useTheme';

interface OrderedPlanProps {
  name: string;
  billing: string;
  price: string;
}

/**
 * Without a theme the tile has no background, while the texts keep their fixed colours. The plan's
 * block grows, which pushes the price to the far edge; its maxWidth keeps a long name within the
 * row.
 */
const styles = (theme: AppTheme | undefined) =>
  createStyles({
    row: { flexDirection: 'row', alignItems: 'center', gap: 14 },
    tile: {
      alignItems: 'center',
      justifyContent: 'center',
      width: 48,
      height: 48,
      borderRadius: 14,
      backgroundColor: theme?.colors.base,
    },
    // Large texts take a row of their own.
    texts: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 14 },
    plan: { flexGrow: 1, maxWidth: '100%' },
    name: { fontSize: 17, lineHeight: 24, color: 'black' },
    billing: { fontSize: 14, lineHeight: 21, color: 'rgba(0, 0, 0, 0.6)' },
  });

/** What an order's summary is about. */
export function OrderedPlan({ name, billing, price }: OrderedPlanProps) {
  const looks = useThemedStyles(styles);
  return (
    <View style={looks.row}>
      <View style={looks.tile}>
        <Icon name="Crown" color="black" />
      </View>
      <View style={looks.texts}>
        <View style={looks.plan}>
          <StyledText weight="bold" style={looks.name}>
            {name}
          </StyledText>
          <StyledText style={looks.billing}>{billing}</StyledText>
        </View>
        <StyledText style={looks.name}>{price}</StyledText>
      </View>
    </View>
  );
}
