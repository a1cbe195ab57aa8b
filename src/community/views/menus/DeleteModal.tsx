/*
 * Asks for confirmation and then hands a post or comment to useDeletion. Whether the member wrote
 * it decides the rest: authors just confirm, others must first pick a reason in
 * DeleteReasonsModal, and the reason in OTHERS also needs words of their own. The component shows
 * one modal at a time, the question or the picker, and holds the reason and the words itself, so
 * they outlast the switch between the two. What is lacking is told in a toast, and nothing is
 * deleted until it is given.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { TouchArea } from '@/platform/touchArea';
import { CONFIRM_DELETE, DELETE_REASON_SELECTION, DELETION_REASON, POST_TYPE } from '../../client/constants';
import { messages } from '../../client/messages';
import { STYLES, themeColors } from '../../client/theme';
import { communityWord, WordAction } from '../../client/words';
import { useAppSelector } from '../../store/ContextProvider';
import { ToastCard } from '../header/ToastCard';
import { CXButton, pressedLook } from '../kit/CXButton';
import { CXIcon } from '../kit/CXIcon';
import { CXText } from '../kit/CXText';
import { DeleteReasonsModal } from './DeleteReasonsModal';
import { cardLook, MenuModal } from './MenuModal';
import type { DeleteModalProps } from './props';
import { ReasonField } from './ReasonField';
import { useDeletion } from './useDeletion';

/** The service's reason that asks for words. */
const OTHERS = 'Others';

const looks = StyleSheet.create({
  centred: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: 24 },
  atBottom: { alignItems: 'center', justifyContent: 'flex-end' },
  // Above a small phone's keyboard it scrolls.
  card: { flexShrink: 1, width: '100%', maxWidth: 440 },
  content: { padding: 20, gap: 16 },
  reason: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 44,
    borderBottomWidth: 1,
  },
  input: { margin: 0, borderWidth: 1, borderRadius: 8, paddingHorizontal: 12 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', columnGap: 24 },
  button: { minHeight: 44, borderWidth: 0 },
});

/** Asks before a post, comment or reply is deleted; a manager gives its author a reason. */
export function DeleteModal({
  visible,
  displayModal,
  deleteType,
  postDetail,
  commentDetail,
  modalBackdropColor,
}: DeleteModalProps) {
  const { postDelete, commentDelete } = useDeletion();
  const memberUuid = useAppSelector(({ login }) => login.member?.userUniqueId);
  const [reason, setReason] = useState('');
  // Used only while the reason is OTHERS. Picking another reason hides the field but keeps what
  // was typed.
  const [words, setWords] = useState('');
  const [isPicking, setIsPicking] = useState(false);
  const [complaint, setComplaint] = useState('');
  // Stands below the hooks, since React needs them to run in the same order at every render.
  if (!visible) return null;

  // For a post this stays undefined even if commentDetail is passed, and remove relies on that to
  // choose between the two deletions.
  const comment = deleteType === POST_TYPE ? undefined : commentDetail;
  // Compares the author of what is being deleted, so a member's comment on someone else's post
  // counts as their own.
  const isOwn = (comment ?? postDetail).uuid === memberUuid;
  const { text, secondaryText, primary } = themeColors();
  const word = communityWord('post', WordAction.allSmallSingular);
  const close = () => displayModal(false);

  // The checks run from the missing reason to the missing words, and each returns before anything
  // is closed or deleted.
  function remove() {
    if (!isOwn && !reason) return setComplaint(DELETE_REASON_SELECTION);
    // Words made of spaces alone count as missing.
    if (reason === OTHERS && !words.trim()) return setComplaint(messages.ENTER_REASON_FOR_DELETION);
    // For OTHERS the typed words are handed on in its place: "  spam " becomes "spam". Authors
    // aren't offered the picker, so their reason stays empty.
    const given = reason === OTHERS ? words.trim() : reason;
    // The modal closes before the deletion starts and doesn't wait for its outcome.
    close();
    if (comment) commentDelete(comment, given);
    else postDelete(postDetail, given);
  }

  // Replaces the question rather than lying over it. Closing the picker without a choice leads
  // back with the earlier reason unchanged.
  if (isPicking) {
    return (
      <MenuModal label={DELETION_REASON} onClose={() => setIsPicking(false)} style={looks.atBottom}>
        <DeleteReasonsModal closeModal={() => setIsPicking(false)} selectedReason={setReason} />
      </MenuModal>
    );
  }
  const title = `Delete ${word}?`;
  // Both buttons come from here, so that they differ only in test id, label, colour and action.
  const button = (testID: string, label: string, color: string, onTap: () => void) => (
    <CXButton
      testID={testID}
      onTap={onTap}
      text={{ children: label, textStyle: { color, fontFamily: STYLES.$FONT_TYPES.BOLD } }}
      buttonStyle={looks.button}
    />
  );
  return (
    <MenuModal label={title} onClose={close} backdropColor={modalBackdropColor} style={looks.centred}>
      <View style={[looks.card, cardLook()]}>
        <ScrollView bounces={false} keyboardShouldPersistTaps="handled" contentContainerStyle={looks.content}>
          <CXText
            accessibilityRole="header"
            selectable={false}
            textStyle={{ color: text, fontSize: 20, fontFamily: STYLES.$FONT_TYPES.BOLD }}
          >
            {title}
          </CXText>
          <CXText selectable={false} textStyle={{ color: text, fontSize: 16, lineHeight: 22 }}>
            {CONFIRM_DELETE(word)}
          </CXText>
          {!isOwn && (
            <TouchArea
              accessibilityRole="button"
              testID="Delete__ReasonButton"
              onPress={() => {
                // The toast is drawn only with the question, so a complaint left standing would
                // show again after the picker closes.
                setComplaint('');
                setIsPicking(true);
              }}
              style={({ pressed }) => [looks.reason, { borderColor: secondaryText }, pressed && pressedLook]}
            >
              <CXText selectable={false} textStyle={{ flexShrink: 1, color: text, fontSize: 16 }}>
                {reason || DELETION_REASON}
                {!reason && <CXText textStyle={{ color: STYLES.$COLORS.RED }}> *</CXText>}
              </CXText>
              <CXIcon drawing="ChevronDown" />
            </TouchArea>
          )}
          {reason === OTHERS && (
            <ReasonField
              testID="Delete__ReasonInput"
              placeholderText={messages.REASON_FOR_DELETION_PLACEHOLDER}
              inputText={words}
              onType={setWords}
              inputTextStyle={looks.input}
            />
          )}
          <View style={looks.buttons}>
            {button('Delete__CancelButton', 'CANCEL', text, close)}
            {button('Delete__DeleteButton', 'DELETE', primary, remove)}
          </View>
        </ScrollView>
      </View>
      {!!complaint && <ToastCard message={complaint} onHidden={() => setComplaint('')} />}
    </MenuModal>
  );
}
