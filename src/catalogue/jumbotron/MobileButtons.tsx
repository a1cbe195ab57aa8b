/*
 * Lays out the jumbotron's buttons for phones. There is either one labelled details button, or a
 * round info button followed by a trailer or watch button. Both of the latter call the same
 * onPressWatch, because useJumbotronPlayback decides inside that callback what gets played.
 */
import { useTranslation } from 'react-i18next';
import { Button } from '@/ui/buttons/Button';
import { Icon } from '@/ui/icons/Icon';
import { commonStyles } from '@/ui/theme/fixedStyles';
import { useThemedStyles } from '@/ui/theme/useTheme';
import type { ButtonsProps } from './ButtonsProps';
import { JumbotronWatchButton } from './JumbotronWatchButton';
import { RoundButton } from './RoundButton';

/**
 * Shrinking lets a long translated label give way instead of pushing the row past a narrow screen.
 */
const space = { flexShrink: 1, marginRight: 16 };

export function MobileButtons(props: ButtonsProps) {
  const { t } = useTranslation();
  const { iconPrimary } = useThemedStyles(commonStyles);
  const { onPressWatch, onPressDetails, buttonToDisplay, shouldDisplayTrailerButton } = props;

  // With nothing to play, details become the main action. This return has to stay below the hooks,
  // which must run in the same order on each render.
  if (!shouldDisplayTrailerButton && !buttonToDisplay) {
    return (
      <Button testID="Jumbotron__DetailsButton" onPress={onPressDetails} outerContainerStyles={space}>
        {t('jumbotron.moreDetails')}
      </Button>
    );
  }
  return (
    <>
      <RoundButton
        testID="Jumbotron__AssetInfoButton"
        icon="Info"
        accessibilityLabel={t('common.details')}
        onPress={onPressDetails}
        outerContainerStyles={{ marginRight: 16 }}
      />
      {shouldDisplayTrailerButton ? (
        <Button
          testID="Jumbotron__TrailerButton"
          onPress={onPressWatch}
          icon={<Icon name="Play" width={18} color={iconPrimary.color} />}
          outerContainerStyles={space}
        >
          {t('common.trailer')}
        </Button>
      ) : (
        <JumbotronWatchButton {...props} />
      )}
    </>
  );
}
