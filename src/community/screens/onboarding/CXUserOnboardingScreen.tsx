/*
 * Shows either a loader or the name form, depending on whether the member was signed in at the
 * first render, and gives way to the feed as soon as `isInitiated` holds. With the action
 * 'EDIT_PROFILE' it keeps the form.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { FeedScreenNames } from '../../client/screenNames';
import { STYLES, themeColors } from '../../client/theme';
import { CXLoader } from '../../views/kit/CXLoader';
import type { FeedScreenProps } from '../routes';
import { useCXFeed } from '../startup/CXFeedContext';
import { UserOnboardingComponent } from './UserOnboardingComponent';
import { UserOnboardingContextProvider } from './UserOnboardingContextProvider';

/** Leads on to the feed once the member is signed in. Who is so from the start isn't asked for a name. */
export function CXUserOnboardingScreen(props: FeedScreenProps<'UserOnboardingScreen'>) {
  const { navigation, route } = props;
  const { isInitiated } = useCXFeed();
  const isOver = isInitiated && route.params?.action !== 'EDIT_PROFILE';
  // Kept from the first render, so the form doesn't turn into a loader when signing in succeeds
  // beneath it.
  const [isNeeded] = useState(!isOver);

  useEffect(() => {
    // Replaces this screen, so going back from the feed doesn't lead here.
    if (isOver) navigation.replace(FeedScreenNames.UNIVERSAL_FEED);
  }, [isOver, navigation]);

  if (!isNeeded) {
    return (
      <View style={{ flex: 1, justifyContent: 'center', backgroundColor: themeColors().background }}>
        <CXLoader {...STYLES.$LOADER_STYLE.loader} />
      </View>
    );
  }
  return (
    <UserOnboardingContextProvider {...props}>
      <UserOnboardingComponent />
    </UserOnboardingContextProvider>
  );
}
