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
export { CXSocialFeedScreen } from '../feed/CXSocialFeedScreen';
export const CXSocialFeedPostDetailScreen = soon<'PostDetail'>('Post');
export const SocialFeedCreateWrapper = soon<'CreatePost'>('Create');
export const CXLikesScreen = soon<'PostLikesList'>('Likes');
export { CarouselScreen } from '../carousel/CarouselScreen';
export { CXNotificationScreen } from '../notifications/CXNotificationScreen';
export { CXTopicFeedScreen } from '../topics/CXTopicFeedScreen';
export const CXFeedPollResult = soon<'PollResult'>('Results');
export const CXCreatePollScreen = soon<'CreatePollScreen'>('Poll');
export { CXSocialFeedSearchScreenWrapper } from '../search/CXSocialFeedSearchScreenWrapper';
