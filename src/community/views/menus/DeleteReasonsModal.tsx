/*
 * Lets someone deleting an item pick a reason from a sheet, and hands that reason's name to the
 * caller. The rows come from useReasons, which asks for the tags of DELETE_TAGS_TYPE as soon as
 * the sheet mounts. A press passes the name on and closes the sheet at once, so no choice is
 * stored here and the rings are never filled.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { TouchArea } from '@/platform/touchArea';
import { Sheet } from '@/ui/modals/Sheet';
import { RetryMessage } from '@/ui/shell/RetryMessage';
import { DELETE_TAGS_TYPE, DELETION_REASON } from '../../client/constants';
import { STYLES, themeColors } from '../../client/theme';
import { pressedLook } from '../kit/CXButton';
import { CXLoader } from '../kit/CXLoader';
import { CXText } from '../kit/CXText';
import { cardLook } from './MenuModal';
import { useReasons } from './useReasons';

interface DeleteReasonsModalProps {
  closeModal(): void;
  selectedReason(name: string): void;
}

const looks = StyleSheet.create({
  sheet: { borderBottomWidth: 0, borderBottomLeftRadius: 0, borderBottomRightRadius: 0 },
  title: { paddingHorizontal: 20, paddingBottom: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 14, minHeight: 48, paddingHorizontal: 20 },
  ring: { width: 20, height: 20, borderWidth: 2, borderRadius: 10 },
  list: { paddingBottom: 20 },
});

/** Stands in the delete card's own modal, since iOS opens no second one while the first closes. */
export function DeleteReasonsModal({ closeModal, selectedReason }: DeleteReasonsModalProps) {
  // An empty list with isMissing false means the answer is still due, and the loader shows. When
  // nothing came, isMissing turns true and the retry message replaces it; a retry runs load, which
  // brings the loader back.
  const { reasons, isMissing, load } = useReasons(DELETE_TAGS_TYPE);
  const { text } = themeColors();
  return (
    <Sheet onClose={closeModal} style={[cardLook(), looks.sheet]}>
      <CXText
        accessibilityRole="header"
        selectable={false}
        textStyle={[looks.title, { color: text, fontSize: 18, fontFamily: STYLES.$FONT_TYPES.BOLD }]}
      >
        {DELETION_REASON}
      </CXText>
      <ScrollView contentContainerStyle={looks.list}>
        {reasons.map(({ id, name }) => (
          <TouchArea
            key={id}
            accessibilityRole="radio"
            testID="Delete__ReasonItem"
            onPress={() => {
              // The name goes out before the sheet closes, so the caller already has it when
              // closeModal runs. It is the displayed text, not the tag's id.
              selectedReason(name);
              closeModal();
            }}
            style={({ pressed }) => [looks.row, pressed && pressedLook]}
          >
            <View style={[looks.ring, { borderColor: text }]} />
            <CXText selectable={false} textStyle={{ flexShrink: 1, color: text, fontSize: 16 }}>
              {name}
            </CXText>
          </TouchArea>
        ))}
        {isMissing ? <RetryMessage onRetry={load} /> : !reasons.length && <CXLoader />}
      </ScrollView>
    </Sheet>
  );
}
