import type { RefObject } from 'react';
import type { TextInput } from 'react-native';
import type { CXFeedPostAttachment } from '../../client/requests';
import type { CXMember } from '../../client/served';
import type { CXAttachmentViewData, CXPostViewData } from '../../store/records';
import { createFeedContext } from '../../views/createFeedContext';
import type { UserTagging } from '../../views/tagging/useUserTagging';
import type { FeedScreenProps } from '../routes';
import type { ChosenTopics } from './useChosenTopics';
import type { HandOver } from './useHandOver';
import type { LinkAttachments } from './useLinkAttachments';
import type { PickedFiles } from './usePickedFiles';

export interface CreatePostContextValues
  extends FeedScreenProps<'CreatePost'>,
    UserTagging,
    PickedFiles,
    ChosenTopics,
    Pick<LinkAttachments, 'formattedLinkAttachments' | 'showLinkPreview' | 'closeLinkPreview'> {
  memberData?: CXMember;
  /** The id of the post being edited; absent for a new one. */
  postToEdit?: string;
  /** The post being edited, once it is loaded. */
  postDetail: CXPostViewData | undefined;
  /** It couldn't be loaded. */
  hasBroken: boolean;
  /** Since it was deleted meanwhile. */
  isPostGone: boolean;
  getPostData(): Promise<void>;
  /** With mentions in their markup. */
  postContentText: string;
  setPostContentText(text: string): void;
  myRef: RefObject<TextInput | null>;
  heading: string;
  handleHeadingInputChange(text: string): void;
  anonymousPost: boolean;
  setAnonymousPost(isAnonymous: boolean): void;
  handleOnAnonymousPostClicked(): void;
  /** Media, then documents. */
  allAttachment: CXFeedPostAttachment[];
  /** Of the post being edited. */
  formattedPollAttachments: CXAttachmentViewData[];
  handlePoll(): void;
  editPollAttachment(): void;
  removePollAttachment(): void;
  /** The post is on its way to the feed, or the edit to the service. */
  isSending: boolean;
  /** Resolves to whether the post has left the screen. */
  onPostClick: HandOver;
  postEdit(topicIds: string[]): Promise<unknown>;
  handleScreenBackPress(): void;
}

export const [CreatePostContext, useCreatePostContext] = createFeedContext<CreatePostContextValues>(
  'useCreatePostContext must be used within an CreatePostContextProvider',
);
