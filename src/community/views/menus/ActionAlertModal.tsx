/*
 * Shows a list of texts as buttons on a centred card over a dimmed backdrop. A press hands the
 * option's index to onSelect and changes nothing else here: the caller owns the visibility and has
 * to turn it off, after a choice as well as when hideActionModal is called.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { TouchArea } from '@/platform/touchArea';
import { STYLES, themeColors } from '../../client/theme';
import { pressedLook } from '../kit/CXButton';
import { CXText } from '../kit/CXText';
import { cardLook, MenuModal } from './MenuModal';
import type { ActionAlertModalProps } from './props';

/**
 * Beyond 300 in height the card stops growing and its options scroll.
 */
const looks = StyleSheet.create({
  centred: { alignItems: 'center', justifyContent: 'center' },
  card: { width: '90%', maxWidth: 420, maxHeight: 300, overflow: 'hidden' },
});

/** A list of options; whoever shows it closes it after a choice. */
export function ActionAlertModal({
  optionsList = [],
  actionAlertModalVisible,
  onSelect,
  hideActionModal,
}: ActionAlertModalProps) {
  // The modal is taken away altogether while hidden, and with animationType "none" it comes and
  // goes at once.
  if (!actionAlertModalVisible) return null;

  return (
    <MenuModal
      label="Options"
      onClose={hideActionModal}
      backdropColor="#00000080"
      animationType="none"
      style={looks.centred}
    >
      <View style={[cardLook(), looks.card]}>
        <ScrollView bounces={false} showsVerticalScrollIndicator={false}>
          {optionsList.map((option, index) => (
            <TouchArea
              // Options can read the same.
              key={index}
              accessibilityRole="button"
              testID="Options__Item"
              onPress={() => onSelect(index)}
              style={({ pressed }) => [{ padding: 16 }, pressed && pressedLook]}
            >
              <CXText
                selectable={false}
                textStyle={{ color: themeColors().text, fontSize: STYLES.$FONT_SIZES.LARGE }}
              >
                {option}
              </CXText>
            </TouchArea>
          ))}
        </ScrollView>
      </View>
    </MenuModal>
  );
}
