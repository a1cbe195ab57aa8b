import { View } from 'react-native';
import { IconButton, type IconButtonProps } from '@/ui/buttons/IconButton';
import { Icon, type IconName } from '@/ui/icons/Icon';
import type { AppTheme } from '@/ui/theme/AppTheme';
import { StyledText } from '@/ui/theme/StyledText';
import { createStyles, useThemedStyles } from '@/ui/theme/useTheme';

interface ActionColumnProps
  extends Pick<IconButtonProps, 'onPress' | 'disabled' | 'testID' | 'accessibilityState'> {
  icon: IconName;
  label: string;
  /** What a press does, where the label doesn't say it. */
  accessibilityLabel?: string;
}

const styles = (theme: AppTheme | undefined) =>
  createStyles({
    // To the left when it stands alone, in the middle of its part of a row.
    column: { flexShrink: 1, alignSelf: 'flex-start', alignItems: 'center' },
    label: {
      marginTop: 8,
      fontSize: 12,
      lineHeight: 16,
      textAlign: 'center',
      color: theme?.colors.white40,
    },
  });

/** A round button with its label below. */
export function ActionColumn({ icon, label, accessibilityLabel = label, ...button }: ActionColumnProps) {
  const looks = useThemedStyles(styles);
  return (
    <View style={looks.column}>
      <IconButton
        {...button}
        accessibilityLabel={accessibilityLabel}
        variant="bordered"
        icon={<Icon name={icon} width={20} />}
      />
      <ActionLabel>{label}</ActionLabel>
    </View>
  );
}

/** The button above it says the same to screen readers. */
export const ActionLabel = ({ children }: { children: string }) => (
  // Up to five share a phone's width, and larger letters would tear their words apart.
  <StyledText aria-hidden maxFontSizeMultiplier={1.2} style={useThemedStyles(styles).label}>
    {children}
  </StyledText>
);
