/*
 * Declares what a host may set for each of the feed's screens, and makes a provider and a hook out
 * of each type through `createPropsContext`. The provider takes the members as properties, lays
 * those that aren't `undefined` over the defaults and hands the result down; the hook returns it,
 * or throws its fixed text where no provider is above. That result is a new object at each render
 * of the provider, so every component that uses the hook renders again with it.
 */
import type { ReactElement } from 'react';
import type { GestureResponderEvent } from 'react-native';
import type { CXFeedPostAttachment } from '../client/requests';
import type { ServedComment, ServedUser } from '../client/served';
import type {
  CXActivityViewData,
  CXComposedPoll,
  CXMenuItemViewData,
  CXPostViewData,
  CXUserViewData,
} from '../store/records';
import { createPropsContext } from './createFeedContext';
import type { AddPollOptionArgs, SelectPollOptionArgs, SubmitPollArgs } from './poll/handlers';

// What a host sets in place of the screens' own handling: a given handler replaces the built-in one entirely.

type Press = (event?: GestureResponderEvent) => void;

export interface CreatePostCustomisableMethodsContext {
  handleGalleryProp?(kind: 'photo' | 'video' | 'mixed'): void;
  handleDocumentProp?(): void;
  handlePollProp?(): void;
  /**
   * The arguments go by position, and the compiler can't tell a mix-up: `attachments` and `links`
   * share one type, as do `text` and `heading`. `poll` is passed as `undefined` when there is
   * none, because `isAnonymous` follows it.
   */
  onPostClickProp?(
    attachments: CXFeedPostAttachment[],
    links: CXFeedPostAttachment[],
    text: string,
    heading: string,
    topics: string[],
    poll: CXComposedPoll | undefined,
    isAnonymous: boolean,
  ): void;
  handleScreenBackPressProp?(): void;
  isHeadingEnabled?: boolean;
  hideTopicsViewCreate?: boolean;
  hideTopicsViewEdit?: boolean;
  isAnonymousPostAllowed?: boolean;
  handleOnAnonymousPostClickedProp?(): void;
  hintTextForAnonymous?: string;
}
/**
 * Only `isAnonymousPostAllowed` has a default: left out or passed as `undefined`, it reads as
 * `false`. The other members then read as `undefined`, so a screen has to check a handler before
 * it calls it.
 */
export const [CreatePostCustomisableMethodsContextProvider, useCreatePostCustomisableMethodsContext] =
  createPropsContext<CreatePostCustomisableMethodsContext>(
    'useCreatePostCustomisableMethodsContext must be used within an CreatePostCustomisableMethodsContext',
    { isAnonymousPostAllowed: false },
  );

export interface NotificationFeedCustomisableMethodsContext {
  /**
   * Gets the whole record, not just an id, so a host can choose where to go without a lookup.
   */
  onNotificationItemClickedProp?(activity: CXActivityViewData): void;
  handleScreenBackPressProp?(): void;
}
/**
 * A provider without any members is enough: its value is then an empty object, which is truthy and
 * passes the hook's check. Only a missing provider throws.
 */
export const [
  NotificationFeedCustomisableMethodsContextProvider,
  useNotificationFeedCustomisableMethodsContext,
] = createPropsContext<NotificationFeedCustomisableMethodsContext>(
  'useNotificationFeedCustomisableMethodsContext must be used within an NotificationFeedCustomisableMethodsContext',
);

/** As the service gives it, with its author beside it. */
export interface ReplyWithUser extends ServedComment {
  /**
   * Required, so a host has to join each reply with its author before it calls the receiver.
   */
  user: ServedUser;
}

export interface PostDetailCustomisableMethodsContext {
  /** The receiver is to be called in any case, also when there are no replies. */
  getCommentsRepliesProp?(
    postId: string,
    commentId: string,
    receiver: (replies?: ReplyWithUser[]) => void,
    page: number,
  ): void;
  /**
   * Both ids are strings, here and in `addNewReplyProp`, so only their order tells them apart: the
   * post comes first.
   */
  commentLikeHandlerProp?(postId: string, commentId: string): void;
  addNewCommentProp?(postId: string): void;
  addNewReplyProp?(postId: string, commentId: string): void;
  /**
   * Gets no post id, and neither do the edit and report handlers below; a host that needs it has
   * to know which post is open.
   */
  handleDeleteCommentProp?(visible: boolean, commentId: string): void;
  handleEditCommentProp?(commentId: string): void;
  handleReportCommentProp?(commentId: string): void;
  handleScreenBackPressProp?(): void;
  /**
   * The event carries the place of the touch, from which a host can position a menu of its own.
   */
  onCommentOverflowMenuClickProp?(
    event: GestureResponderEvent,
    menuItems: CXMenuItemViewData[],
    commentId: string,
  ): void;
  onSharePostClicked?(postId: string): void;
  isHeadingEnabled?: boolean;
  isTopResponse?: boolean;
  /**
   * A finished element, not a function of the post: the host has to build what it shows
   * beforehand.
   */
  cxPostCustomFooter?: ReactElement;
  hideTopicsView?: boolean;
  customWidgetPostView?: ReactElement;
}
/**
 * No defaults here, unlike for the lists: flags that are left out read as `undefined`, so they
 * should be tested for truth and not compared with `false`.
 */
