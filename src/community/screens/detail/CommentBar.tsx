/*
 * Draws the foot of a post's screen: a notice for a viewer who may not comment, otherwise the
 * member suggestions, a banner while a reply is being written, and the text field. What is typed,
 * answered or edited lives in the comment input context; the components here read it and call its
 * methods. Typing goes through the tagging object, and the send button chooses between edit, reply
 * and new comment. Styles from the host are laid over the defaults.
 */
import { StyleSheet, View } from 'react-native';
import { TouchArea } from '@/platform/touchArea';
import { STATE_ADMIN } from '../../client/constants';
import { READABLE_WIDTH } from '../../client/layout';
import { NAVIGATED_FROM_COMMENT } from '../../client/screenNames';
import { STYLES, themeColors } from '../../client/theme';
import { communityWord, WordAction } from '../../client/words';
import { useAppSelector } from '../../store/ContextProvider';
import { selectMayComment } from '../../views/comments/selectMayComment';
import { usePostDetailCustomisableMethodsContext } from '../../views/hostContexts';
import { pressedLook } from '../../views/kit/CXButton';
import { CXIcon } from '../../views/kit/CXIcon';
import { CXInputText, linkColor } from '../../views/kit/CXInputText';
import { CXText } from '../../views/kit/CXText';
import { UserTaggingList } from '../../views/tagging/UserTaggingList';
import { useCommentInputContext } from './CommentInputContext';
import { usePostDetail } from './PostDetailContext';

const looks = StyleSheet.create({
  // Gives way to the keyboard: what shrinks is the list of members.
  column: { alignSelf: 'center', width: '100%', maxWidth: READABLE_WIDTH, flexShrink: 1 },
  reply: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 15,
    paddingVertical: 8,
  },
  replyText: { flexShrink: 1 },
  input: {
    alignItems: 'flex-end',
    margin: 0,
    paddingVertical: 5,
    paddingLeft: 15,
    paddingRight: 5,
    borderWidth: 1,
    borderRadius: 0,
  },
  text: { maxHeight: 120, paddingVertical: 10, lineHeight: 22 },
  send: { width: 44, height: 44 },
  noRight: { alignItems: 'center', padding: 15 },
});

/** Where the viewer writes, at the foot of the screen. */
export function CommentBar() {
  // Both hooks stand before the early return, since React needs the same hooks in the same order
  // when the right to comment changes.
  const mayComment = useAppSelector(selectMayComment);
  const { tagging, myRef } = useCommentInputContext();
  if (!mayComment) return <NoRight />;
  return (
    <View style={looks.column}>
      <UserTaggingList tagging={tagging} onTagged={() => myRef.current?.focus()} />
      <ReplyBanner />
      <CommentInput />
    </View>
  );
}

function NoRight() {
  const { secondaryText, background } = themeColors();
  return (
    <View style={[looks.noRight, { backgroundColor: background }]}>
      <CXText
        selectable={false}
        textStyle={{ color: secondaryText, fontFamily: STYLES.$FONT_TYPES.BOLD, fontWeight: 'bold' }}
      >
        {`You don't have permission to ${communityWord('comment', WordAction.firstLetterCapitalSingular)}`}
      </CXText>
    </View>
  );
}

/**
 * Cancelling drops only the comment that is being answered; the text typed so far stays in the
 * field and would then be sent as a comment of its own. The host can replace the wording through
 * `children`.
 */
function ReplyBanner() {
  const { replyOnComment, cancelReply } = useCommentInputContext();
  if (!replyOnComment) return null;

  const { text, separator } = themeColors();
  const { replyingView, replyingText, cancelReplyIcon } = STYLES.$POST_DETAIL_STYLE.replyingViewStyle ?? {};
  return (
    <View style={[looks.reply, { backgroundColor: separator }, replyingView]}>
      <CXText
        selectable={false}
        maxLines={1}
        {...replyingText}
        textStyle={[looks.replyText, { color: text }, replyingText?.textStyle]}
      >
        {replyingText?.children ?? `Replying to ${replyOnComment.user.name ?? ''}`}
      </CXText>
      <TouchArea
        accessibilityRole="button"
        accessibilityLabel="Cancel reply"
        testID="Comment__CancelReplyButton"
        hitSlop={12}
        onPress={cancelReply}
        style={({ pressed }) => pressed && pressedLook}
      >
        <CXIcon drawing="Close" color={text} width={15} height={15} {...cancelReplyIcon} />
      </TouchArea>
    </View>
  );
}

