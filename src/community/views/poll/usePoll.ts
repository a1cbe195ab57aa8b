/*
 * Keeps the local side of a poll, namely the picks not yet sent, whether a vote is being changed
 * and whether the notice is open, and derives from it and the served `item` the flags that the
 * views read. Picks are positions in `item.options`, not ids. The setters and the reload go out in
 * `handles`; once a reload brings another `item`, the local state is dropped and the served votes
 * count again.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { useEffectEvent } from '@/common/useEffectEvent';
import { selectIsOnline } from '@/core/settings/selectors';
import { FeedScreenNames } from '../../client/screenNames';
import type { PollMultiSelectState } from '../../client/served';
import { PollType } from '../../client/served';
import type { FeedNavigation } from '../../screens/routes';
import { getPost, showToastMessage } from '../../store/actions';
import { useAppDispatch } from '../../store/ContextProvider';
import type { CXAttachmentMetaViewData, CXPollOption, CXPostViewData } from '../../store/records';
import { canSubmit, describeRule, isMultiChoicePoll } from './pollRules';
import { usePollEnd } from './usePollEnd';

const NO_OPTIONS: CXPollOption[] = [];

/** What a member does with a poll before the service knows of it. */
export function usePoll(
  item: CXAttachmentMetaViewData & { disabled?: boolean },
  post: CXPostViewData | undefined,
) {
  const navigation = useNavigation<FeedNavigation>();
  const dispatch = useAppDispatch();
  const hasPollEnded = usePollEnd(item.expiryTime);
  const served = item.options ?? NO_OPTIONS;
  const [selectedPolls, setSelectedPolls] = useState<number[]>([]);
  const [isEditing, setIsEditing] = useState(false);
  const [isNoticeVisible, setIsNoticeVisible] = useState(false);
  // Read from the served options, so a vote counts here only when the post that contains it has
  // arrived.
  const hasVoted = served.some(({ isSelected }) => isSelected);
  const isChoosingAnew = isEditing && !hasPollEnded;

  // The service knows better now.
  // biome-ignore lint/correctness/useExhaustiveDependencies: another answer ends what was begun on the former one
  useEffect(() => {
    // This runs when `item` is another object, even with equal content. A caller that builds a new
    // one at each render would lose the viewer's picks.
    setSelectedPolls([]);
    setIsEditing(false);
  }, [item]);

  const reload = useEffectEvent(reloadPost);
  const isOnline = useSelector(selectIsOnline);
  // Turns false once a reload brings the results. If the poll ends offline, the change of
  // `isOnline` starts the reload later; an answer still without results is not asked for again by
  // itself.
  const lacksResults = hasPollEnded && !item.toShowResults;
  // It ended while it was held.
  useEffect(() => {
    if (lacksResults && isOnline) reload();
  }, [lacksResults, isOnline]);

  async function reloadPost() {
    if (post) await dispatch(getPost({ postId: post.id, page: 1, pageSize: 10 }));
  }

  /** Earlier picks of several stay picked, and can be changed. */
  function editVote() {
    // The empty array drops an option from the result: votes at the first and third place give [0,
    // 2].
    const picks = served.flatMap(({ isSelected }, index) => (isSelected ? index : []));
    setSelectedPolls((item.multipleSelectNumber ?? 0) > 1 ? picks : []);
    setIsEditing(true);
  }

  function openResults(screen = '') {
    // Checked first, so an anonymous poll gives the notice even when its results are out.
    if (item.isAnonymous) return setIsNoticeVisible(true);
    if (!item.toShowResults && !hasPollEnded) {
      const message = 'The results will be visible after the poll has ended.';
      return dispatch(showToastMessage({ isToast: true, message }));
    }
    return navigation.navigate(FeedScreenNames.POLL_RESULT, {
      screen,
      tabsValueArr: served,
      pollId: item.id,
    });
  }

  const shouldShowVotes = hasVoted && !isChoosingAnew;
  const rule = describeRule(item);
  // The end of the poll is left out here on purpose of `showsAuthors`; `canAddOption` adds it
  // below.
  const takesOptions = !!item.allowAddOption && !shouldShowVotes;
  return {
    hasPollEnded,
    selectedPolls,
    shouldShowVotes,
    isNoticeVisible,
    hideNotice: () => setIsNoticeVisible(false),
    options:
      isChoosingAnew || item.disabled
        ? served.map((option) => ({ ...option, isSelected: false, percentage: 0, voteCount: 0 }))
        : served,
    isMultiChoice: isMultiChoicePoll(item.multipleSelectNumber, item.multipleSelectState),
    canSubmit: canSubmit(item, selectedPolls.length),
    canAddOption: takesOptions && !hasPollEnded,
    showsAuthors: takesOptions,
    canEditVote: shouldShowVotes && !hasPollEnded && item.pollType === PollType.DEFERRED,
    editVote,
    openResults,
    /** For the handlers, which a host can replace. */
    handles: {
      setSelectedPolls,
      // True only ends the editing. The votes still need `hasVoted` to show.
      setShouldShowVotes: (show: boolean) => setIsEditing(!show),
      // For AT_MAX with 2 this gives "*Select at most 2 options.", without the asterisk for a
      // toast, and an empty text where there is no rule.
      stringManipulation: (isForToast?: boolean) => (rule ? `${isForToast ? '' : '*'}${rule}.` : ''),
      isMultiChoicePoll: (count?: number, state?: PollMultiSelectState) => isMultiChoicePoll(count, state),
      reloadPost,
    },
  };
}

export type Poll = ReturnType<typeof usePoll>;
