import type { Insets } from 'react-native';
import { TouchArea } from '@/platform/touchArea';
import { Icon, type IconName } from '@/ui/icons/Icon';

interface ControlButtonProps {
  icon: IconName;
  size: number;
  /** What a screen reader says in place of the icon. */
  label: string;
  hitSlop: number | Insets;
  testID: string;
  isIconHidden?: boolean;
  onPress: () => void;
}

export const ControlButton = ({
  icon,
  size,
  label,
  hitSlop,
  testID,
  isIconHidden,
  onPress,
}: ControlButtonProps) => (
  <TouchArea
    accessibilityRole="button"
    accessibilityLabel={label}
    hitSlop={hitSlop}
    testID={testID}
    onPress={onPress}
    style={({ pressed }) => ({ borderRadius: size / 2, opacity: pressed ? 0.5 : 1 })}
  >
    {/* An iPhone gives no touches to a button that can't be seen. */}
    <Icon name={icon} width={size} opacity={isIconHidden ? 0 : 1} />
  </TouchArea>
);