function CommentInput() {
  const { route } = usePostDetail();
  const host = usePostDetailCustomisableMethodsContext();
  const isManager = useAppSelector(({ login }) => login.member?.state === STATE_ADMIN);
  const input = useCommentInputContext();
  const { commentToAdd, replyOnComment, editedCommentId, tagging, myRef } = input;
  // The route's parameters are read by position: the post's id, then where the screen was opened
  // from, which decides whether the field takes the focus at once.
  const { 0: postId, 1: openedFrom } = route.params;
  // These two are taken out because they are merged with defaults of their own further down. What
  // is left in `style` is spread onto the field as a whole.
  const { mentionTextStyle, rightIcon, ...style } = STYLES.$POST_DETAIL_STYLE.commentTextInputStyle ?? {};
  const { separator, secondaryText, primary } = themeColors();
  const { allSmallSingular, firstLetterCapitalSingular } = WordAction;
  // The role changes only the form of the word in the placeholder, not what the viewer can do.
  const word = communityWord('comment', isManager ? allSmallSingular : firstLetterCapitalSingular);

  // An edit outranks a reply, and a reply outranks a new comment. The host can take over the last
  // two, while an edit goes to the context's own method. A host's handler is given ids only, not
  // the text.
  function send() {
    if (editedCommentId) input.commentEdit();
    else if (replyOnComment) (host.addNewReplyProp ?? input.addNewReply)(postId, replyOnComment.id);
    else (host.addNewCommentProp ?? input.addNewComment)(postId);
    // Nothing above is awaited, so the suggestions close as soon as sending has begun and not when
    // the service has answered.
    tagging.stopTagging();
  }

  // The order of the props matters: the host's `style` can change those before it, such as
  // `autoFocus`, but not those after it, such as the text and its handler. Leading blanks are cut
  // while typing, so "  hi" becomes "hi" and a text of blanks alone stays empty, which keeps the
  // send button inactive.
  return (
    <CXInputText
      autoFocus={openedFrom === NAVIGATED_FROM_COMMENT}
      autoCapitalize="sentences"
      multilineField
      placeholderTextColor={secondaryText}
      {...style}
      testID="Comment__TextInput"
      iconTestID="Comment__SendButton"
      placeholderText={style.placeholderText || `Write a ${word}`}
      inputText={commentToAdd}
      onType={(text) => tagging.handleInputChange(text.trimStart())}
      inputRef={myRef}
      inputTextStyle={[looks.input, { borderColor: separator }, style.inputTextStyle]}
      textValueStyle={[looks.text, style.textValueStyle]}
      partTypes={[{ trigger: '@', textStyle: [{ color: linkColor() }, mentionTextStyle] }]}
      rightIcon={{
        accessibilityLabel: 'Send',
        hitSlop: 0,
        ...rightIcon,
        icon: {
          drawing: 'Send',
          color: primary,
          iconStyle: { opacity: commentToAdd ? 1 : 0.7 },
          ...rightIcon?.icon,
        },
        buttonStyle: [looks.send, rightIcon?.buttonStyle],
        isClickable: !!commentToAdd && (rightIcon?.isClickable ?? true),
        onTap(event) {
          // The host's tap handler runs in addition to sending, and before it. It can't replace
          // it, since this `onTap` stands after the spread of `rightIcon`.
          rightIcon?.onTap?.(event);
          if (commentToAdd) send();
        },
      }}
    />
  );
}
