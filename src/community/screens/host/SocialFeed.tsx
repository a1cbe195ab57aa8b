/*
 * Runs the feed as a stack navigator of its own inside one of the app's tabs, cut off from the
 * app's navigation by NavigationIndependentTree. All moves from outside go through the `feed` ref:
 * the back key pops a screen, and a new `target` is turned into a route by toRoute and dispatched.
 * A target has to wait for two things, the container's onReady and the member's `isInitiated`,
 * because until then there is no stack to move or nobody to show it to.
 */
import {
  BaseNavigationContainer,
  createNavigationContainerRef,
  DarkTheme,
  NavigationIndependentTree,
} from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useEffect, useRef, useState } from 'react';
import { backKey } from '@/platform/backKey';
import { stackScreenLayout } from '@/ui/shell/screenLayout';
import { FeedScreenNames, FeedType } from '../../client/screenNames';
import { keepRegistered } from '../../push/keepRegistered';
import type { FeedRouteName, FeedRoutes } from '../routes';
import { useCXFeed } from '../startup/CXFeedContext';
import * as screens from './feedScreens';

/** What a press on a message wants to see. */
export interface FeedTarget {
  screen?: FeedRouteName;
  params?: unknown;
}

interface SocialFeedProps {
  isTabFocused: boolean;
  target?: FeedTarget;
}

const Stack = createNativeStackNavigator<FeedRoutes>();
const { CREATE_POST, POST_DETAIL, UNIVERSAL_FEED, USER_ONBOARDING_SCREEN } = FeedScreenNames;

function toRoute({ screen, params }: FeedTarget) {
  // A new post begins as with the button, which asks whether there may be one.
  if (screen === CREATE_POST) return { name: UNIVERSAL_FEED, params: { navigationRoute: 'create_post' } };
  // The first param of a post's route is its id, which also tells the stack's post screens apart.
  // Without one the detail screen would have nothing to show, so params of [undefined,
  // 'FROM_NOTIFICATION'] lead to the plain feed.
  const isWithoutPost = screen === POST_DETAIL && !(params as FeedRoutes['PostDetail'] | undefined)?.[0];
  return isWithoutPost ? { name: UNIVERSAL_FEED } : { name: screen, params };
}

/** The feed's own screens. The app's addresses and its way back know nothing of them. */
export function SocialFeed({ isTabFocused, target }: SocialFeedProps) {
  const { isInitiated, myClient, userUniqueId } = useCXFeed();
  // Made in a state initialiser, so that the one ref lasts as long as the component and can stand
  // in effect dependencies without running them again.
  const [feed] = useState(() => createNavigationContainerRef<FeedRoutes>());
  const [isReady, setIsReady] = useState(false);
  // Keeps the value of the first render. When isInitiated turns true later, the stack doesn't
  // start over by itself.
  const [firstScreen] = useState(isInitiated ? UNIVERSAL_FEED : USER_ONBOARDING_SCREEN);

  // What keepRegistered returns becomes the effect's cleanup, so it runs when the member or the
  // client changes and when the feed goes.
  useEffect(
    () => (isInitiated ? keepRegistered(myClient, userUniqueId) : undefined),
    [isInitiated, myClient, userUniqueId],
  );

  useEffect(() => {
    if (!isTabFocused) return;
    // The subscription ends as soon as the tab loses focus, so that a feed out of sight doesn't
    // take the back key from the screen in front.
    return backKey.subscribe(() => {
      // canGoBack may be asked only of a mounted navigator, hence isReady first. The result is
      // true only if a screen of the feed was left.
      const canGoBack = feed.isReady() && feed.canGoBack();
      if (canGoBack) feed.goBack();
      return canGoBack;
    });
  }, [isTabFocused, feed]);

  const opened = useRef<FeedTarget>(undefined);
  useEffect(() => {
    // Targets are compared as objects: the same one is followed once, however often the effect
    // runs, while a new object with equal content is followed again.
    if (!isReady || !isInitiated || !target?.screen || opened.current === target) return;
    // Noted before the check below, so that a message passed over during writing doesn't open by
    // itself at a later run of the effect.
    opened.current = target;
    const { routes = [] } = feed.getRootState() ?? {};
    // What is being written isn't left for a message.
    if (routes.some(({ name }) => name === CREATE_POST)) return;
    // With `pop` the stack goes back to a matching screen it already holds instead of laying a
    // second one on top; with `merge` that screen's other params stay. A post matches by its id,
    // so another post gets a screen of its own.
    feed.dispatch({ type: 'NAVIGATE', payload: { ...toRoute(target), pop: true, merge: true } });
  }, [isReady, isInitiated, target, feed]);

  return (
    <NavigationIndependentTree>
      <BaseNavigationContainer ref={feed} theme={DarkTheme} onReady={() => setIsReady(true)}>
        <Stack.Navigator
          initialRouteName={firstScreen}
          screenOptions={{ headerShown: false }}
          screenLayout={stackScreenLayout}
        >
          <Stack.Screen name={USER_ONBOARDING_SCREEN} component={screens.CXUserOnboardingScreen} />
          <Stack.Screen
            name={UNIVERSAL_FEED}
            component={screens.CXSocialFeedScreen}
            initialParams={{ feedType: FeedType.UNIVERSAL_FEED }}
          />
          <Stack.Screen
            name={POST_DETAIL}
            // A message about another post leaves the comment alone that was begun here.
            getId={({ params }) => params[0]}
            component={screens.CXSocialFeedPostDetailScreen}
          />
          <Stack.Screen name={CREATE_POST} component={screens.SocialFeedCreateWrapper} />
          <Stack.Screen name={FeedScreenNames.POST_LIKES_LIST} component={screens.CXLikesScreen} />
          <Stack.Screen name={FeedScreenNames.TOPIC_FEED} component={screens.CXTopicFeedScreen} />
          <Stack.Screen name={FeedScreenNames.NOTIFICATION_FEED} component={screens.CXNotificationScreen} />
          <Stack.Screen
            name={FeedScreenNames.CAROUSEL_SCREEN}
            component={screens.CarouselScreen}
            options={{ gestureEnabled: false }}
          />
          <Stack.Screen
            name={FeedScreenNames.POLL_RESULT}
            component={screens.CXFeedPollResult}
            options={{ gestureEnabled: false }}
          />
          <Stack.Screen name={FeedScreenNames.CREATE_POLL_SCREEN} component={screens.CXCreatePollScreen} />
          <Stack.Screen
            name={FeedScreenNames.SEARCH_SCREEN}
            component={screens.CXSocialFeedSearchScreenWrapper}
          />
        </Stack.Navigator>
      </BaseNavigationContainer>
    </NavigationIndependentTree>
  );
}
