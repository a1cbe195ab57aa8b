import { BaseNavigationContainer, DarkTheme, NavigationIndependentTree } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { screen } from '@testing-library/react-native';
import { backend, renderCommunity } from './renderCommunity';
import * as surface from './surface';

const { UNIVERSAL_FEED, CXQnAFeedScreen } = surface;
const Stack = createNativeStackNavigator<{ [UNIVERSAL_FEED]: undefined }>();

beforeEach(() => {
  jest.useFakeTimers();
  backend.reset();
});

test('a host of its own draws a feed of questions', async () => {
  await renderCommunity('profile-anna', () => (
    <NavigationIndependentTree>
      <BaseNavigationContainer theme={DarkTheme}>
        <Stack.Navigator>
          <Stack.Screen name={UNIVERSAL_FEED} component={CXQnAFeedScreen} />
        </Stack.Navigator>
      </BaseNavigationContainer>
    </NavigationIndependentTree>
  ));
  expect(screen.getByText('ASK QUESTION')).toBeTruthy();
  expect(screen.getByText(/^Likes .* 27$/)).toBeTruthy();
  expect(screen.getAllByText('Top Comment').length).toBeGreaterThan(0);
});

test('each name of the package stands for something, and the theme is one', () => {
  expect(Object.entries(surface).filter(([, value]) => value === undefined)).toEqual([]);
  expect(surface.CXFeedTheme).toBe(surface.STYLES);
});
