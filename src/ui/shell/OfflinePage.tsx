import { useNavigation } from '@react-navigation/native';
import { useTranslation } from 'react-i18next';
import { useSelector } from 'react-redux';
import { TabBarNavigatorScreenNames } from '@/core/navigation/screenNames';
import { selectIsAnonymous } from '@/core/user/selectors';
import { buildSettings } from '@/platform/buildSettings';
import { Button } from '@/ui/buttons/Button';
import { Icon } from '@/ui/icons/Icon';
import { StyledText } from '@/ui/theme/StyledText';
import { ErrorPage } from './ErrorPage';

const looks = {
  heading: { maxWidth: 340, marginTop: 28, fontSize: 20, lineHeight: 27, textAlign: 'center' },
  hint: { maxWidth: 320, marginTop: 10, fontSize: 15, lineHeight: 22, textAlign: 'center', opacity: 0.6 },
  button: { marginTop: 28 },
} as const;

export function OfflinePage() {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const isAnonymous = useSelector(selectIsAnonymous);
  const hasDownloads = buildSettings.OFFLINE_ENABLED !== 'false' && !isAnonymous;

  return (
    <ErrorPage>
      <Icon name="NoConnection" width={88} />
      <StyledText accessibilityRole="header" weight="bold" style={looks.heading}>
        {t('offline.heading')}
      </StyledText>
      <StyledText style={looks.hint}>
        {t(hasDownloads ? 'errors.checkInternetOrWatchDownloaded' : 'errors.checkInternetConnection')}
      </StyledText>
      {hasDownloads && (
        <Button
          enablePressOffline
          outerContainerStyles={looks.button}
          onPress={() => navigation.navigate(TabBarNavigatorScreenNames.myStuffTab)}
        >
          {t('settings.goToDownloads')}
        </Button>
      )}
    </ErrorPage>
  );
}
