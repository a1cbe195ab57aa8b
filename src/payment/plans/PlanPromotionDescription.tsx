/*
 * Draws a speech bubble that explains a plan's introductory price, or nothing when there is none
 * to explain. The sentence is built first, as a list in which plain text and prices alternate, and
 * the rendering relies on that order to set the prices in bold. The amounts come ready-made from
 * displayPrice.
 */
import { View } from 'react-native';
import { StyledText } from '@/ui/theme/StyledText';
import { describePeriod, displayPrice } from './priceTexts';
import type { PlanOption } from './records';

/** The colour of the texts' background: "dark" text is for a light one. */
export type TextTheme = 'dark' | 'light';

interface PlanPromotionDescriptionProps {
  plan?: PlanOption;
  theme?: TextTheme;
}

const looks = {
  dark: { box: 'rgba(0, 0, 0, 0.04)', border: 'rgba(0, 0, 0, 0.12)', text: 'black' },
  light: { box: 'transparent', border: 'rgba(255, 255, 255, 0.2)', text: 'white' },
} as const;

/** Says what an introductory price means for the viewer. */
export function PlanPromotionDescription({ plan, theme = 'dark' }: PlanPromotionDescriptionProps) {
  // Undefined without a plan, and also for a plan without a promotion or with a payment mode that
  // isn't listed below, so callers may render this for any option.
  const sentence = plan && describePromotion(plan);
  if (!sentence) return null;
  const { box, border, text } = looks[theme];
  return (
    <View
      style={{
        marginBottom: 20,
        padding: 12,
        borderWidth: 1,
        borderRadius: 8,
        borderColor: border,
        backgroundColor: box,
      }}
    >
      <View
        style={{
          position: 'absolute',
          top: -6,
          left: 20,
          width: 10,
          height: 10,
          borderTopWidth: 1,
          borderLeftWidth: 1,
          borderColor: border,
          transform: [{ rotate: '45deg' }],
        }}
      />
      <StyledText style={{ fontSize: 11, lineHeight: 16, color: text }}>
        {sentence.map((part, index) =>
          index % 2 ? (
            <StyledText key={index} weight="bold" style={{ color: text }}>
              {part}
            </StyledText>
          ) : (
            part
          ),
        )}
      </StyledText>
    </View>
  );
}

/** Every second part is a price. */
function describePromotion(plan: PlanOption) {
  const { discountPrice, discountPriceWithInterval, originalPriceWithInterval } = displayPrice(plan);
  // The defaults keep describePeriod working for a plan without a promotion, as the period is
  // worded before the switch finds that there is nothing to say.
  const { introductoryPriceNumberOfPeriods: count = 1, introductoryPriceSubscriptionPeriod: unit = '' } =
    plan.promotion ?? {};
  // Starts with a price, so the text that is put before it has to end on an even index, or bold
  // and plain would change places.
  const end = [originalPriceWithInterval, '. You may cancel at any time'];
  const period = describePeriod(count, unit);
  switch (plan.promotion?.introductoryPricePaymentMode) {
    case 'PAYASYOUGO':
      return [
        'You will be charged ',
        discountPriceWithInterval,
        ` during the first ${period} and then `,
        ...end,
      ];
    // Paid once, so the price stands without an interval and the period is counted even when
    // single: "for the 1 month", where the case above says "during the first month".
    case 'PAYUPFRONT':
      return [
        'You will be charged ',
        discountPrice,
        ` for the ${describePeriod(count, unit, true)} and then `,
        ...end,
      ];
    case 'FREETRIAL':
      return [`You won't be charged until after the first ${period} and then you will be charged `, ...end];
    default:
      return undefined;
  }
}
