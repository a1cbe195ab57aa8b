/*
 * Shows the list of downloads and the details of a show as two screens of a nested stack, without
 * headers and each on a gradient. The hook for the downloaded list is called above the screens, so
 * it runs whichever of them is open.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useTranslation } from 'react-i18next';
import { DownloadScreenNames } from '@/core/navigation/screenNames';
import { LinearGradientWrapper } from '@/ui/frames/LinearGradientWrapper';
import { stackScreenLayout } from '@/ui/shell/screenLayout';
import { useDownloadedList } from '../useDownloads';
import { DownloadDetails } from './DownloadDetails';
import { DownloadList } from './DownloadList';

/**
 * Made once, outside the component: a new navigator at each render would be a new component type
 * and would remount the screens.
 */
const Stack = createNativeStackNavigator();

/** A stack of its own, which the page keeps below its tabs. */
export function Download() {
  const { t } = useTranslation();
  useDownloadedList();
  return (
    <Stack.Navigator
      screenOptions={{ headerShown: false, title: t('downloads.title') }}
      screenLayout={({ children }) => (
        <LinearGradientWrapper>{stackScreenLayout({ children })}</LinearGradientWrapper>
      )}
    >
      <Stack.Screen name={DownloadScreenNames.downloadList} component={DownloadList} />
      <Stack.Screen name={DownloadScreenNames.downloadDetails} component={DownloadDetails} />
    </Stack.Navigator>
  );
}
