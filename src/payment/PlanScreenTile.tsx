/*
 * Draws one plan as a card with its name, prices, description and a checked row for each feature.
 * On mounting, the card fades in while it slides to its place from the left; a single animated
 * value from 0 to 1 drives both. The position in the list sets the delay, so the cards come in one
 * after another.
 */
import { useEffect, useRef } from 'react';
import { Animated, View } from 'react-native';
import { Icon } from '@/ui/icons/Icon';
import { StyledText } from '@/ui/theme/StyledText';
import { createStyles, useTheme } from '@/ui/theme/useTheme';
import { PlanPrices } from './plans/PlanPrices';
import type { PlanOption } from './plans/records';

const DURATION = 400;
/** Between one tile and the next. */
const DELAY = 200;
const START_X = -100;

const looks = createStyles({
  card: {
    marginBottom: 25,
    padding: 25,
    overflow: 'hidden',
    borderRadius: 8,
    backgroundColor: 'rgba(255, 255, 255, 0.06)',
  },
  name: { marginBottom: 4, fontSize: 22, lineHeight: 30 },
  description: { marginVertical: 20, fontSize: 13, lineHeight: 20, color: 'rgba(255, 255, 255, 0.7)' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 40, paddingVertical: 8 },
  divider: { borderTopWidth: 1, borderColor: 'rgba(255, 255, 255, 0.1)' },
  feature: { flex: 1, fontSize: 12, lineHeight: 17, color: 'rgba(255, 255, 255, 0.7)' },
});

export function PlanScreenTile({ plan, index }: { plan: PlanOption; index: number }) {
  const base = useTheme()?.colors.base;
  // Kept in a ref, as a new value at each render would put the card back to invisible.
  const entry = useRef(new Animated.Value(0)).current;
  // Halfway, at 0.5, the card is still 50 to the left of its place.
  const translateX = entry.interpolate({ inputRange: [0, 1], outputRange: [START_X, 0] });
  const { quality = [], details = [] } = plan;
  // A height of 720 becomes '720p'; empty details are dropped, so they get no row with a lone
  // check mark.
  const features = [...quality.map((height) => `${height}p`), ...details].filter(Boolean);

  useEffect(() => {
    // The third card, at index 2, waits 400 ms and has arrived after 800.
    const animation = Animated.timing(entry, {
      toValue: 1,
      duration: DURATION,
      delay: index * DELAY,
      useNativeDriver: true,
    });
    animation.start();
    return () => animation.stop();
  }, [entry, index]);

  return (
    <Animated.View style={[looks.card, { opacity: entry, transform: [{ translateX }] }]}>
      <StyledText accessibilityRole="header" aria-level={2} weight="bold" style={looks.name}>
        {plan.name}
      </StyledText>
      <PlanPrices plan={plan} theme="light" />
      {!!plan.description && <StyledText style={looks.description}>{plan.description}</StyledText>}
      {features.map((feature, position) => (
        <View key={feature} style={[looks.row, position > 0 && looks.divider]}>
          <Icon name="Check" width={18} color={base} />
          <StyledText style={looks.feature}>{feature}</StyledText>
        </View>
      ))}
    </Animated.View>
  );
}
