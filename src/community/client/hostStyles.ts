/*
 * Describes what a host can restyle in the feed, as types alone, so nothing here runs.
 * `HostStyles` has one group for each screen or part of one, and the entries declared in a group
 * are optional. Many reuse the props of the views themselves, so a change to those props changes
 * what hosts may pass. The compiler can check the shape of an entry but not whether a view applies
 * it; for that a screen has to be rendered.
 */
import type { ReactNode } from 'react';
import type { ColorValue, ImageStyle, StyleProp, TextInputProps, TextStyle, ViewStyle } from 'react-native';
import type { CXActivityViewData } from '../store/records';
import type {
  CXButtonProps,
  CXHeaderProps,
  CXIconProps,
  CXImageProps,
  CXInputTextProps,
  CXLoaderProps,
  CXProfilePictureProps,
  CXTextProps,
  CXVideoProps,
} from '../views/kit/props';
import type { IconStyle } from '../views/kit/styledIcon';
import type { CXCarouselProps } from '../views/media/CXCarousel';
import type { CXDocumentProps } from '../views/media/CXDocument';
import type { CXLinkPreviewProps } from '../views/media/CXLinkPreview';
import type { PostOverflowMenuProps } from '../views/menus/props';
import type { ServedUser } from './served';

/**
 * These three also accept arrays of styles and empty values, so a view has to hand them on as a
 * style or flatten them before reading a key.
 */
type Text = StyleProp<TextStyle>;
type Box = StyleProp<ViewStyle>;
type Image = StyleProp<ImageStyle>;
type Header = Partial<CXHeaderProps>;
/**
 * The avatar's props aren't wrapped in `Partial`, so one that is required there would be required
 * of the host too.
 */
type Avatar = CXProfilePictureProps & { fallbackTextStyle?: Text };

interface ShownText {
  children?: ReactNode;
  textStyle?: Text;
}

/**
 * Picks the looks only; the remaining props of the menu can't be set through this type.
 */
type PostMenuStyle = Pick<PostOverflowMenuProps, 'menuItemTextStyle' | 'menuViewStyle' | 'backdropColor'>;

/**
 * `onTap` and `text` are taken out before being declared anew, because an interface can't make an
 * inherited required property optional or change its type freely. `Words` is a text style unless a
 * button asks for more.
 */
interface FooterButton<Words = Text> extends Omit<CXButtonProps, 'onTap' | 'text'> {
  onTap?(): void;
  text?: Words;
}

