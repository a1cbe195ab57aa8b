import { UniversalFeedContextProvider } from '../feed/UniversalFeedContextProvider';
import type { FeedScreenProps } from '../routes';
import { CreatePost } from './CreatePost';
import { CreatePostContextProvider } from './CreatePostContextProvider';
import { CXCreatePostAnonymousCheckbox } from './CXCreatePostAnonymousCheckbox';
import { CXCreatePostAttachmentSelection } from './CXCreatePostAttachmentSelection';
import { CXCreatePostHeader } from './CXCreatePostHeader';
import { CXCreatePostHeading } from './CXCreatePostHeading';
import { CXCreatePostMedia } from './CXCreatePostMedia';
import { CXCreatePostTextInput } from './CXCreatePostTextInput';
import { CXCreatePostTopics } from './CXCreatePostTopics';
import { CXCreatePostUIRender } from './CXCreatePostUIRender';
import { CXCreatePostUserTagging } from './CXCreatePostUserTagging';
import { CXUserProfileSection } from './CXUserProfileSection';

/** For a feed of questions: each has a heading, and may go without its author's name. */
export const QnAFeedCreateWrapper = (props: FeedScreenProps<'CreatePost'>) => (
  <UniversalFeedContextProvider navigation={props.navigation}>
    <CreatePostContextProvider {...props}>
      <CreatePost isHeadingEnabled isAnonymousPostAllowed>
        <CXCreatePostHeader />
        <CXCreatePostUIRender>
          <CXUserProfileSection />
          <CXCreatePostAnonymousCheckbox />
          <CXCreatePostTopics />
          <CXCreatePostHeading />
          <CXCreatePostTextInput />
          <CXCreatePostMedia />
        </CXCreatePostUIRender>
        <CXCreatePostUserTagging />
        <CXCreatePostAttachmentSelection />
      </CreatePost>
    </CreatePostContextProvider>
  </UniversalFeedContextProvider>
);
