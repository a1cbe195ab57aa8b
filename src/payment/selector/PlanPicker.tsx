/*
 * Shows the billing periods as tabs and the plans of the chosen one as a strip of tiles that
 * scrolls sideways. It keeps no choice of its own: what is selected comes in with `selection`, and
 * presses go back through its functions.
 */
import { useEffect, useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { ScrollView, View } from 'react-native';
import { getPlanOptionId, isSameOption } from '@/payment/plans/planOptions';
import { Tabs, TabsVariant } from '@/ui/tabs/Tabs';
import { StyledText } from '@/ui/theme/StyledText';
import { PlanTile } from './PlanTile';
import type { PlanSelection } from './usePlanSelection';

/** The billing periods, and the plans of the chosen one side by side. */
export function PlanPicker({ selection }: { selection: PlanSelection }) {
  const { t } = useTranslation();
  const strip = useRef<ScrollView>(null);
  // Choosing a plan changes none of the effect's dependencies, so the strip stays where the viewer
  // scrolled it. Another tab, another number of plans or the coming and going of the last tile
  // sends it back to the start.
  const { tabs, selectedTabIndex, options, selectedPlan, hasMorePlans } = selection;

  // biome-ignore lint/correctness/useExhaustiveDependencies: other plans are shown from their first
  useEffect(
    () => strip.current?.scrollTo({ x: 0, animated: false }),
    [selectedTabIndex, options.length, hasMorePlans],
  );

  // The margin of -24 cancels the form's padding of 24, so tiles scroll to the screen's edge,
  // while the padding of 24 inside lines the first one up with the rest. These numbers must change
  // together. The 20 above leaves room for badges that stick out of the tiles.
  return (
    <View>
      <Tabs
        variant={TabsVariant.PLAN_CARD}
        tabs={tabs}
        selectedTabIndex={selectedTabIndex}
        onTabPress={selection.selectTab}
      />
      <ScrollView
        ref={strip}
        horizontal
        showsHorizontalScrollIndicator={false}
        role="radiogroup"
        aria-label={t('planSelector.selectPlan')}
        style={{ marginHorizontal: -24 }}
        contentContainerStyle={{ gap: 10, paddingHorizontal: 24, paddingTop: 20 }}
      >
        {options.map((option) => (
          <PlanTile
            key={getPlanOptionId(option)}
            name={option.name}
            plan={option}
            active={!!selectedPlan && isSameOption(option, selectedPlan)}
            isCurrentPlan={selection.isCurrent(option)}
            onPress={() => selection.selectPlan(option)}
            testID="AuthRegister__PlanItemButton"
          />
        ))}
        {options.length === 0 && (
          <StyledText style={{ fontSize: 14, lineHeight: 20, color: 'rgba(0, 0, 0, 0.6)' }}>
            {t('planSelector.noPlansAvailable')}
          </StyledText>
        )}
        {hasMorePlans && (
          <PlanTile
            name={t('interest.morePlans')}
            active={selection.isMorePlansSelected}
            onPress={selection.selectMorePlans}
            testID="AuthRegister__InterestsMorePlan"
          />
        )}
      </ScrollView>
    </View>
  );
}