/** What a host lays over the views, screen by screen. Each is empty until the host sets it. */
export interface HostStyles {
  $POLL_STYLE: {
    /**
     * A single style object and not a `StyleProp`, because `showMoreText` sits among its keys; an
     * array doesn't fit here.
     */
    pollQuestionStyles?: TextStyle & { showMoreText?: TextStyle };
    pollInfoStyles?: Text;
    pollOptionSelectedColor?: ColorValue;
    pollOptionOtherColor?: ColorValue;
    pollOptionSelectedTextStyles?: Text;
    pollOptionOtherTextStyles?: Text;
    pollOptionEmptyTextStyles?: Text;
    pollOptionAddedByTextStyles?: Text;
    votesCountStyles?: Text;
    memberVotedCountStyles?: Text;
    submitButtonStyles?: Box;
    submitButtonTextStyles?: Text;
    allowAddPollOptionButtonStyles?: Box;
    allowAddPollOptionButtonTextStyles?: Text;
    editPollOptionsStyles?: Box;
    editPollOptionsIcon?: CXIconProps;
    clearPollOptionsStyles?: Box;
    clearPollOptionsIcon?: CXIconProps;
  };
  $UNIVERSAL_FEED_STYLE: {
    screenHeader?: Header;
    newPostButtonStyle?: Box;
    newPostButtonText?: Text;
    newPostIcon?: IconStyle;
  };
  $POST_LIST_STYLE: {
    header?: {
      /**
       * May be `null` as well as left out, so code that tells "not set" from `false` has to handle
       * both.
       */
      showMenuIcon?: boolean | null;
      showMemberStateLabel?: boolean | null;
      postHeaderViewStyle?: Box;
      /**
       * Any field of the user may be absent, so a handler has to check even the id before using
       * it.
       */
      onTap?(user: Partial<ServedUser>): void;
      profilePicture?: Avatar;
      titleText?: Text;
      memberStateViewStyle?: Box;
      memberStateTextStyle?: Text;
      createdAt?: Text;
      pinIcon?: CXIconProps;
      /**
       * Takes icon props on two levels, directly and under `icon`.
       */
      menuIcon?: CXIconProps & { onTap?(): void; icon?: CXIconProps };
      postMenu?: PostMenuStyle;
    };
    postContent?: {
      visibleLines?: number;
      textStyle?: Text;
      showMoreText?: ShownText;
      postContentViewStyle?: Box;
      postTopicStyle?: { box?: Box; text?: Text };
      postHeadingStyle?: Text;
      postTopResponse?: {
        heading?: Text;
        profilePictureFallbackTextStyle?: Text;
        commentBox?: Box;
        commentUserNameStyle?: Text;
        commentTimeStampStyle?: Text;
        commentTextStyle?: Text;
      };
    };
    /** The records of each kind go to the view of that kind as further properties. */
    media?: {
      postMediaStyle?: Box;
      /**
       * Partial, as the record supplies what the host leaves out; the document, link preview and
       * carousel below work the same way.
       */
      image?: Partial<CXImageProps>;
      /**
       * Not partial, unlike its neighbours: whatever the video view requires, the host must give.
       */
      video?: CXVideoProps;
      document?: Partial<CXDocumentProps>;
      linkPreview?: Partial<CXLinkPreviewProps>;
      carousel?: Partial<CXCarouselProps>;
    };
    footer?: {
      showBookMarkIcon?: boolean | null;
      showShareIcon?: boolean | null;
      footerBoxStyle?: Box;
      likeIconButton?: FooterButton;
      likeTextButton?: FooterButton;
      commentButton?: FooterButton;
      /**
       * Saving and sharing take the whole props of a text, where the three buttons above take only
       * its style.
       */
      saveButton?: FooterButton<CXTextProps>;
      shareButton?: FooterButton<CXTextProps>;
    };
    listStyle?: Box;
    noPostView?: Box;
    noPostText?: Text;
    shouldHideSeparator?: boolean;
  };
  $LOADER_STYLE: { loader?: CXLoaderProps };
  $POST_DETAIL_STYLE: {
    screenHeader?: Header;
    commentItemStyle?: {
      /**
       * Gets no argument, so the host learns that replies were tapped but not of which comment.
       */
      onTapReplies?(): void;
      onTapViewMore?(): void;
      replyTextProps?: CXButtonProps;
      viewMoreRepliesProps?: ShownText;
      commentUserNameStyle?: Text;
      commentContentProps?: CXTextProps;
      repliesCountTextStyle?: Text;
      timeStampStyle?: Text;
    };
    commentCountHeadingText?: Text;
    /**
     * `mentionTextStyle` is an addition to the input's own props, so it has to be taken out or
     * ignored where these are spread onto the input.
     */
    commentTextInputStyle?: Partial<CXInputTextProps> & { mentionTextStyle?: Text };
    noCommentViewStyle?: Box;
    noCommentHeadingTextStyle?: Text;
    noCommentSubHeadingTextStyle?: Text;
    readMoreTextStyle?: Text;
    replyingViewStyle?: { replyingView?: Box; replyingText?: CXTextProps; cancelReplyIcon?: CXIconProps };
    userTaggingListStyle?: { taggingListView?: Box; userTagView?: Box; userTagNameStyle?: Text };
    shouldHideSeparator?: boolean;
  };
  $CREATE_POST_STYLE: {
    /**
     * Has two headings because one screen serves both creating and editing.
     */
    createPostScreenHeader?: Header & { createPostHeading?: string; editPostHeading?: string };
    createPostTextInputStyle?: Partial<CXInputTextProps> & { mentionTextStyle?: Text };
    userNameTextStyle?: Text;
    addMoreAttachmentsButton?: CXButtonProps;
  };
  $POST_LIKES_LIST_STYLE: {
    screenHeader?: Header;
    likeListItemStyle?: Box;
    userNameTextStyle?: Text;
    userDesignationTextStyle?: Text;
  };
  $NOTIFICATION_FEED_STYLE: {
    screenHeader?: Header;
    /**
     * A finished node, so it receives no data from the screen.
     */
    customScreenHeader?: ReactNode;
    backgroundColor?: ColorValue;
    unreadBackgroundColor?: ColorValue;
    /** In place of an activity's text and time. */
    activityTextComponent?(activity: CXActivityViewData): ReactNode;
    activityTextStyles?: Text;
    timestampTextStyles?: Text;
    activityAttachmentImageStyle?: CXIconProps;
    userImageStyles?: Avatar;
    noActivityViewText?: string;
    noActivityViewTextStyle?: Text;
    noActivityViewImage?: ReactNode;
    noActivityViewImageStyle?: IconStyle;
  };
  $TOPICS_STYLE: {
    selectTopicHeader?: Text;
    selectTopicHeaderPlaceholder?: string;
    selectTopicPlaceholder?: string;
    /**
     * Props of the input rather than a style, despite the name: a colour goes in as `{ style: {
     * color } }`, one level deeper than in the entries around it.
     */
    searchTextStyle?: TextInputProps;
    searchTextPlaceholder?: string;
    topicListStyle?: Text;
    selectedTopicsStyle?: Text;
    tickIconStyle?: IconStyle;
    tickIconContainerStyle?: Box;
    plusIconStyle?: IconStyle;
    nextArrowStyle?: IconStyle;
  };
  $CAROUSEL_SCREEN_STYLE: {
    headerTitle?: Text;
    headerSubtitle?: Text;
    backIconStyle?: IconStyle;
    /**
     * React Native gives a number for a bundled image loaded with `require`; a string doesn't show
     * by itself whether it is a local path, which the next entry can tell.
     */
    backIconPath?: string | number;
    isBackIconLocalPath?: boolean;
  };
  $CREATE_POLL_STYLE: {
    /** Of whatever is typed or chosen. */
    inputBoxStyle?: Box;
    inputTextStyle?: Text;
    labelTextStyle?: Text;
    addOptionTextStyle?: Text;
    switchColor?: ColorValue;
  };
  $USER_ONBOARDING_SCREEN_STYLES: {
    headerTitleTextStyle?: Text;
    titleTextStyle?: Text;
    subtitleTextStyle?: Text;
    userNameTextBoxLabelStyle?: Text;
    /**
     * Input props again, so styles go under the keys of that view and not directly in here.
     */
    userNameInputBoxStyle?: Partial<CXInputTextProps>;
    userProfilePictureImageStyles?: Image;
    pickImageButtonStyles?: Box;
    pickImageIconStyles?: CXIconProps;
    addPicturePromptTextStyle?: Text;
    maxPictureSizePromptTextStyle?: Text;
    ctaButtonTextStyle?: Text;
    disableCtaButtonTextStyle?: Text;
  };
  $SEARCH_FEED_STYLES: {
    inputBoxStyle?: Box;
    placeholderText?: string;
    placeholderTextColor?: ColorValue;
    searchQueryTextStyle?: Text;
    backIconStyle?: IconStyle;
    crossIconStyle?: IconStyle;
    listEmptyStyle?: { listEmptyImageStyle?: IconStyle; listEmptyTextStyle?: Text };
    /**
     * Narrower than `$POST_LIST_STYLE`: of the header, only the menu can be set for search
     * results.
     */
    postListStyle?: {
      listStyle?: Box;
      listContentContainerStyle?: Box;
      shouldHideSeparator?: boolean;
      header?: { postMenu?: PostMenuStyle };
    };
  };
  $UPLOADING_HEADER_STYLES: {
    uploadingTextStyle?: Text;
    /**
     * Accepts any key with any value, so a misspelt one passes the compiler unnoticed.
     */
    progressBarStyle?: Record<string, unknown>;
    retryButtonStyle?: { textStyle?: Text; iconStyle?: IconStyle; buttonStyle?: Box };
    cancelButtonStyle?: { textStyle?: Text; buttonStyle?: Box };
  };
}
