/*
 * Draws a poll, either as part of a post or as a preview while one is being written. usePoll works
 * out what may be shown and done; this component lays it out and passes presses on. Each action
 * goes to the host app's method if it supplied one, and otherwise to the handler from
 * usePollHandlers. The card for a new option and the notice about anonymity each sit in a FadeOut
 * of their own, so that they can fade after their condition turns false.
 */
import { useId, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { STYLES, themeColors } from '../../client/theme';
import { usePollHandlers } from '../../screens/poll/usePollHandlers';
import { useAppSelector } from '../../store/ContextProvider';
import type { CXAttachmentMetaViewData, CXPostViewData } from '../../store/records';
import { usePollCustomisableMethodsContext } from '../hostContexts';
import { CXButton } from '../kit/CXButton';
import { CXText } from '../kit/CXText';
import { FadeOut } from '../menus/FadeOut';
import { MoreText } from '../text/MoreText';
import { AddOptionsModal } from './AddOptionsModal';
import { AnonymousPollModal } from './AnonymousPollModal';
import { PollActions } from './PollActions';
import { PollOption } from './PollOption';
import { describeExpiry } from './pollRules';
import { usePoll } from './usePoll';

export interface CXPostPollViewProps {
  /** With `disabled` it only shows what a poll will look like. */
  item: CXAttachmentMetaViewData & { disabled?: boolean };
  /**
   * Without a post, picking and submitting do nothing and the card for a new option never opens.
   */
  post?: CXPostViewData;
  /**
   * Its presence also decides whether a preview shows its two buttons: without it the edit button
   * is missing too, even if editPollAttachment is given.
   */
  removePollAttachment?(): void;
  editPollAttachment?(): void;
}

const looks = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'flex-start', gap: 4 },
  question: { flex: 1, fontSize: 16, lineHeight: 22 },
  icon: { width: 44, height: 44, marginTop: -10, borderWidth: 0, backgroundColor: 'transparent' },
  note: { marginTop: 8, fontSize: 13, lineHeight: 18 },
  options: { marginTop: 12, gap: 12 },
});

export function CXPostPollView(props: CXPostPollViewProps) {
  const { item, post } = props;
  const own = usePollHandlers();
  const host = usePollCustomisableMethodsContext();
  const poll = usePoll(item, post);
  const member = useAppSelector(({ login }) => login.member);
  // Turning this false does not unmount the card at once; FadeOut keeps the last one drawn while
  // it fades.
  const [isAdding, setIsAdding] = useState(false);
  // Ties the group of options to the question, so that a screen reader can name the group by it.
  const questionId = useId();
  const { text, secondaryText } = themeColors();
  const { $POLL_STYLE: style, $FONT_TYPES } = STYLES;
  const isPreview = !!item.disabled;
  // selectedPolls holds positions in options, not option ids: with [0, 2] the first and third
  // options are drawn as picked. Code that reorders the options must keep both in step.
  const { selectedPolls, shouldShowVotes, options, handles } = poll;
  // False for a single-choice poll, which hides the note below the question; an empty text from
  // stringManipulation hides it too.
  const rule = poll.isMultiChoice && handles.stringManipulation();

  function pick(pollIndex: number) {
    if (!post) return;
    // The host's method replaces the built-in one entirely, so it has to update the selection
    // itself through what it is given.
    const select = host.onPollOptionClicked ?? own.setSelectedPollOptions;
    // handles is spread last, so a field in it would win over one of the same name before it.
    select({ pollIndex, poll: post, selectedPolls, options, shouldShowVotes, ...handles });
  }

  /** A new post is still without its users: the viewer's options are their own. */
  const findAuthor = (uuid: string) => (post ? post.users[uuid] : member)?.name;

  function submit() {
    if (!post) return;
    // The press is passed on even when canSubmit is false; the flag travels along as
    // shouldShowSubmitPollButton for the receiver to judge.
    const send = host.onSubmitButtonClicked ?? own.submitPoll;
    send({ shouldShowSubmitPollButton: poll.canSubmit, selectedPolls, poll: post, ...handles });
  }

  return (
    <View>
      <View style={looks.head}>
        <View id={questionId} style={{ flex: 1 }}>
          <MoreText
            text={item.title}
            textStyle={[
              looks.question,
              { color: text, fontFamily: $FONT_TYPES.MEDIUM },
              style.pollQuestionStyles,
            ]}
            moreStyle={style.pollQuestionStyles?.showMoreText}
          />
        </View>
        {isPreview && props.removePollAttachment && (
          <>
            <CXButton
              accessibilityLabel="Edit poll"
              testID="Poll__EditButton"
              icon={{ drawing: 'Edit', width: 20, height: 20, ...style.editPollOptionsIcon }}
              onTap={host.onPollEditClicked ?? (() => props.editPollAttachment?.())}
              buttonStyle={[looks.icon, style.editPollOptionsStyles]}
            />
            <CXButton
              accessibilityLabel="Remove poll"
              testID="Poll__RemoveButton"
              icon={{ drawing: 'Close', width: 20, height: 20, ...style.clearPollOptionsIcon }}
              onTap={host.onPollClearClicked ?? (() => props.removePollAttachment?.())}
              buttonStyle={[looks.icon, style.clearPollOptionsStyles]}
            />
          </>
        )}
      </View>
      {!!rule && (
        <CXText selectable={false} textStyle={[looks.note, { color: secondaryText }, style.pollInfoStyles]}>
          {rule}
        </CXText>
      )}
      <View
        role={poll.isMultiChoice ? 'group' : 'radiogroup'}
        aria-labelledby={questionId}
        style={looks.options}
      >
        {options.map((option, index) => (
          <PollOption
            key={option.id ?? index}
            option={option}
            item={item}
            poll={poll}
            isPicked={selectedPolls.includes(index)}
            addedBy={poll.showsAuthors ? findAuthor(option.uuid) : undefined}
            onPress={() => pick(index)}
          />
        ))}
      </View>
      {isPreview ? (
        !!item.expiryTime && (
          <CXText selectable={false} textStyle={[looks.note, { color: secondaryText }]}>
            {`Expires on ${describeExpiry(item.expiryTime)}`}
          </CXText>
        )
      ) : (
        <PollActions item={item} poll={poll} onAddOption={() => setIsAdding(true)} onSubmit={submit} />
      )}
      <FadeOut>
        {isAdding && post && (
          <AddOptionsModal
            post={post}
            options={options}
            reloadPost={handles.reloadPost}
            onSubmit={host.onAddPollOptionsClicked ?? own.addPollOption}
            onClose={() => setIsAdding(false)}
          />
        )}
      </FadeOut>
      <FadeOut>{poll.isNoticeVisible && <AnonymousPollModal onClose={poll.hideNotice} />}</FadeOut>
    </View>
  );
}
