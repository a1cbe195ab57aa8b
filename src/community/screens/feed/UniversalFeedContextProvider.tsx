/*
 * Holds the state and actions of one feed screen and provides them to everything below it. Posts,
 * rights and counts are read from the store, while page number, refresh state and the list's ref
 * belong to this provider. A refresh loads page 1 again and sets the paging back. Effects renew
 * the notification count whenever the feed comes into sight, and open the screen for a new post
 * when the route asks for it.
 */
import { useRoute } from '@react-navigation/native';
import { type ReactNode, useEffect, useRef, useState } from 'react';
import type { FlatList } from 'react-native';
import { useEffectEvent } from '@/common/useEffectEvent';
import { useIsInTouch } from '@/core/settings/useIsInTouch';
import { CXFeedAnalytics, Events, Keys } from '../../client/analytics';
import { hasFailed } from '../../client/CXFeedResponse';
import { RIGHT_CREATE_POST, SOMETHING_WENT_WRONG, STATE_ADMIN } from '../../client/constants';
import { messages } from '../../client/messages';
import { FeedScreenNames, FeedType } from '../../client/screenNames';
import {
  autoPlayPostVideo,
  getUnreadNotificationCount,
  notificationFeedClear,
  refreshFeed,
  refreshPersonalisedFeed,
  showToastMessage,
} from '../../store/actions';
import { useAppSelector, useFeedStore } from '../../store/ContextProvider';
import type { CXPostViewData } from '../../store/records';
import type { CXStoreState } from '../../store/state';
import { useUploadPost } from '../create/useUploadPost';
import { usePollHandlers } from '../poll/usePollHandlers';
import type { FeedNavigation, FeedRoute } from '../routes';
import { useIsInFront } from '../startup/useIsInFront';
import { selectTopicFilter } from './topicFilter';
import { UniversalFeedContext } from './UniversalFeedContext';

interface UniversalFeedContextProviderProps {
  navigation: FeedNavigation;
  /** Ids that take the place of the viewer's own filter. */
  predefinedTopics?: string[];
  children: ReactNode;
}

const { CREATE_POST, NOTIFICATION_FEED, SEARCH_SCREEN, UNIVERSAL_FEED } = FeedScreenNames;

/**
 * Only an explicit refusal counts: a right that isn't listed gives undefined, which is not false,
 * so posting is allowed. An admin may post even where isSelected is false.
 */
function selectMayCreatePosts({ login: { member, memberRights } }: CXStoreState) {
  const right = memberRights.find(({ state }) => state === RIGHT_CREATE_POST);
  return member?.state === STATE_ADMIN || right?.isSelected !== false;
}

