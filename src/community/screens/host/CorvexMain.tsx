/*
 * Connects the app's current profile to the community feed and shows a loader until there is a
 * named profile and a key. Whether the tab is focused goes both to the provider and to the feed,
 * and the route's parameters become the feed's target.
 */
import { type RouteProp, useIsFocused, useRoute } from '@react-navigation/native';
import { View } from 'react-native';
import { useSelector } from 'react-redux';
import { selectCurrentProfile } from '@/core/user/selectors';
import { buildSettings } from '@/platform/buildSettings';
import { themeColors } from '../../client/theme';
import { CXLoader } from '../../views/kit/CXLoader';
import { CXOverlayProvider } from './CXOverlayProvider';
import { type FeedTarget, SocialFeed } from './SocialFeed';
import { useFeedTheme } from './useFeedTheme';
import { useProductEvents } from './useProductEvents';
import { videoRenderers } from './videoRenderers';

/** The community's tab. Each profile is a member of its own, with a feed that begins anew. */
export function CorvexMain() {
  // All hooks stand above the early return, since React needs the same ones at each render.
  useFeedTheme();
  useProductEvents();
  const isFocused = useIsFocused();
  const { params } = useRoute<RouteProp<{ COMMUNITY_TAB: FeedTarget | undefined }>>();
  const profile = useSelector(selectCurrentProfile);
  const { CORVEX_KEY } = buildSettings;

  if (!profile?.name || !CORVEX_KEY) {
    return (
      <View style={{ flex: 1, justifyContent: 'center', backgroundColor: themeColors().background }}>
        <CXLoader />
      </View>
    );
  }
  // The provider creates its client once, so a new profile must remount it; the key changes with
  // the profile's uuid and does that.
  return (
    <CXOverlayProvider
      key={`${CORVEX_KEY} ${profile.uuid}`}
      apiKey={CORVEX_KEY}
      userName={profile.name}
      userUniqueId={profile.uuid}
      isUserOnboardingRequired
      isInFront={isFocused}
      {...videoRenderers}
    >
      <SocialFeed isTabFocused={isFocused} target={params} />
    </CXOverlayProvider>
  );
}
