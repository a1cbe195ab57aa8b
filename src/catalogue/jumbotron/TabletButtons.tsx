/*
 * Lays out the jumbotron's buttons for tablets: the trailer or watch button first, then a labelled
 * details button. The details button is rendered in either case, so a missing buttonToDisplay
 * needs no layout of its own here and is simply passed on.
 */
import { useTranslation } from 'react-i18next';
import { Button } from '@/ui/buttons/Button';
import type { ButtonsProps } from './ButtonsProps';
import { JumbotronWatchButton } from './JumbotronWatchButton';

const space = { marginRight: 16 };

export function TabletButtons(props: ButtonsProps) {
  const { t } = useTranslation();
  const { onPressWatch, onPressDetails, shouldDisplayTrailerButton } = props;
  return (
    <>
      {shouldDisplayTrailerButton ? (
        <Button testID="Jumbotron__TrailerButton" onPress={onPressWatch} outerContainerStyles={space}>
          {t('common.trailer')}
        </Button>
      ) : (
        <JumbotronWatchButton {...props} />
      )}
      <Button
        testID="Jumbotron__AssetInfoButton"
        variant="secondary"
        onPress={onPressDetails}
        outerContainerStyles={space}
      >
        {t('common.details')}
      </Button>
    </>
  );
}
