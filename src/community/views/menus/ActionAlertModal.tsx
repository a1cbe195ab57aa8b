import { ScrollView, View } from 'react-native';
import { TouchArea } from '@/platform/touchArea';
import { Layout } from '../../client/layout';
import { STYLES, themeColors } from '../../client/theme';
import { pressedLook } from '../kit/CXButton';
import { CXText } from '../kit/CXText';
import { MenuModal } from './MenuModal';
import type { ActionAlertModalProps } from './props';

/** A list of options; whoever shows it closes it after a choice. */
export function ActionAlertModal({
  optionsList = [],
  actionAlertModalVisible,
  onSelect,
  hideActionModal,
}: ActionAlertModalProps) {
  if (!actionAlertModalVisible) return null;

  const { normalize } = Layout;
  return (
    <MenuModal
      label="Options"
      onClose={hideActionModal}
      backdropColor="#00000080"
      animationType="none"
      style={{ justifyContent: 'center' }}
    >
      <View
        style={{
          maxHeight: normalize(250),
          marginHorizontal: normalize(20),
          borderRadius: normalize(8),
          overflow: 'hidden',
          backgroundColor: themeColors().background,
        }}
      >
        <ScrollView bounces={false} showsVerticalScrollIndicator={false}>
          {optionsList.map((option, index) => (
            <TouchArea
              // Options can read the same.
              key={index}
              accessibilityRole="button"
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
