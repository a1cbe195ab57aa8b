/*
 * Makes the search the first screen of a TabStack. While an upgrade is under way, it also mounts
 * UpgradePlanModal, which draws nothing itself but opens the root's register screen and closes it
 * again when unmounted.
 */
import { useTranslation } from 'react-i18next';
import { useSelector } from 'react-redux';
import { SearchScreenNames } from '@/core/navigation/screenNames';
import { selectUpgradePlan } from '@/core/registration/selectors';
import { SearchView } from './lazyScreens';
import { TabStack } from './TabStack';
import { UpgradePlanModal } from './UpgradePlanModal';

export function SearchStackScreen() {
  const { t } = useTranslation();
  const isUpgrading = useSelector(selectUpgradePlan)?.isUpgrading;
  return (
    <>
      <TabStack
        name={SearchScreenNames.search}
        component={SearchView}
        title={t('mobile.tabNavigator.search')}
      />
      {isUpgrading && <UpgradePlanModal />}
    </>
  );
}
