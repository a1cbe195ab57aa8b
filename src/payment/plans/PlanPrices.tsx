/*
 * Shows what a plan option costs: the price to pay now in bold with its billing period, and above
 * it the regular price struck through when an introductory one replaces it. The explanation of the
 * promotion follows below.
 */
import { View } from 'react-native';
import { StyledText } from '@/ui/theme/StyledText';
import { PlanPromotionDescription, type TextTheme } from './PlanPromotionDescription';
import { displayPrice } from './priceTexts';
import type { PlanOption } from './records';

interface PlanPricesProps {
  plan?: PlanOption;
  /** "dark" text is for a light background. */
  theme?: TextTheme;
}

export function PlanPrices({ plan, theme = 'dark' }: PlanPricesProps) {
  if (!plan) return null;
  // For a free trial discountPrice is empty, so nothing is struck through and the regular price
  // takes the bold place.
  const { originalPrice, discountPrice, interval } = displayPrice(plan);
  const color = theme === 'dark' ? 'black' : 'white';
  return (
    <View>
      {!!discountPrice && (
        <StyledText
          style={{ fontSize: 12, lineHeight: 16, color, opacity: 0.6, textDecorationLine: 'line-through' }}
        >
          {originalPrice}
        </StyledText>
      )}
      <StyledText style={{ fontSize: 14, lineHeight: 26, color }}>
        <StyledText weight="bold" style={{ fontSize: 18, color }}>
          {discountPrice || originalPrice}
        </StyledText>
        {` / ${interval}`}
      </StyledText>
      <PlanPromotionDescription plan={plan} theme={theme} />
    </View>
  );
}
