/*
 * Draws the footer below a poll's options: the add button, a line with the answer text and the
 * time left, the edit link and the submit button. It holds no state. The flags of `poll`, worked
 * out in `usePoll`, choose which parts appear, and a press goes back to `poll` or to one of the
 * two callbacks. The edit link and the submit button exclude each other, because one needs
 * `shouldShowVotes` and the other needs it to be false.
 */
import { StyleSheet, View } from 'react-native';
import { TouchArea } from '@/platform/touchArea';
import { ADD_OPTION_TEXT, EDIT_POLL_TEXT, SUBMIT_VOTE_TITLE } from '../../client/constants';
import { STYLES, themeColors } from '../../client/theme';
import type { CXAttachmentMetaViewData } from '../../store/records';
import { CXButton, pressedLook } from '../kit/CXButton';
import { CXText } from '../kit/CXText';
import { getTimeLeftInPoll } from './pollRules';
import type { Poll } from './usePoll';

interface PollActionsProps {
  item: CXAttachmentMetaViewData;
  poll: Poll;
  onAddOption(): void;
  onSubmit(): void;
}

/**
 * These come first in the style arrays below, so the theme colours and the `$POLL_STYLE` entries
 * after them win.
 */
const looks = StyleSheet.create({
  add: { marginTop: 16, minHeight: 44, borderRadius: 8, borderColor: '#80808080' },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 6, marginTop: 14 },
  text: { fontSize: 13, lineHeight: 18 },
  submit: { alignSelf: 'flex-start', minHeight: 40, marginTop: 12, paddingHorizontal: 18, borderRadius: 8 },
});

/** Below the options: how long it goes on, who has voted, and what one can do. */
export function PollActions({ item, poll, onAddOption, onSubmit }: PollActionsProps) {
  const { $POLL_STYLE: style, $COLORS, $FONT_TYPES } = STYLES;
  const { primary, secondaryText, background, text } = themeColors();
  // The ended flag is asked first, so that this text agrees with the buttons that the same flag
  // hides. Otherwise the time is rounded down: 90 minutes give "1h left". No timer here refreshes
  // it, so it is as old as the last render.
  const timeLeft = poll.hasPollEnded ? 'Poll Ended' : getTimeLeftInPoll(item.expiryTime);
  // Shared by the whole line. The pressable words add `primary` after it, so their colour wins
  // even over one set in `memberVotedCountStyles`.
  const info = [looks.text, { color: secondaryText }, style.memberVotedCountStyles];
  // A poll with the rule EXACTLY and the number 1 gets no submit button, as the press on an option
  // already votes. AT_MAX with 1 does get one, since `isMultiChoicePoll` is false for that single
  // pair only.
  return (
    <>
      {poll.canAddOption && (
        <CXButton
          testID="Poll__AddOptionButton"
          text={{
            children: ADD_OPTION_TEXT,
            textStyle: [{ color: text, fontSize: 14 }, style.allowAddPollOptionButtonTextStyles],
          }}
          onTap={onAddOption}
          hitSlop={4}
          buttonStyle={[looks.add, style.allowAddPollOptionButtonStyles]}
        />
      )}
      <View style={looks.row}>
        <TouchArea
          accessibilityRole="button"
          testID="Poll__ResultsButton"
          hitSlop={8}
          onPress={() => poll.openResults()}
          style={({ pressed }) => pressed && pressedLook}
        >
          <CXText selectable={false} textStyle={info}>
            <CXText selectable={false} textStyle={[info, { color: primary }]}>
              {item.pollAnswerText}
            </CXText>
            {timeLeft && ` • ${timeLeft}`}
          </CXText>
        </TouchArea>
        {poll.canEditVote && (
          <TouchArea
            accessibilityRole="button"
            testID="Poll__EditVoteButton"
            hitSlop={8}
            onPress={poll.editVote}
            style={({ pressed }) => pressed && pressedLook}
          >
            <CXText selectable={false} textStyle={[info, { color: primary }]}>
              {`• ${EDIT_POLL_TEXT}`}
            </CXText>
          </TouchArea>
        )}
      </View>
      {!poll.hasPollEnded && poll.isMultiChoice && !poll.shouldShowVotes && (
        // Pressed too early it tells the rule.
        <CXButton
          accessibilityState={{ disabled: !poll.canSubmit }}
          testID="Poll__SubmitButton"
          text={{
            children: SUBMIT_VOTE_TITLE,
            textStyle: [
              {
                color: poll.canSubmit ? $COLORS.WHITE : secondaryText,
                fontSize: 13,
                fontFamily: $FONT_TYPES.MEDIUM,
              },
              style.submitButtonTextStyles,
            ],
          }}
          onTap={onSubmit}
          buttonStyle={[
            looks.submit,
            poll.canSubmit
              ? { borderColor: primary, backgroundColor: primary }
              : { borderColor: secondaryText, backgroundColor: background },
            style.submitButtonStyles,
          ]}
        />
      )}
    </>
  );
}
