/*
 * Lets the user pick one option from a list of radio buttons in a modal. Neither the choice nor
 * the open state is kept here: a press hands the value to setValue and then calls onClose, and the
 * owner has to store both. While the options are laid out, the list jumps to the selected one.
 */
import { useRef } from 'react';
import { type LayoutChangeEvent, type ScrollView, useWindowDimensions } from 'react-native';
import { TouchableWrapper } from '@/ui/buttons/TouchableWrapper';
import { ScrollViewRef } from '@/ui/common/ScrollViewRef';
import { StyledText } from '@/ui/theme/StyledText';
import { Modal } from './Modal';

interface SelectorOption<Value extends string | number> {
  label: string;
  /**
   * Also the React key of its row, so two options must not share a value.
   */
  value: Value;
}

interface SelectorModalProps<Value extends string | number> {
  isOpen: boolean;
  onClose: () => void;
  /** What a screen reader calls it. */
  label: string;
  data?: readonly SelectorOption<Value>[];
  selectedValue?: Value;
  setValue: (value: Value) => void;
  bottomCrossTestId?: string;
}

const looks = {
  list: { alignSelf: 'stretch' },
  content: { flexGrow: 1, justifyContent: 'center', paddingTop: 64, paddingBottom: 140 },
  option: { marginHorizontal: 4, paddingVertical: 20, paddingHorizontal: 76 },
  label: { fontSize: 20, lineHeight: 26, textAlign: 'center' },
  other: { color: '#888888' },
} as const;

export function SelectorModal<Value extends string | number>({
  isOpen,
  onClose,
  label,
  data,
  selectedValue,
  setValue,
  bottomCrossTestId,
}: SelectorModalProps<Value>) {
  const list = useRef<ScrollView>(null);
  const { height } = useWindowDimensions();
  // Has to stay below the hooks, which must run in the same order in each render, with options or
  // without.
  if (!data?.length) return null;

  // Brings the middle of the option to the middle of the window: one that is 66 high at y 900, in
  // a window of 740, gives 900 - (740 - 66) / 2 = 563.
  const showInTheMiddle = ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
    list.current?.scrollTo({ y: layout.y - (height - layout.height) / 2, animated: false });

  return (
    <Modal
      visible={isOpen}
      label={label}
      onClose={onClose}
      closeVariant="bottomCross"
      bottomCrossTestId={bottomCrossTestId}
      removePadding
    >
      <ScrollViewRef ref={list} style={looks.list} contentContainerStyle={looks.content}>
        {data.map(({ label, value }) => {
          // Without a selectedValue nothing matches, so no option is checked and the list isn't
          // scrolled.
          const isSelected = value === selectedValue;
          return (
            <TouchableWrapper
              key={value}
              testID="Selector__Item"
              accessibilityRole="radio"
              accessibilityState={{ checked: isSelected }}
              enablePressOffline
              style={looks.option}
              onLayout={isSelected ? showInTheMiddle : undefined}
              onPress={() => {
                setValue(value);
                onClose();
              }}
            >
              <StyledText
                weight={isSelected ? 'medium' : 'regular'}
                style={[looks.label, !isSelected && looks.other]}
              >
                {label}
              </StyledText>
            </TouchableWrapper>
          );
        })}
      </ScrollViewRef>
    </Modal>
  );
}
