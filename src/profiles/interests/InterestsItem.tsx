/*
 * Draws one interest as a pressable row that acts as a checkbox. It holds no state: the parent
 * passes isSelected and is expected to change it in answer to onClick. The styles depend on the
 * theme and reach the row through useThemedStyles. A selected row gets an accent border, a tint
 * and a badge, while an unselected one has its name dimmed.
 */
import { View } from 'react-native';
import { TouchableWrapper } from '@/ui/buttons/TouchableWrapper';
import { Icon } from '@/ui/icons/Icon';
import type { AppTheme } from '@/ui/theme/AppTheme';
import { StyledText } from '@/ui/theme/StyledText';
import { createStyles, useThemedStyles } from '@/ui/theme/useTheme';

interface InterestsItemProps {
  name: string;
  isSelected: boolean;
  onClick: () => void;
}

const styles = (theme: AppTheme | undefined) => {
  // Without a theme the accent is white and the radius below becomes 0, as Number(undefined) gives
  // NaN and NaN || 0 gives 0.
  const accent = theme?.colors.base ?? 'white';
  return createStyles({
    item: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      gap: 12,
      height: 64,
      paddingHorizontal: 20,
      overflow: 'hidden',
      borderWidth: 1,
      borderColor: 'rgba(255, 255, 255, 0.12)',
      borderRadius: Number(theme?.global.radius) || 0,
    },
    selected: { borderColor: accent },
    tint: {
      position: 'absolute',
      top: 0,
      right: 0,
      bottom: 0,
      left: 0,
      backgroundColor: accent,
      opacity: 0.15,
    },
    text: { flexShrink: 1 },
    name: { fontSize: 16, lineHeight: 22 },
    unselected: { opacity: 0.7 },
    badge: {
      alignItems: 'center',
      justifyContent: 'center',
      width: 32,
      height: 32,
      borderRadius: 16,
      backgroundColor: accent,
    },
  });
};

/**
 * The tint is a view of its own, because an opacity of 0.15 on the row would fade the name too. It
 * comes first among the children so that text and badge are painted above it.
 */
export function InterestsItem({ name, isSelected, onClick }: InterestsItemProps) {
  const looks = useThemedStyles(styles);
  return (
    <TouchableWrapper
      testID="Interests__Item"
      enablePressOffline
      accessibilityRole="checkbox"
      accessibilityLabel={name}
      accessibilityState={{ checked: isSelected }}
      onPress={onClick}
      style={[looks.item, isSelected && looks.selected]}
    >
      {isSelected && <View style={looks.tint} />}
      {/* Around a bare text the keyboard's frame is wider (public/index.html), and would be cut here. */}
      <View style={looks.text}>
        <StyledText weight="medium" numberOfLines={2} style={[looks.name, !isSelected && looks.unselected]}>
          {name}
        </StyledText>
      </View>
      {isSelected && (
        <View style={looks.badge}>
          <Icon name="ThumbUpFilled" width={16} color="#101010" />
        </View>
      )}
    </TouchableWrapper>
  );
}
