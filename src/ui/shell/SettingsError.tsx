/*
 * Stands in when the app's settings couldn't be loaded, and so has to do without the theme. Being
 * online decides the icon, the message and whether there is a button to load again. That button
 * dispatches the same request whose status is read here, so the details shown belong to it.
 */
import { useTranslation } from 'react-i18next';
import { useDispatch, useSelector } from 'react-redux';
import { fetchAppSettings } from '@/core/settings/actions';
import { selectIsOnline } from '@/core/settings/selectors';
import { useRequestStatus } from '@/core/store/useRequestStatus';
import { Button } from '@/ui/buttons/Button';
import { Icon } from '@/ui/icons/Icon';
import { SpokenText } from '@/ui/theme/SpokenText';
import { StyledText } from '@/ui/theme/StyledText';
import { useTheme } from '@/ui/theme/useTheme';
import { ErrorPage } from './ErrorPage';

const looks = {
  message: {
    maxWidth: 340,
    marginTop: 24,
    marginHorizontal: 24,
    marginBottom: 12,
    fontSize: 17,
    lineHeight: 25,
    textAlign: 'center',
  },
  detail: {
    maxWidth: 340,
    marginHorizontal: 24,
    fontSize: 13,
    lineHeight: 19,
    textAlign: 'center',
    opacity: 0.6,
  },
  button: { marginTop: 28 },
  // Without a theme buttons have no look of their own.
  outline: { borderWidth: 1, borderRadius: 8, borderColor: 'rgba(255, 255, 255, 0.4)' },
} as const;

export function SettingsError() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  // Only whether there is a theme matters: without one the reload button gets an outline, or it
  // would look like mere text.
  const hasTheme = !!useTheme();
  const isOnline = useSelector(selectIsOnline);
  // The two are shown independently of each other. The !! before each is needed in the markup: a
  // bare 0 or empty string would be rendered outside a text, which React Native doesn't allow.
  const { error, errorStatus } = useRequestStatus(fetchAppSettings.request);

  return (
    <ErrorPage>
      <Icon name={isOnline ? 'Warning' : 'NoConnection'} width={56} opacity={0.8} />
      <SpokenText weight="medium" style={looks.message}>
        {t(isOnline ? 'errors.cantLoadAppConfiguration' : 'errors.serverConnection')}
      </SpokenText>
      {!!errorStatus && (
        <StyledText style={looks.detail}>{`${t('errors.errorCode')}: ${errorStatus}`}</StyledText>
      )}
      {!!error && (
        <StyledText numberOfLines={6} style={looks.detail}>
          {error}
        </StyledText>
      )}
      {isOnline && (
        <Button
          testID="SettingsError__ReloadButton"
          outerContainerStyles={looks.button}
          containerStyle={!hasTheme && looks.outline}
          onPress={() => dispatch(fetchAppSettings.request())}
        >
          {t('settingsError.reload')}
        </Button>
      )}
    </ErrorPage>
  );
}
