/*
 * Tells the user that there is no connection and, where downloads can exist, offers the way to
 * them. One flag decides both the text and the button, so the text speaks of downloads only when
 * the button is there.
 */
import { useTranslation } from 'react-i18next';
import { useSelector } from 'react-redux';
import { navigate } from '@/core/navigation/navigationRef';
import {
  MyStuffScreenNames,
  RootNavigationScreenNames,
  TabBarNavigatorScreenNames,
} from '@/core/navigation/screenNames';
import { selectIsAnonymous } from '@/core/user/selectors';
import { buildSettings } from '@/platform/buildSettings';
import { Button } from '@/ui/buttons/Button';
import { EmptyPage } from '@/ui/frames/EmptyPage';
import { Icon } from '@/ui/icons/Icon';
import { ErrorPage } from './ErrorPage';

export function OfflinePage() {
  const { t } = useTranslation();
  const isAnonymous = useSelector(selectIsAnonymous);
  // The setting is compared as text: only 'false' turns downloads off, while 'true', an empty or a
  // missing value leaves them on. Someone who isn't signed in gets no button in either case.
  const hasDownloads = buildSettings.OFFLINE_ENABLED !== 'false' && !isAnonymous;

  return (
    <ErrorPage>
      <EmptyPage
        icon={<Icon name="NoConnection" width={88} />}
        title={t('offline.heading')}
        description={t(
          hasDownloads ? 'errors.checkInternetOrWatchDownloaded' : 'errors.checkInternetConnection',
        )}
      >
        {hasDownloads && (
          <Button
            testID="OfflinePage__DownloadsButton"
            enablePressOffline
            onPress={() =>
              // From the root: the community's own screens lead nowhere else.
              navigate(RootNavigationScreenNames.main, {
                screen: TabBarNavigatorScreenNames.myStuffTab,
                params: { screen: MyStuffScreenNames.myStuff, pop: true },
              })
            }
          >
            {t('settings.goToDownloads')}
          </Button>
        )}
      </EmptyPage>
    </ErrorPage>
  );
}
