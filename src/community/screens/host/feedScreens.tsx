/*
 * Gathers the screen components that SocialFeed gives to its navigator, so that the navigator
 * needs to know one module and not the folder of each screen. Most are passed on as they are;
 * `soon` makes a component that shows a header with a heading and a back arrow.
 */
import type { ComponentType } from 'react';
import { View } from 'react-native';
import { CXHeader } from '../../views/header/CXHeader';
import { CXUserOnboardingScreen as Onboarding } from '../onboarding/CXUserOnboardingScreen';
import type { FeedRouteName, FeedScreenProps } from '../routes';

// While the lanes build: each screen replaces its line here.
const soon =
  <Name extends FeedRouteName>(heading: string): ComponentType<FeedScreenProps<Name>> =>
  ({ navigation }) => (
    <View style={{ flex: 1 }}>
      <CXHeader heading={heading} showBackArrow onBackPress={() => navigation.goBack()} />
    </View>
  );

export const CXUserOnboardingScreen = Onboarding;
export { CXSocialFeedPostDetailScreen } from '../detail/CXSocialFeedPostDetailScreen';
export { CXSocialFeedScreen } from '../feed/CXSocialFeedScreen';
/**
 * Made once, as the module loads. A component created during a render would be a new type to React
 * each time and would mount its screen again.
 */
export const SocialFeedCreateWrapper = soon<'CreatePost'>('Create');
export { CarouselScreen } from '../carousel/CarouselScreen';
export { CXCreatePollScreen } from '../create/CXCreatePollScreen';
export { CXLikesScreen } from '../likes/CXLikesScreen';
export { CXNotificationScreen } from '../notifications/CXNotificationScreen';
export { CXFeedPollResult } from '../poll/CXFeedPollResult';
export { CXSocialFeedSearchScreenWrapper } from '../search/CXSocialFeedSearchScreenWrapper';
export { CXTopicFeedScreen } from '../topics/CXTopicFeedScreen';
