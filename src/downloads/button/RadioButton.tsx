/*
 * Draws one choice of a set as a pressable row: a ring, filled with a dot while the option is
 * selected, and the label beside it. No state is kept here. A press hands the option's value to
 * the parent, and the dot appears once the parent passes a new isSelected.
 */
import { Pressable, View } from 'react-native';
import type { AppTheme } from '@/ui/theme/AppTheme';
import { StyledText } from '@/ui/theme/StyledText';
import { createStyles, useThemedStyles } from '@/ui/theme/useTheme';
import type { QualityOption } from './qualities';

interface RadioButtonProps {
  option: QualityOption;
  isSelected: boolean;
  onSelect: (value: string) => void;
}

/**
 * Each radius is half its width, which makes both shapes circles. The border takes 2 on each side
 * of the ring's 24, so the dot of 14 sits in a space of 20 with 3 free around it.
 */
const styles = (theme: AppTheme | undefined) =>
  createStyles({
    row: { flexDirection: 'row', alignItems: 'center', gap: 14, paddingVertical: 12 },
    ring: {
      alignItems: 'center',
      justifyContent: 'center',
      width: 24,
      height: 24,
      borderRadius: 12,
      borderWidth: 2,
      borderColor: theme?.colors.base,
    },
    dot: { width: 14, height: 14, borderRadius: 7, backgroundColor: theme?.colors.base },
    label: { fontSize: 16, lineHeight: 22 },
  });

export function RadioButton({ option: { label, value }, isSelected, onSelect }: RadioButtonProps) {
  const looks = useThemedStyles(styles);
  return (
    <Pressable
      testID="DownloadOptions__QualityItem"
      accessibilityRole="radio"
      accessibilityLabel={label}
      aria-checked={isSelected}
      onPress={() => onSelect(value)}
      style={({ pressed }) => [looks.row, pressed && { opacity: 0.6 }]}
    >
      <View style={looks.ring}>{isSelected && <View style={looks.dot} />}</View>
      <StyledText weight="bold" style={looks.label}>
        {label}
      </StyledText>
    </Pressable>
  );
}