/** What the feed's screens share. Each has a provider of its own. */
export function UniversalFeedContextProvider({
  navigation,
  predefinedTopics,
  children,
}: UniversalFeedContextProviderProps) {
  const { dispatch, getState, client } = useFeedStore();
  const { name: screen, params } = useRoute<FeedRoute<'UniversalFeed'>>();
  // A route without params leaves both undefined, and the refresh then takes the ordinary feed,
  // not the personalised one.
  const { feedType, navigationRoute } = params ?? {};
  const feedData = useAppSelector(({ feed }) => feed.feed);
  const { member: memberData, memberRights: memberRight } = useAppSelector(({ login }) => login);
  const unreadNotificationCount = useAppSelector(({ notification }) => notification.activitiesCount);
  const { mediaAttachmemnts, linkAttachments, postContent } = useAppSelector(({ createPost }) => createPost);
  const mayCreatePosts = useAppSelector(selectMayCreatePosts);
  // The store's answer is only the starting value; after that, setShowCreatePost decides.
  const [showCreatePost, setShowCreatePost] = useState(mayCreatePosts);
  const [feedPageNumber, setFeedPageNumber] = useState(1);
  const [isPaginationStopped, setIsPaginationStopped] = useState(false);
  const [isAnyMatchingPost, setIsAnyMatchingPost] = useState(false);
  const [refreshing, setRefreshing] = useState(false);
  const listRef = useRef<FlatList<CXPostViewData>>(null);
  // Several feed screens can be mounted, each with this provider, so only the one on the main
  // feed's route calls itself the uploader. Once posted, the list goes to its top.
  const upload = useUploadPost({
    isUploader: screen === UNIVERSAL_FEED,
    onPosted: () => listRef.current?.scrollToOffset({ offset: 0, animated: true }),
  });
  const pollHandlers = usePollHandlers();

  const say = (message: string) => dispatch(showToastMessage({ isToast: true, message }));

  /** Reports these posts as seen, and those that wait on the device. */
  async function postSeen(postIds: string[] = []) {
    // Ids from the device go first: with a waiting there and b given, one call carries a and b.
    // The device's copy is cleared only after a success, so a failed report is sent again with the
    // next one.
    const seen = [...(await client.getSeenPost()), ...postIds];
    if (!seen.length) return;
    const outcome = await client.postSeen({ postIds: seen });
    if (!hasFailed(outcome)) await client.clearSeenPost();
  }

  // Keeps refreshing true until the fetch and, for a personalised feed, the report of seen posts
  // are through.
  async function onRefresh() {
    setRefreshing(true);
    const page = { page: 1, pageSize: 20 };
    const isPersonalised = feedType === FeedType.PERSONALISED_FEED;
    // The filter is read at the time of the call. Predefined topics win even as an empty array,
    // because ?? only passes over null and undefined.
    const outcome = await dispatch(
      isPersonalised
        ? refreshPersonalisedFeed({ ...page, shouldRecompute: true, shouldReorder: true })
        : refreshFeed({ ...page, topicIds: predefinedTopics ?? selectTopicFilter(getState()) }),
    );
    if (isPersonalised) await postSeen();
    // After a failure the page number and the stop flag stay as they were, in step with the posts
    // already loaded. A failure without any outcome gets no message here.
    if (!hasFailed(outcome)) {
      setFeedPageNumber(1);
      setIsPaginationStopped(false);
    } else if (outcome) say(SOMETHING_WENT_WRONG);
    // Sent after a failure as well; otherwise the flag would stay up and the next request for a
    // refresh would go unnoticed by the list.
    dispatch({ type: 'REFRESH_FROM_ONBOARDING_SCREEN', body: { refresh: false } });
    setRefreshing(false);
  }

  // Opens the screen for a new post unless the member may not write or another upload is
  // unfinished; either case ends in a message. The video is stopped first in every case.
  async function newPostButtonClick(hidePoll = false) {
    dispatch(autoPlayPostVideo(''));
    if (!showCreatePost) return say(messages.CREATE_POST_PERMISSION);
    const isKnown = upload.postUploading || !!upload.temporaryPost;
    // What this provider knows is checked first, and the device is asked only if that is nothing.
    if (isKnown || (await client.getTemporaryPost())) {
      // Another page may have left it behind.
      if (!isKnown) upload.findTemporaryPost();
      return say(messages.POST_UPLOAD_INPROGRESS);
    }
    // Both flags are set before the screen changes, so the feed is already paused when the new
    // screen comes up.
    dispatch({ type: 'SET_PAUSED_STATUS', body: { paused: true } });
    dispatch({ type: 'SET_FLOW_TO_CREATE_POST_SCREEN', body: { flowToCreatePostScreen: true } });
    navigation.navigate(CREATE_POST, { hidePoll });
  }

  const getNotificationsCount = () => dispatch(getUnreadNotificationCount());

  useEffect(() => CXFeedAnalytics.track(Events.FEED_OPENED, { feed_type: Keys.UNIVERSAL_FEED }), []);

  // The hooks stand in an array because each must run at every render. Joined with &&, they would
  // be skipped on other screens, or whenever an earlier one gave false, and React needs the same
  // hooks in the same order.
  const isFeedSeen = [screen === UNIVERSAL_FEED, useIsInFront(), useIsInTouch()].every(Boolean);
  const renewCount = useEffectEvent(getNotificationsCount);
  // Runs on each change from unseen to seen, so coming back from another tab or app fetches the
  // count anew.
  useEffect(() => {
    if (isFeedSeen) renewCount();
  }, [isFeedSeen]);

  // A press on a message can ask for a new post.
  const createPost = useEffectEvent(() => {
    // The param is cleared first. If it stayed at 'create_post', a second message with the same
    // request would change nothing, and the effect below would not run.
    navigation.setParams({ navigationRoute: undefined });
    newPostButtonClick();
  });
  useEffect(() => {
    if (navigationRoute === 'create_post') createPost();
  }, [navigationRoute]);

  // The upload and poll handlers are spread first, so a name listed after them wins. Retry and
  // cancel are the upload's own functions under other names.
  const value = {
    ...upload,
    ...pollHandlers,
    onRetryPress: upload.addTemporaryPost,
    onCancelPress: upload.abortRetry,
    navigation,
    feedData,
    feedType,
    predefinedTopics,
    memberData,
    memberRight,
    showCreatePost,
    setShowCreatePost,
    feedPageNumber,
    setFeedPageNumber,
    isPaginationStopped,
    setIsPaginationStopped,
    isAnyMatchingPost,
    setIsAnyMatchingPost,
    refreshing,
    setRefreshing,
    localRefresh: refreshing,
    setLocalRefresh: setRefreshing,
    onRefresh,
    listRef,
    mediaAttachmemnts,
    linkAttachments,
    postContent,
    uploadingMediaAttachmentType: mediaAttachmemnts[0]?.attachmentType,
    uploadingMediaAttachment: mediaAttachmemnts[0]?.attachmentMeta.url,
    keyExtractor: ({ id }: CXPostViewData) => id,
    postSeen,
    newPostButtonClick,
    unreadNotificationCount,
    getNotificationsCount,
    // The old notifications are cleared and the video is stopped before the screen opens.
    onTapNotificationBell() {
      dispatch(notificationFeedClear());
      dispatch(autoPlayPostVideo(''));
      navigation.navigate(NOTIFICATION_FEED);
    },
    onSearchIconClick: () => navigation.navigate(SEARCH_SCREEN),
  };
  return <UniversalFeedContext value={value}>{children}</UniversalFeedContext>;
}