export const [PostDetailCustomisableMethodsContextProvider, usePostDetailCustomisableMethodsContext] =
  createPropsContext<PostDetailCustomisableMethodsContext>(
    'usePostDetailCustomisableMethodsContext must be used within an PostDetailCustomisableMethodsContext',
  );

export interface PostLikesCustomisableMethodsContext {
  onTapUserItemProp?(user: CXUserViewData): void;
  handleScreenBackPressProp?(): void;
}
export const [PostLikesCustomisableMethodsContextProvider, usePostLikesCustomisableMethodsContext] =
  createPropsContext<PostLikesCustomisableMethodsContext>(
    'usePostLikesCustomisableMethodsContext must be used within an PostLikesCustomisableMethodsContext',
  );

/** Of post cards in a list. */
export interface PostMethods {
  postLikeHandlerProp?(postId: string): void;
  savePostHandlerProp?(postId: string, isSaved: boolean): void;
  selectPinPostProp?(postId: string, isPinned: boolean): void;
  selectEditPostProp?(postId: string, post: CXPostViewData): void;
  onSelectCommentCountProp?(postId: string): void;
  onTapLikeCountProps?(postId: string): void;
  handleDeletePostProps?(visible: boolean, postId: string): void;
  handleReportPostProps?(postId: string): void;
  handleHidePostProp?(postId: string): void;
  newPostButtonClickProps?(): void;
  onOverlayMenuClickProp?(
    event: GestureResponderEvent,
    menuItems: CXMenuItemViewData[],
    postId: string,
  ): void;
  /**
   * `Press` has an optional event, so a handler can't count on getting one.
   */
  onTapNotificationBellProp?: Press;
  onSharePostClicked?(postId: string): void;
  isHeadingEnabled?: boolean;
  isTopResponse?: boolean;
  hideTopicsView?: boolean;
}
/**
 * Shared by the two contexts that extend `PostMethods`, so that a card reads the same flags in
 * either list. The factory takes defaults as a `Partial`, so the compiler won't ask for an entry
 * when a new flag is added to the interface.
 */
const postDefaults = { isHeadingEnabled: false, isTopResponse: false, hideTopicsView: false };

export interface UniversalFeedCustomisableMethodsContext extends PostMethods {
  onSearchIconClickProp?: Press;
  onCancelPressProp?(): void;
  onRetryPressProp?(): void;
}
export const [UniversalFeedCustomisableMethodsContextProvider, useUniversalFeedCustomisableMethodsContext] =
  createPropsContext<UniversalFeedCustomisableMethodsContext>(
    'useUniversalFeedCustomisableMethodsContext must be used within an UniversalFeedCustomisableMethodsContext',
    postDefaults,
  );

/**
 * The way back has a name of its own here, not the `handleScreenBackPressProp` of other screens.
 */
export interface SearchFeedCustomisableMethodsContext extends PostMethods {
  onBackArrowPressProp?(): void;
  onCrossPressProp?(): void;
}
export const [SearchFeedCustomisableMethodsContextProvider, useSearchFeedCustomisableMethodsContext] =
  createPropsContext<SearchFeedCustomisableMethodsContext>(
    'useSearchFeedCustomisableMethodsContext must be used within SearchFeedCustomisableMethodsContextProvider',
    postDefaults,
  );

/**
 * The argument types come from the poll handlers through a type import, which is erased, so those
 * handlers can use this hook without a circular import at run time.
 */
export interface PollCustomisableMethodsContext {
  onPollOptionClicked?(args: SelectPollOptionArgs): void;
  onSubmitButtonClicked?(args: SubmitPollArgs): void;
  onAddPollOptionsClicked?(args: AddPollOptionArgs): void;
  onPollEditClicked?: Press;
  onPollClearClicked?: Press;
}
export const [PollCustomisableMethodsContextProvider, usePollCustomisableMethodsContext] =
  createPropsContext<PollCustomisableMethodsContext>(
    'usePollCustomisableMethodsContext must be used within an PollCustomisableMethodsContext',
  );

export interface CreatePollCustomisableMethodsContext {
  onPollExpiryTimeClicked?(): void;
  onAddOptionClicked?(): void;
  /** Takes the option's position. */
  onPollOptionCleared?(index: number): void;
  /**
   * Gets at most the press event, and not the poll that was composed.
   */
  onPollCompleteClicked?: Press;
}
export const [CreatePollCustomisableMethodsContextProvider, useCreatePollCustomisableMethodsContext] =
  createPropsContext<CreatePollCustomisableMethodsContext>(
    'useCreatePollCustomisableMethodsContext must be used within a CreatePollCustomisableMethodsContextProvider',
  );
