/*
 * Shows the plans on sale, one interval at a time, or whatever stands in for them: the offline
 * page, a loader or an empty page. The screen fetches the plans and picks among these, PlanList
 * keeps the chosen tab and draws the tiles of its interval, and NoPlans explains why there are
 * none. The loader appears only while nothing has been fetched yet, so loading again leaves the
 * list and its chosen tab in place.
 */
import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';
import { selectIsOnline } from '@/core/settings/selectors';
import { ProfileInterests } from '@/profiles/interests/ProfileInterests';
import { RetryButton } from '@/ui/buttons/RetryButton';
import { FlatListRef } from '@/ui/common/FlatListRef';
import { Loader } from '@/ui/common/Loader';
import { EmptyPage } from '@/ui/frames/EmptyPage';
import { Header } from '@/ui/frames/Header';
import { Icon } from '@/ui/icons/Icon';
import { OfflinePage } from '@/ui/shell/OfflinePage';
import { Tabs, TabsVariant } from '@/ui/tabs/Tabs';
import { StyledText } from '@/ui/theme/StyledText';
import { PlanScreenTile } from './PlanScreenTile';
import { getPlanOptionId } from './plans/planOptions';
import { useFetchPlans } from './plans/useFetchPlans';

const MARGIN = 25;
/**
 * The row of tabs is as wide as their number asks for: three tabs make 300. On a narrower screen
 * the maxWidth in the style holds it to the screen's width.
 */
const TAB_WIDTH = 100;

/**
 * The body's maxWidth includes the margins at both sides: 600 + 2 * 25 = 650, which leaves 600 for
 * the tiles.
 */
const looks = {
  page: { flex: 1, alignItems: 'center' },
  header: { width: '100%' },
  loader: { flex: 1, justifyContent: 'center', paddingBottom: 80 },
  body: { flex: 1, width: '100%', maxWidth: 600 + 2 * MARGIN },
  interests: { marginHorizontal: MARGIN, marginBottom: 20 },
  tabs: { alignSelf: 'center', maxWidth: '100%', marginBottom: MARGIN },
  list: { paddingHorizontal: MARGIN, paddingBottom: 230 },
  nothing: { textAlign: 'center', opacity: 0.6 },
} as const;

/** What there is to buy. */
export function PlanScreen() {
  const { t } = useTranslation();
  const { top } = useSafeAreaInsets();
  const isOnline = useSelector(selectIsOnline);
  const { plansByInterval, isLoadingPlans, ...plans } = useFetchPlans(useIsFocused());

  // Has to stay below the hooks: React needs them called in the same order in every render, with a
  // connection or without.
  if (!isOnline) return <OfflinePage />;
  return (
    <View style={[looks.page, { paddingTop: top }]}>
      <View style={looks.header}>
        <Header label={t('planSelector.pricingPlans')} hideBackButton />
      </View>
      {isLoadingPlans && !plansByInterval ? (
        <View style={looks.loader}>
          <Loader size="large" />
        </View>
      ) : (
        <View style={looks.body}>
          <ProfileInterests style={looks.interests} />
          {plansByInterval ? (
            <PlanList plansByInterval={plansByInterval} tabs={plans.tabs} />
          ) : (
            <NoPlans hasFailed={plans.hasFailed} onRetry={plans.refresh} />
          )}
        </View>
      )}
    </View>
  );
}

/**
 * Taken from the hook's own result, so that a change there shows up here as a type error.
 */
type FetchedPlans = ReturnType<typeof useFetchPlans>;

/**
 * PlanScreen renders the list only once there are plans, hence the type without null or undefined.
 */
interface PlanListProps extends Pick<FetchedPlans, 'tabs'> {
  plansByInterval: NonNullable<FetchedPlans['plansByInterval']>;
}

function PlanList({ plansByInterval, tabs }: PlanListProps) {
  const { t } = useTranslation();
  const [chosenTab, setChosenTab] = useState<string>();
  // findIndex gives -1 as long as no tab has been chosen, or when the chosen one is gone after
  // another fetch; Math.max turns that into 0, the first tab. Since the state holds the tab's
  // value and not its position, the choice also survives a new order of the tabs.
  const selectedTabIndex = Math.max(
    0,
    tabs.findIndex(({ value }) => value === chosenTab),
  );
  const interval = tabs[selectedTabIndex]?.value ?? '';
  return (
    <>
      <View style={[looks.tabs, { width: tabs.length * TAB_WIDTH }]}>
        <Tabs
          variant={TabsVariant.PLAN_VIEW}
          tabs={tabs}
          selectedTabIndex={selectedTabIndex}
          onTabPress={(index) => setChosenTab(tabs[index]?.value)}
        />
      </View>
      <FlatListRef
        // A new list begins at its top.
        key={interval}
        // Nothing in it takes the focus, without which some browsers' keys don't scroll it.
        tabIndex={0}
        role="group"
        aria-label={t('planSelector.pricingPlans')}
        data={plansByInterval[interval]}
        keyExtractor={getPlanOptionId}
        renderItem={({ item, index }) => <PlanScreenTile plan={item} index={index} />}
        ListEmptyComponent={
          <StyledText style={looks.nothing}>{t('planSelector.noPlansAvailable')}</StyledText>
        }
        initialNumToRender={3}
        contentContainerStyle={looks.list}
      />
    </>
  );
}

/**
 * A failed fetch and an empty offer look alike but for the words and the button: only after a
 * failure is there something to try again.
 */
function NoPlans({ hasFailed, onRetry }: { hasFailed: boolean; onRetry: () => void }) {
  const { t } = useTranslation();
  return (
    <EmptyPage
      icon={<Icon name="Crown" width={72} opacity={0.6} />}
      title={t(hasFailed ? 'errors.connectionError' : 'planSelector.noPlansAvailable')}
      description={hasFailed ? t('errors.somethingWentWrong') : undefined}
    >
      {hasFailed && <RetryButton onRetry={onRetry} />}
    </EmptyPage>
  );
}
