/*
 * Draws one choice of the plan strip as a radio button, with a discount badge or a mark for the
 * plan that the user already has. The caller owns the choice and passes it as `active`. That flag
 * sets the border and the strength of the name, and reaches the badge too, which shows its
 * gradient only on the chosen tile.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { DEFAULT_GRADIENT } from '@/common/constants';
import { getDiscountLabel } from '@/payment/plans/priceTexts';
import type { PlanOption } from '@/payment/plans/records';
import { TouchArea } from '@/platform/touchArea';
import type { AppTheme } from '@/ui/theme/AppTheme';
import { StyledText } from '@/ui/theme/StyledText';
import { createStyles, useTheme, useThemedStyles } from '@/ui/theme/useTheme';

interface PlanTileProps {
  name: string;
  /** None for a tile that isn't a plan. */
  plan?: PlanOption;
  active: boolean;
  /**
   * Disables the tile and hides any discount, so the mark and the badge never appear together.
   */
  isCurrentPlan?: boolean;
  onPress: () => void;
  testID: string;
}

/**
 * Margin and border add up to 2 in both states (1 + 1 and 0 + 2), so choosing a tile doesn't move
 * its neighbours. The badge is 22 high (3 + 16 + 3), and its top of -11 puts half of it above the
 * tile. Without a theme, fixed colours step in.
 */
const styles = (theme: AppTheme | undefined) =>
  createStyles({
    tile: {
      alignItems: 'center',
      justifyContent: 'center',
      gap: 6,
      minWidth: 130,
      maxWidth: 240,
      minHeight: 84,
      // Room for the thicker border of the chosen tile.
      margin: 1,
      paddingHorizontal: 18,
      borderWidth: 1,
      borderColor: 'rgba(0, 0, 0, 0.15)',
      borderRadius: 14,
      backgroundColor: 'white',
    },
    active: { margin: 0, borderWidth: 2, borderColor: theme?.colors.base ?? 'black' },
    name: { fontSize: 16, lineHeight: 22, textAlign: 'center', color: 'black' },
    notActive: { opacity: 0.6 },
    current: {
      overflow: 'hidden',
      paddingVertical: 2,
      paddingHorizontal: 8,
      borderRadius: 10,
      fontSize: 11,
      lineHeight: 16,
      color: 'white',
      backgroundColor: 'rgba(0, 0, 0, 0.6)',
    },
    badgePlace: { position: 'absolute', top: -11, left: 0, right: 0, alignItems: 'center' },
    badge: { paddingVertical: 3, paddingHorizontal: 10, borderRadius: 11 },
    badgeLabel: { fontSize: 12, lineHeight: 16, color: theme?.components.promoLabel?.fontColor ?? 'white' },
  });

/**
 * The tile for more plans passes no `plan` and so gets neither badge nor mark.
 */
export function PlanTile({ name, plan, active, isCurrentPlan, onPress, testID }: PlanTileProps) {
  const { t } = useTranslation();
  const looks = useThemedStyles(styles);
  return (
    <TouchArea
      accessibilityRole="radio"
      aria-checked={active}
      disabled={isCurrentPlan}
      onPress={onPress}
      testID={testID}
      style={[looks.tile, active && looks.active]}
    >
      <StyledText weight="bold" numberOfLines={2} style={[looks.name, !active && looks.notActive]}>
        {name}
      </StyledText>
      {isCurrentPlan && (
        <StyledText weight="medium" style={looks.current}>
          {t('planSelector.currentPlan')}
        </StyledText>
      )}
      {plan?.promotion && !isCurrentPlan && (
        <View style={looks.badgePlace}>
          <DiscountBadge discountLabel={getDiscountLabel(plan.promotion, plan.currency)} active={active} />
        </View>
      )}
    </TouchArea>
  );
}

/**
 * Two equal stops, since a gradient takes at least two colours; the result is an even fill.
 */
const FLAT = ['rgba(0, 0, 0, 0.6)', 'rgba(0, 0, 0, 0.6)'] as const;

function DiscountBadge({ discountLabel, active }: { discountLabel?: string; active: boolean }) {
  const looks = useThemedStyles(styles);
  // A theme's gradient may hold fewer than two colours. Then `end` is missing and the flat fill is
  // used even on the chosen tile.
  const [start, end] = useTheme()?.colors.gradient ?? DEFAULT_GRADIENT;
  // A promotion may yield no label, and an empty badge must not show. The hooks stay above this
  // return so that their order holds.
  if (!discountLabel) return null;
  return (
    <LinearGradient
      colors={active && start && end ? [start, end] : FLAT}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 0 }}
      style={looks.badge}
    >
      <StyledText weight="medium" style={looks.badgeLabel}>
        {discountLabel}
      </StyledText>
    </LinearGradient>
  );
}
