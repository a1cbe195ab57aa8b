/*
 * Draws a back arrow in the corner of a page, and nothing where it is hidden or there is no way
 * back, even with a `goBackHandler`. A press runs that handler if given, else the navigation's own
 * `goBack`.
 */
import { useNavigation } from '@react-navigation/native';
import { useTranslation } from 'react-i18next';
import type { StyleProp, ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { TouchArea } from '@/platform/touchArea';
import { Icon } from '@/ui/icons/Icon';

export interface CornerBackButtonProps {
  color?: string;
  pressedColor?: string;
  style?: StyleProp<ViewStyle>;
  isVisible?: boolean;
  /** Runs in place of going back. */
  goBackHandler?: () => void;
  testID?: string;
}

const DISTANCE = 20;

export function CornerBackButton({
  color = '#fff',
  pressedColor = '#a7a7a7',
  style,
  isVisible = true,
  goBackHandler,
  testID = 'Page__BackButton',
}: CornerBackButtonProps) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const { top } = useSafeAreaInsets();
  if (!isVisible || !navigation.canGoBack()) return null;

  // An inset of 24 puts the arrow 44 from the top. Without an inset `top` stays 0, and a caller
  // who wants a distance there gives it in `style`.
  return (
    <TouchArea
      accessibilityRole="button"
      accessibilityLabel={t('common.goBack')}
      hitSlop={10}
      onPress={() => (goBackHandler ?? navigation.goBack)()}
      style={[{ position: 'absolute', zIndex: 1, left: DISTANCE, top: top && top + DISTANCE }, style]}
      testID={testID}
    >
      {({ pressed }) => <Icon name="BackArrow" width={25} color={pressed ? pressedColor : color} />}
    </TouchArea>
  );
}
