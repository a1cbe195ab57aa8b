/*
 * Draws a page's title and a back arrow as one button. A press runs the caller's onPress if there
 * is one, and otherwise goes back in the navigation.
 */
import { useNavigation } from '@react-navigation/native';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { TouchableWrapper } from '@/ui/buttons/TouchableWrapper';
import { Icon } from '@/ui/icons/Icon';
import { StyledText } from '@/ui/theme/StyledText';

interface SettingsTabHeaderProps {
  text: string;
  testID: string;
  /** Runs in place of going back. */
  onPress?: () => void;
}

/**
 * The row is 44 high around a text line of 24, which leaves 10 free below the text. Taking that
 * from 40 gives a margin of 30, so the text ends 40 above the content.
 */
const looks = {
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    minWidth: 44,
    minHeight: 44,
    marginBottom: 40 - (44 - 24) / 2,
  },
  title: { flexShrink: 1, marginLeft: 10, fontSize: 18, lineHeight: 24 },
} as const;

export function SettingsTabHeader({ text, testID, onPress }: SettingsTabHeaderProps) {
  const { t } = useTranslation();
  const navigation = useNavigation();

  const goBack = () => {
    // With no screen to return to, the press does nothing.
    if (navigation.canGoBack()) navigation.goBack();
  };

  // An empty text is filtered out of the spoken label, which then has no trailing comma, and the
  // heading role goes with it.
  return (
    // Around the button, in which a browser's screen reader finds no heading.
    <View role={text ? 'heading' : undefined}>
      <TouchableWrapper
        enablePressOffline
        accessibilityLabel={[t('common.goBack'), text].filter(Boolean).join(', ')}
        onPress={onPress ?? goBack}
        style={looks.row}
        testID={testID}
      >
        <Icon name="BackArrow" width={22} />
        <StyledText weight="bold" style={looks.title}>
          {text}
        </StyledText>
      </TouchableWrapper>
    </View>
  );
}
