/*
 * Draws a button with the selected option on it, which opens a modal list of all options. The
 * selection belongs to the owner; only whether the list is open is kept here. The list deals in
 * bare values, so a picked one is turned back into its whole option before it goes to onChange,
 * and the list then closes itself through onClose.
 */
import { useState } from 'react';
import { TouchableWrapper } from '@/ui/buttons/TouchableWrapper';
import { Icon } from '@/ui/icons/Icon';
import { SelectorModal } from '@/ui/modals/SelectorModal';
import type { AppTheme } from '@/ui/theme/AppTheme';
import { StyledText } from '@/ui/theme/StyledText';
import { createStyles, useThemedStyles } from '@/ui/theme/useTheme';
import type { SettingOption } from './SettingOption';

export interface DropdownProps<Value extends string> {
  options?: readonly SettingOption<Value>[];
  selectedOption?: SettingOption<Value>;
  /**
   * Also called when the option that is already selected is picked again.
   */
  onChange: (option: SettingOption<Value>) => void;
  /** What a screen reader says before the selected option. */
  accessibilityLabel: string;
}

const styles = (theme: AppTheme | undefined) =>
  createStyles({
    box: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 4,
      flexShrink: 1,
      minHeight: 40,
      paddingVertical: 8,
      paddingLeft: 12,
      paddingRight: 8,
      borderWidth: 1,
      borderColor: 'rgba(255, 255, 255, 0.15)',
      borderRadius: Number(theme?.global.radius) || 0,
      backgroundColor: 'rgba(255, 255, 255, 0.05)',
      opacity: 0.8,
    },
    label: { flexShrink: 1, fontSize: 15, lineHeight: 20 },
  });

/**
 * Nothing need be selected. The filter then drops the missing label, so a reader hears "Quality"
 * and not "Quality, "; with an option it is "Quality, High".
 */
export function Dropdown<Value extends string>({
  options,
  selectedOption,
  onChange,
  accessibilityLabel,
}: DropdownProps<Value>) {
  const looks = useThemedStyles(styles);
  // Turns with each press even without options, though SelectorModal then draws nothing.
  const [isOpen, setIsOpen] = useState(false);

  const pick = (picked: Value) => {
    // Takes the first match, so values have to be unique. One that is no longer among the options
    // is dropped without a call.
    const option = options?.find(({ value }) => value === picked);
    if (option) onChange(option);
  };

  return (
    <>
      <TouchableWrapper
        testID="Selector__OpenButton"
        enablePressOffline
        accessibilityLabel={[accessibilityLabel, selectedOption?.label].filter(Boolean).join(', ')}
        accessibilityState={{ expanded: isOpen }}
        onPress={() => setIsOpen(!isOpen)}
        style={looks.box}
      >
        {selectedOption?.icon && <Icon name={selectedOption.icon} width={20} />}
        <StyledText numberOfLines={2} style={looks.label}>
          {selectedOption?.label}
        </StyledText>
        <Icon name="ChevronDown" width={20} />
      </TouchableWrapper>
      <SelectorModal
        label={accessibilityLabel}
        isOpen={isOpen}
        onClose={() => setIsOpen(false)}
        data={options}
        selectedValue={selectedOption?.value}
        setValue={pick}
      />
    </>
  );
}
