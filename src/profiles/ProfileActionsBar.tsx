/*
 * Lays out a row with a close button, a one-line title and a save button, and leaves what closing
 * and saving do to the caller.
 */
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { Button } from '@/ui/buttons/Button';
import { StyledText } from '@/ui/theme/StyledText';

interface ProfileActionsBarProps {
  text: string;
  onCancel: () => void;
  onSubmit: () => void;
  /**
   * Shown on the save button alone; the close button takes no notice of it.
   */
  isLoading?: boolean;
  closeTestID: string;
  saveTestID: string;
}

/**
 * Takes away the button's own width, padding and frame, so that its words can stand right at the
 * end of the bar.
 */
const plain = { minWidth: 0, paddingHorizontal: 0, borderWidth: 0, backgroundColor: 'transparent' };
/**
 * Both sides grow by the same share of the free room, and their words are pushed outwards, to the
 * left for close and to the right for save. The constant assertion keeps values such as 'row' as
 * literals, which the style types ask for.
 */
const looks = {
  bar: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingVertical: 12 },
  // The title gives way to the buttons, however long their words are.
  side: { flexGrow: 1, flexShrink: 0 },
  close: { ...plain, justifyContent: 'flex-start' },
  save: { ...plain, justifyContent: 'flex-end' },
  title: { flexShrink: 1, fontSize: 19, lineHeight: 25, textAlign: 'center' },
} as const;

/** The head of a profile's form. */
export function ProfileActionsBar({
  text,
  onCancel,
  onSubmit,
  isLoading,
  closeTestID,
  saveTestID,
}: ProfileActionsBarProps) {
  const { t } = useTranslation();
  return (
    <View style={looks.bar}>
      <Button
        variant="transparent"
        enablePressOffline
        onPress={onCancel}
        outerContainerStyles={looks.side}
        containerStyle={looks.close}
        testID={closeTestID}
      >
        {t('common.close')}
      </Button>
      <StyledText accessibilityRole="header" weight="bold" numberOfLines={1} style={looks.title}>
        {text}
      </StyledText>
      <Button
        variant="transparent"
        onPress={onSubmit}
        loading={isLoading}
        outerContainerStyles={looks.side}
        containerStyle={looks.save}
        testID={saveTestID}
      >
        {t('common.save')}
      </Button>
    </View>
  );
}
