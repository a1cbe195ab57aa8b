/*
 * Shows the service's report reasons as a row of chips, takes one choice and, for one of them, the
 * member's own words, and sends the report. The list and its retry come from useReasons; the
 * sending and the message about its outcome belong to useReport. The page itself holds just the
 * choice, the typed text and a complaint about missing text. The button runs send, which checks
 * the input, asks for the page to close and then starts the report, so the service's answer comes
 * after that.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { KeyboardRoom } from '@/platform/keyboard';
import { keyboardService } from '@/platform/keyboard/keyboardService';
import { TouchArea } from '@/platform/touchArea';
import { ScreenModal } from '@/ui/modals/ScreenModal';
import { RetryMessage } from '@/ui/shell/RetryMessage';
import {
  POST_TYPE,
  REPORT_INSTRUSTION,
  REPORT_PROBLEM,
  REPORT_REASON_VALIDATION,
  REPORT_TAGS_TYPE,
} from '../../client/constants';
import { READABLE_WIDTH } from '../../client/layout';
import { messages } from '../../client/messages';
import { STYLES, themeColors } from '../../client/theme';
import { communityWord, WordAction } from '../../client/words';
import { ToastCard } from '../header/ToastCard';
import { CXButton, pressedLook } from '../kit/CXButton';
import { CXLoader } from '../kit/CXLoader';
import { CXText } from '../kit/CXText';
import { CardHead } from './CardHead';
import { useIsOpen } from './FadeOut';
import type { ReportModalProps } from './props';
import { ReasonField } from './ReasonField';
import { useReasons } from './useReasons';
import { useReport } from './useReport';

/** The service asks for words with the sixth reason, whatever it is called. */
const WITH_WORDS = 5;

const looks = StyleSheet.create({
  page: { flex: 1, alignItems: 'center' },
  column: { flex: 1, width: '100%', maxWidth: READABLE_WIDTH },
  head: { minHeight: 60, paddingHorizontal: 16 },
  content: { flexGrow: 1, gap: 12, padding: 16 },
  reasons: { flexDirection: 'row', flexWrap: 'wrap', gap: 10, marginTop: 12 },
  reason: {
    minHeight: 40,
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: 20,
  },
  input: { marginHorizontal: 0, borderBottomWidth: 1, borderRadius: 0 },
  button: {
    alignSelf: 'center',
    minWidth: 200,
    minHeight: 48,
    margin: 16,
    paddingHorizontal: 24,
    borderWidth: 0,
    borderRadius: 24,
  },
});

/** The page on which a member reports a post, comment or reply. */
export function ReportModal({
  visible,
  closeModal,
  reportType,
  postDetail,
  commentDetail,
}: ReportModalProps) {
  const report = useReport();
  // Turns false while an enclosing FadeOut still draws the page after its parent has dropped it,
  // which gives the modal time for its closing fade. Without a FadeOut around it this stays true.
  const isOpen = useIsOpen();
  const { top, bottom } = useSafeAreaInsets();
  const { reasons, isMissing, load } = useReasons(REPORT_TAGS_TYPE);
  // A position in reasons, not a tag id; -1 stands for no choice yet.
  const [chosen, setChosen] = useState(-1);
  // Survives a switch to another reason, so the text is there again when the member comes back to
  // the one that needs it.
  const [words, setWords] = useState('');
  // The toast shows as long as this is not empty; its onHidden empties it, which takes the toast
  // away.
  const [complaint, setComplaint] = useState('');

  const { text, secondaryText, primary, background } = themeColors();
  const { $COLORS, $FONT_TYPES } = STYLES;
  // Undefined for -1 and while the list is empty. That one value disables the button, turns it
  // grey and makes send do nothing.
  const reason = reasons[chosen];
  // Goes by position, so it depends on the order in which the service lists its reasons. Sorting
  // or filtering the list before it is drawn would tie the text field to a different reason.
  const needsWords = chosen === WITH_WORDS;

  function send() {
    if (!reason) return;
    // Text of spaces alone counts as none: it trims to nothing, the complaint appears and the page
    // stays open. A text such as " spam " passes and is sent as "spam".
    if (needsWords && !words.trim()) return setComplaint(REPORT_REASON_VALIDATION);
    // Closing first spares the member the wait for the service. The report already has its values
    // and the store's dispatch, so it carries on when the page unmounts.
    closeModal();
    // Words typed for the sixth reason and then left behind by another choice are dropped here.
    report({ reportType, postDetail, commentDetail, tag: reason, words: needsWords ? words.trim() : '' });
  }

  return (
    <ScreenModal
      visible={visible && isOpen}
      animationType="fade"
      statusBarTranslucent
      onRequestClose={closeModal}
      label="Report Abuse"
    >
      <KeyboardRoom
        behavior={keyboardService.modalKeyboardBehavior}
        style={[looks.page, { paddingTop: top, backgroundColor: background }]}
      >
        <View style={[looks.column, { paddingBottom: bottom }]}>
          <CardHead
            title="Report Abuse"
            titleStyle={{ color: $COLORS.REPORT_RED, fontSize: 20 }}
            style={looks.head}
            testID="Report__CloseButton"
            onClose={closeModal}
          />
          <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={looks.content}>
            <CXText
              selectable={false}
              textStyle={{ color: text, fontSize: 18, fontFamily: $FONT_TYPES.MEDIUM }}
            >
              {REPORT_PROBLEM}
            </CXText>
            <CXText selectable={false} textStyle={{ color: secondaryText, fontSize: 16, lineHeight: 22 }}>
              {REPORT_INSTRUSTION(communityWord('post', WordAction.allSmallSingular))}
            </CXText>
            <View style={looks.reasons}>
              {reasons.map(({ id, name }, index) => {
                // Pressing another chip moves the choice; pressing the chosen one again leaves it
                // as it is.
                const isChosen = index === chosen;
                return (
                  <TouchArea
                    key={id}
                    accessibilityRole="radio"
                    accessibilityState={{ checked: isChosen }}
                    testID="Report__ReasonItem"
                    onPress={() => setChosen(index)}
                    style={({ pressed }) => [
                      looks.reason,
                      { borderColor: isChosen ? primary : secondaryText },
                      isChosen && { backgroundColor: primary },
                      pressed && pressedLook,
                    ]}
                  >
                    <CXText
                      selectable={false}
                      textStyle={{ color: isChosen ? background : text, fontSize: 15 }}
                    >
                      {name}
                    </CXText>
                  </TouchArea>
                );
              })}
            </View>
            {isMissing ? <RetryMessage onRetry={load} /> : !reasons.length && <CXLoader />}
            {needsWords && (
              <ReasonField
                testID="Report__ReasonInput"
                placeholderText={messages.REASON_FOR_REPORTING_PLACEHOLDER}
                inputText={words}
                onType={setWords}
                inputTextStyle={looks.input}
              />
            )}
          </ScrollView>
          <CXButton
            onTap={send}
            isClickable={!!reason}
            accessibilityState={{ disabled: !reason }}
            testID="Report__SendButton"
            text={{
              children:
                reportType === POST_TYPE
                  ? `REPORT ${communityWord('post', WordAction.allCapitalSingular)}`
                  : 'REPORT',
              textStyle: { color: $COLORS.WHITE, fontFamily: $FONT_TYPES.BOLD },
            }}
            buttonStyle={[looks.button, { backgroundColor: reason ? $COLORS.REPORT_RED : '#808080' }]}
          />
        </View>
        {!!complaint && <ToastCard message={complaint} onHidden={() => setComplaint('')} />}
      </KeyboardRoom>
    </ScreenModal>
  );
}
