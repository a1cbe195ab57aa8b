import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { DownloadScreenNames } from '@/core/navigation/screenNames';
import { LinearGradientWrapper } from '@/ui/frames/LinearGradientWrapper';
import { stackScreenLayout } from '@/ui/shell/screenLayout';
import { DownloadDetails } from './DownloadDetails';
import { DownloadList } from './DownloadList';

const Stack = createNativeStackNavigator();

/** A stack of its own, which the page keeps below its tabs. */
export const Download = () => (
  <Stack.Navigator
    screenOptions={{ headerShown: false }}
    screenLayout={({ children }) => (
      <LinearGradientWrapper>{stackScreenLayout({ children })}</LinearGradientWrapper>
    )}
  >
    <Stack.Screen name={DownloadScreenNames.downloadList} component={DownloadList} />
    <Stack.Screen name={DownloadScreenNames.downloadDetails} component={DownloadDetails} />
  </Stack.Navigator>
);
