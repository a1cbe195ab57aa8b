import type { RefObject } from 'react';
import type { TextInput } from 'react-native';
import type { CXFeedPostAttachment } from '../../client/requests';
import type { CXMember, CXTopic, ServedUser } from '../../client/served';
import type { CXAttachmentViewData, CXComposedPoll, CXPostViewData } from '../../store/records';
import { createFeedContext } from '../../views/createFeedContext';
import type { FeedScreenProps } from '../routes';
import type { WithSetters } from '../withSetters';

type Attachment = CXFeedPostAttachment | CXAttachmentViewData;

interface CreatePostState {
  /** The post being edited, once it is loaded. */
  postDetail?: CXPostViewData;
  /** Mentions in their markup. */
  postContentText: string;
  formattedMediaAttachments: Attachment[];
  formattedDocumentAttachments: Attachment[];
  formattedLinkAttachments: Attachment[];
  formattedPollAttachments: Attachment[];
  showLinkPreview: boolean;
  /** The viewer closed the link's preview: none is offered again. */
  closedOnce: boolean;
  /** The attachment bar is offered. */
  showOptions: boolean;
  /** Picked media are being prepared. */
  showSelecting: boolean;
  anonymousPost: boolean;
  taggedUserName: string;
  page: number;
  userTaggingListHeight: number;
  allTags: ServedUser[];
  isUserTagging: boolean;
  isLoading: boolean;
  showTopics: boolean;
  mappedTopics: CXTopic[];
}

export interface CreatePostContextValues extends WithSetters<CreatePostState>, FeedScreenProps<'CreatePost'> {
  memberData?: CXMember;
  /** The id of the post being edited; absent for a new one. */
  postToEdit?: string;
  heading: string;
  disbaledTopicsGlobal: CXTopic[];
  setDisabledTopicsGlobal(topics: CXTopic[]): void;
  myRef: RefObject<TextInput | null>;
  /** Media, then documents. */
  allAttachment: Attachment[];
  handleGallery(kind: 'photo' | 'video' | 'mixed'): Promise<void>;
  handleDocument(): Promise<void>;
  handlePoll(): void;
  editPollAttachment(): void;
  removeMediaAttachment(index: number): void;
  removeSingleAttachment(): void;
  removeDocumentAttachment(index: number): void;
  removePollAttachment(): void;
  handleInputChange(text: string): void;
  handleHeadingInputChange(text: string): void;
  handleLoadMore(): void;
  loadData(page: number): Promise<void>;
  handleOnAnonymousPostClicked(): void;
  getPostData(): Promise<unknown>;
  onPostClick(
    media: Attachment[],
    links: Attachment[],
    text: string,
    heading: string,
    topics: string[],
    poll?: CXComposedPoll,
    isAnonymous?: boolean,
    meta?: Record<string, unknown>,
  ): Promise<void>;
  postEdit(topicIds: string[]): Promise<unknown>;
  handleScreenBackPress(): void;
}

export const [CreatePostContext, useCreatePostContext] = createFeedContext<CreatePostContextValues>(
  'useCreatePostContext must be used within an CreatePostContextProvider',
);
