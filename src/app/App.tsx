/*
 * Puts the app on screen and runs what has to work beside the screens: sign-in, messages,
 * downloads, payments, the connection and updates. The hooks at the top of App start with the
 * first render, whatever is shown, while useContent decides between nothing, the settings error
 * and the navigator. That choice comes from the settings, the connection and whether the screens
 * have been up before. Once they have, a failure no longer takes them away, and missing settings
 * are asked for in the background.
 */
import { memo, useEffect, useState } from 'react';
import { StatusBar } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { useSocialAuthInitialize } from '@/auth/social/useSocialAuthInitialize';
import { useAirplayObserver } from '@/casting/useAirplayObserver';
import { useRepeat } from '@/common/useRepeat';
import { useGlobalErrorHandler } from '@/core/errors/useGlobalErrorHandler';
import { RedirectStateProvider } from '@/core/navigation/RedirectStateProvider';
import { fetchAppSettings } from '@/core/settings/actions';
import { selectIsOnline } from '@/core/settings/selectors';
import { useAppSettings } from '@/core/settings/useAppSettings';
import { useNetworkConnection } from '@/core/settings/useNetworkConnection';
import { useDownloads } from '@/downloads/useDownloads';
import { RootNavigator } from '@/navigation/RootNavigator';
import { useFollowPayment } from '@/payment/confirmation/useFollowPayment';
import { buildSettings } from '@/platform/buildSettings';
import { crashReports } from '@/platform/crashReports';
import { device } from '@/platform/device';
import { DoubleTapGuard } from '@/platform/doubleTap';
import { useFonts } from '@/platform/fonts';
import { keepApp } from '@/platform/offlineApp';
import { orientation } from '@/platform/orientation';
import { SettingsError } from '@/ui/shell/SettingsError';
import { Toast } from '@/ui/shell/Toast';
import { useNotification } from './push/useNotification';
import { useAuthUserClaims } from './session/useAuthUserClaims';
import { useFirebaseAuth } from './session/useFirebaseAuth';
import { useLateReturn } from './session/useLateReturn';
import { usePartnerLink } from './session/usePartnerLink';
import { SplashScreen } from './splash/SplashScreen';
import { AppForceUpdateModal } from './update/AppForceUpdateModal';
import { useAppUpdate } from './update/useAppUpdate';
import { useAppLanguage } from './useAppLanguage';
import { useDeadLine } from './useDeadLine';
import { useMissingMenu } from './useMissingMenu';
import { useStartEvents } from './useStartEvents';

/**
 * App takes no props, so with memo it renders again for its own hooks and not because something
 * above it did.
 */
export const App = crashReports.wrapRoot(
  memo(function App() {
    useGlobalErrorHandler();
    useDownloads();
    useFirebaseAuth();
    useAuthUserClaims();
    useNotification();
    usePartnerLink();
    useFollowPayment();
    useNetworkConnection();
    useLateReturn();
    useSocialAuthInitialize();
    useAirplayObserver();
    const hasFonts = useFonts();
    const { appForceUpdate } = useAppUpdate();
    useStartEvents();
    useAppLanguage();
    useMissingMenu();

    // Once for each mount. Tablets keep the freedom to turn; the build setting is a string, so
    // anything but 'true' leaves keepApp out.
    useEffect(() => {
      if (!device.isTablet) orientation.lock('portrait');
      if (buildSettings.OFFLINE_ENABLED === 'true') keepApp();
    }, []);

    // The returns below must stay under all hooks: React needs the same hooks in each render, and
    // these have to run while the settings are still on their way.
    const content = useContent();
    // Comes before the check of the fonts, so the error can be shown even if they haven't loaded.
    if (content === 'error') return <SettingsError />;
    // The splash screen is part of the tree below, so it isn't mounted yet either.
    if (content === 'nothing' || !hasFonts) return null;
    return (
      <crashReports.TouchBoundary>
        <RedirectStateProvider>
          {appForceUpdate && <AppForceUpdateModal />}
          <StatusBar barStyle="light-content" />
          <DoubleTapGuard>
            <RootNavigator />
          </DoubleTapGuard>
          <Toast />
        </RedirectStateProvider>
        <SplashScreen />
      </crashReports.TouchBoundary>
    );
  }),
);

/**
 * The screens need the settings, or no connection: then the downloads are all there is. Once there, they stay
 * whatever becomes of the settings, so that a film goes on playing.
 */
function useContent(): 'nothing' | 'error' | 'screens' {
  const dispatch = useDispatch();
  const { settings, fetchingSettingsError } = useAppSettings();
  const isOnline = useSelector(selectIsOnline);
  const isLineDead = useDeadLine();
  // Goes from false to true and not back, for as long as App is mounted.
  const [hasStarted, setHasStarted] = useState(false);
  // Offline is enough by itself: settings missing and isOnline false gives true, settings missing
  // and isOnline true gives false.
  const canStart = !!settings || !isOnline;

  // The effect runs after the render that first shows the screens. That render rests on canStart,
  // later ones can rest on hasStarted.
  useEffect(() => {
    if (canStart) setHasStarted(true);
  }, [canStart]);
  // Asks again only for screens that run without settings; before that, the error page offers the
  // reload. Without a connection it keeps still, unless the line counts as dead, since then only
  // an answer can show that it works again. It ends as soon as the settings are there.
  useRepeat(() => dispatch(fetchAppSettings.request()), hasStarted && !settings && (isOnline || isLineDead));

  // The order matters. Online, with a failed request and no settings, the result is 'error' at the
  // start but 'screens' once the app has been up.
  if (canStart || hasStarted) return 'screens';
  return fetchingSettingsError ? 'error' : 'nothing';
}
