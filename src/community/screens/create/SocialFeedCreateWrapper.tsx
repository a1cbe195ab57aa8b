/*
 * Composes the post screen out of small parts that take no props, so what they share has to reach
 * them through the two context providers around them. The outer provider gets the navigation
 * alone, while the inner one gets the screen's whole props, route included.
 */
import { UniversalFeedContextProvider } from '../feed/UniversalFeedContextProvider';
import type { FeedScreenProps } from '../routes';
import { CreatePost } from './CreatePost';
import { CreatePostContextProvider } from './CreatePostContextProvider';
import { CXCreatePostAttachmentSelection } from './CXCreatePostAttachmentSelection';
import { CXCreatePostHeader } from './CXCreatePostHeader';
import { CXCreatePostHeading } from './CXCreatePostHeading';
import { CXCreatePostMedia } from './CXCreatePostMedia';
import { CXCreatePostTextInput } from './CXCreatePostTextInput';
import { CXCreatePostTopics } from './CXCreatePostTopics';
import { CXCreatePostUIRender } from './CXCreatePostUIRender';
import { CXCreatePostUserTagging } from './CXCreatePostUserTagging';
import { CXUserProfileSection } from './CXUserProfileSection';

/**
 * The order of the children is the order in which they are handed on. User tagging stands beside
 * the block with the fields, not within it, so it isn't among that block's children.
 */
export const SocialFeedCreateWrapper = (props: FeedScreenProps<'CreatePost'>) => (
  <UniversalFeedContextProvider navigation={props.navigation}>
    <CreatePostContextProvider {...props}>
      <CreatePost>
        <CXCreatePostHeader />
        <CXCreatePostUIRender>
          <CXUserProfileSection />
          <CXCreatePostTopics />
          <CXCreatePostHeading />
          <CXCreatePostTextInput />
          <CXCreatePostMedia />
          <CXCreatePostAttachmentSelection />
        </CXCreatePostUIRender>
        <CXCreatePostUserTagging />
      </CreatePost>
    </CreatePostContextProvider>
  </UniversalFeedContextProvider>
);
