/*
 * Lets a member type a new poll option in a card at the bottom of the window. The card owns only
 * the text: checking, sending and reloading are left to onSubmit, which gets the text, the present
 * options, the post and callbacks to empty the field and close the card. The space above the card
 * takes no touches itself, so a press there reaches the backdrop and closes the card.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ADD_NEW_POLL_OPTION, NEW_POLL_OPTION_TEXT, SUBMIT_TEXT } from '../../client/constants';
import { STYLES, themeColors } from '../../client/theme';
import type { CXPollOption, CXPostViewData } from '../../store/records';
import { CXToast } from '../header/CXToast';
import { CXButton } from '../kit/CXButton';
import { CXInputText } from '../kit/CXInputText';
import { CXText } from '../kit/CXText';
import { CardHead } from '../menus/CardHead';
import { cardLook, MenuModal } from '../menus/MenuModal';
import type { AddPollOptionArgs } from './handlers';

interface AddOptionsModalProps {
  post: CXPostViewData;
  options: CXPollOption[];
  reloadPost(): Promise<void>;
  /**
   * The result is ignored here, so the handler must itself close the card or report a failure.
   */
  onSubmit(args: AddPollOptionArgs): unknown;
  onClose(): void;
}

/**
 * The sheet's padding has to stay a plain number, because the component adds the bottom inset to
 * it: with an inset of 34, the lower padding is 20 + 34 = 54.
 */
const looks = StyleSheet.create({
  above: { flex: 1 },
  sheet: {
    alignSelf: 'center',
    width: '100%',
    maxWidth: 560,
    padding: 20,
    gap: 14,
    borderBottomLeftRadius: 0,
    borderBottomRightRadius: 0,
  },
  field: { paddingHorizontal: 12, borderWidth: 1, borderRadius: 8 },
  submit: { alignSelf: 'center', width: 150, minHeight: 44, borderWidth: 0, borderRadius: 50 },
});

/** An option that a member misses in a poll. */
export function AddOptionsModal({ post, options, reloadPost, onSubmit, onClose }: AddOptionsModalProps) {
  const [text, setText] = useState('');
  const { bottom } = useSafeAreaInsets();
  const { primary, secondaryText } = themeColors();
  const { $COLORS, $FONT_TYPES } = STYLES;
  return (
    <MenuModal label={ADD_NEW_POLL_OPTION} onClose={onClose}>
      <View pointerEvents="none" style={looks.above}>
        <CXToast isEcho />
      </View>
      <View style={[cardLook(), looks.sheet, { paddingBottom: looks.sheet.padding + bottom }]}>
        <CardHead title={ADD_NEW_POLL_OPTION} testID="Poll__CloseButton" onClose={onClose} />
        <CXText textStyle={{ color: secondaryText, fontSize: 13, lineHeight: 19 }}>
          {NEW_POLL_OPTION_TEXT}
        </CXText>
        <CXInputText
          autoFocus
          testID="Poll__OptionInput"
          inputText={text}
          onType={setText}
          placeholderText="Type new option"
          placeholderTextColor={secondaryText}
          inputTextStyle={[looks.field, { borderColor: secondaryText }]}
        />
        <CXButton
          testID="Poll__SubmitOptionButton"
          text={{
            children: SUBMIT_TEXT,
            textStyle: { color: $COLORS.WHITE, fontFamily: $FONT_TYPES.MEDIUM },
          }}
          onTap={() =>
            onSubmit({
              addOptionInputField: text,
              options,
              poll: post,
              // The handler expects a setter for visibility, but this card can only be closed from
              // here: false calls onClose, and true does nothing.
              setIsAddPollOptionModalVisible: (visible) => !visible && onClose(),
              setAddOptionInputField: setText,
              reloadPost,
            })
          }
          buttonStyle={[looks.submit, { backgroundColor: primary }]}
        />
      </View>
    </MenuModal>
  );
}
