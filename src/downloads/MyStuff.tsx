/*
 * Puts the watchlist and the downloads behind tabs, built anew on each render from the connection
 * and a build setting. One index picks both the marked tab and the content drawn below, so it must
 * always fit the list of that same render.
 */
import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';
import { Watchlist } from '@/catalogue/watchlist/Watchlist';
import { selectIsOnline } from '@/core/settings/selectors';
import { buildSettings } from '@/platform/buildSettings';
import { LinearGradientWrapper } from '@/ui/frames/LinearGradientWrapper';
import { Tabs, TabsVariant } from '@/ui/tabs/Tabs';
import { Download } from './list/Download';

/** The watchlist and the downloads; without a connection only what is on this device. */
export function MyStuff() {
  const { t } = useTranslation();
  const { top } = useSafeAreaInsets();
  const isOnline = useSelector(selectIsOnline);
  const [chosenIndex, setChosenIndex] = useState(0);

  // Coming back online selects the watchlist, even if Downloads was chosen before the connection
  // was lost.
  useEffect(() => {
    if (isOnline) setChosenIndex(0);
  }, [isOnline]);

  const tabs = [
    ...(isOnline ? [{ label: t('watchlist.title'), value: 'watchlist', content: <Watchlist /> }] : []),
    ...(buildSettings.OFFLINE_ENABLED === 'true'
      ? [{ label: t('downloads.title'), value: 'downloads', content: <Download /> }]
      : []),
  ];
  // Offline the list has at most one entry. An index of 1 kept from before would point past its
  // end in the very render that drops the watchlist.
  const selectedIndex = isOnline ? chosenIndex : 0;

  return (
    <LinearGradientWrapper>
      <View style={{ flex: 1, paddingTop: top }}>
        <Tabs
          variant={TabsVariant.GREYED}
          tabs={tabs}
          selectedTabIndex={selectedIndex}
          onTabPress={setChosenIndex}
        />
        {tabs[selectedIndex]?.content}
      </View>
    </LinearGradientWrapper>
  );
}
