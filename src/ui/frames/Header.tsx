/*
 * Lays out a row with a page's label in the middle and, unless hidden, the back arrow at its left.
 */
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { StyledText } from '@/ui/theme/StyledText';
import { CornerBackButton } from './CornerBackButton';

interface HeaderProps {
  label?: string;
  /** Of the back arrow. */
  color?: string;
  hideBackButton?: boolean;
}

/**
 * The arrow lies over the row and takes no room in it. It ends at 20 + 25 = 45 where there is no
 * inset, so 64 on both sides keeps the label clear of it and centred.
 */
const looks = {
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 80, zIndex: 1 },
  labelArea: { flex: 1, paddingHorizontal: 64 },
  label: { fontSize: 20, lineHeight: 26, textAlign: 'center' },
} as const;

export function Header({ label, color, hideBackButton = false }: HeaderProps) {
  const { left } = useSafeAreaInsets();
  return (
    <View style={looks.row}>
      {!hideBackButton && <CornerBackButton color={color} style={{ top: 'auto', left: left + 20 }} />}
      <View style={looks.labelArea}>
        {!!label && (
          <StyledText accessibilityRole="header" weight="bold" numberOfLines={2} style={looks.label}>
            {label}
          </StyledText>
        )}
      </View>
    </View>
  );
}
