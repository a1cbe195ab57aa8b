/*
 * Lets the viewer pick a download quality in a bottom sheet and say whether to remember it. The
 * sheet holds no state: a pressed option or checkbox is reported to the parent and changes on
 * screen once the new value comes back as a prop. Picking a quality starts nothing; that takes the
 * Download button, and dismissing the sheet counts as cancelling.
 */
import { Pressable, View } from 'react-native';
import { Button } from '@/ui/buttons/Button';
import { ScrollViewRef } from '@/ui/common/ScrollViewRef';
import { Icon } from '@/ui/icons/Icon';
import { BottomModal } from '@/ui/modals/BottomModal';
import type { AppTheme } from '@/ui/theme/AppTheme';
import { StyledText } from '@/ui/theme/StyledText';
import { createStyles, useThemedStyles } from '@/ui/theme/useTheme';
import type { QualityOption } from './qualities';
import { RadioButton } from './RadioButton';

interface DownloadOptionsSheetModalProps {
  isOpen: boolean;
  /**
   * The values must be unique, as they serve as React keys and decide which radio button is
   * selected.
   */
  options: QualityOption[];
  /**
   * Compared strictly with the value of each option. A text that matches none leaves the whole
   * group unselected.
   */
  selectedValue: string;
  onSelect: (value: string) => void;
  isRememberSettings: boolean;
  /**
   * Receives the new setting, the opposite of isRememberSettings at the time of the press.
   */
  setRememberSettings: (isRemembered: boolean) => void;
  /**
   * Serves the Cancel button and the closing of the modal alike. The parent has to turn isOpen off
   * in answer, or the sheet stays.
   */
  onCancel: () => void;
  /**
   * The sheet doesn't close itself after this call; that too is left to the parent.
   */
  onDownload: () => void;
}

/**
 * The title doubles as the name of the modal, and the remember text as the checkbox's label, so
 * what is read aloud matches what is shown.
 */
const texts = {
  title: 'Download quality',
  remember: 'Remember my choice',
  cancel: 'Cancel',
  download: 'Download',
};

/**
 * The sheet takes at most 80 per cent of the height, and its content scrolls beyond that. The two
 * buttons share the width up to 160 each: a sheet 320 wide leaves 320 - 48 - 16 = 256, so 128
 * apiece, while one 400 wide would give 168 and is capped.
 */
const styles = (theme: AppTheme | undefined) =>
  createStyles({
    sheet: { maxHeight: '80%', backgroundColor: theme?.colors.background ?? 'black' },
    content: { paddingHorizontal: 24, paddingBottom: 24 },
    title: { marginBottom: 8, fontSize: 20, lineHeight: 26 },
    remember: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 14,
      marginTop: 8,
      paddingVertical: 16,
      borderTopWidth: 1,
      borderTopColor: theme?.colors.white10,
    },
    box: {
      alignItems: 'center',
      justifyContent: 'center',
      width: 24,
      height: 24,
      borderRadius: 6,
      borderWidth: 2,
      borderColor: theme?.colors.white40,
    },
    rememberText: { fontSize: 14, lineHeight: 20, color: theme?.colors.white60 },
    buttons: { flexDirection: 'row', justifyContent: 'center', gap: 16, marginTop: 8 },
    button: { flex: 1, maxWidth: 160 },
  });

export function DownloadOptionsSheetModal({
  isOpen,
  options,
  selectedValue,
  onSelect,
  isRememberSettings,
  setRememberSettings,
  onCancel,
  onDownload,
}: DownloadOptionsSheetModalProps) {
  const looks = useThemedStyles(styles);
  // Only Cancel sets enablePressOffline, as leaving the sheet needs no connection and a download
  // does. The checkbox is a pressable row, so a press on its text counts as well as one on the
  // box, which stays as an empty frame when the choice isn't remembered.
  return (
    <BottomModal isVisible={isOpen} onClose={onCancel} label={texts.title} sheetStyle={looks.sheet}>
      <ScrollViewRef contentContainerStyle={looks.content}>
        <StyledText accessibilityRole="header" weight="bold" style={looks.title}>
          {texts.title}
        </StyledText>
        <View role="radiogroup">
          {options.map((option) => (
            <RadioButton
              key={option.value}
              option={option}
              isSelected={option.value === selectedValue}
              onSelect={onSelect}
            />
          ))}
        </View>
        <Pressable
          testID="DownloadOptions__RememberCheckbox"
          accessibilityRole="checkbox"
          accessibilityLabel={texts.remember}
          aria-checked={isRememberSettings}
          onPress={() => setRememberSettings(!isRememberSettings)}
          style={looks.remember}
        >
          <View style={looks.box}>{isRememberSettings && <Icon name="Check" width={16} />}</View>
          <StyledText style={looks.rememberText}>{texts.remember}</StyledText>
        </Pressable>
        <View style={looks.buttons}>
          <Button
            testID="DownloadOptions__CancelButton"
            variant="secondary"
            enablePressOffline
            onPress={onCancel}
            outerContainerStyles={looks.button}
          >
            {texts.cancel}
          </Button>
          <Button
            testID="DownloadOptions__DownloadButton"
            onPress={onDownload}
            outerContainerStyles={looks.button}
          >
            {texts.download}
          </Button>
        </View>
      </ScrollViewRef>
    </BottomModal>
  );
}
