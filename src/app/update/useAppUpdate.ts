/*
 * Holds the running version against the minimum from remote config and, unless the app is below
 * it, looks for an optional update. The hook compares while rendering; its effect starts
 * offerUpdate, which outlives that render and therefore gets callbacks in place of values.
 * Failures of the check and of the offer are reported separately.
 */
import { useEffect } from 'react';
import { useSelector, useStore } from 'react-redux';
import { selectIsCasting } from '@/casting/castingReducer';
import { captureError, Severity } from '@/core/errors/captureError';
import { isAtScreen } from '@/core/navigation/navigationRef';
import { HomeScreenNames } from '@/core/navigation/screenNames';
import { RemoteConfigKey, selectRemoteConfigByKey } from '@/core/remoteConfig/selectors';
import { selectAppName } from '@/core/settings/selectors';
import { selectDownloadingAssets } from '@/downloads/selectors';
import { appUpdates } from '@/platform/appUpdates';
import type { UpdateOffer } from '@/platform/appUpdates/types';
import { device } from '@/platform/device';
import { compareVersions, VersionComparison } from './compareVersions';

const selectMinVersion = selectRemoteConfigByKey(RemoteConfigKey.MIN_APP_VERSION);

type Activity = Parameters<typeof selectIsCasting>[0] & Parameters<typeof selectDownloadingAssets>[0];

/**
 * A left app may still show a film in the small window, cast or download, or wait for a picture or payment from another
 * app.
 */
const isIdle = (state: Activity) =>
  isAtScreen([HomeScreenNames.page]) && !selectIsCasting(state) && !selectDownloadingAssets(state).length;

/** Tells whether the app is too old to be used; if it isn't, the store may offer a newer one. */
export function useAppUpdate() {
  const minVersion = useSelector(selectMinVersion)?.asString();
  const appName = useSelector(selectAppName);
  // Read through getState at the moment of asking, so changes in casting or downloads don't render
  // the hook again.
  const { getState } = useStore<Activity>();
  const { appVersion } = device;
  // If either version is missing the app counts as new enough, so nobody is locked out before the
  // config is there.
  const appForceUpdate =
    !!appVersion &&
    !!minVersion &&
    compareVersions(appVersion, minVersion) === VersionComparison.CURRENT_VERSION_LOWER;

  useEffect(() => {
    if (appForceUpdate || !appName) return;
    let isDue = true;
    offerUpdate(
      appName,
      () => isDue,
      () => isIdle(getState()),
    );
    return () => {
      // Unmounting or a changed dependency withdraws a running check: offerUpdate asks isDue after
      // its await and then shows nothing.
      isDue = false;
    };
  }, [appForceUpdate, appName, getState]);

  return { appForceUpdate };
}

const report = (source: string) => (error: unknown) => captureError(error, source, Severity.Error);

async function offerUpdate(appName: string, isDue: () => boolean, mayRestart: UpdateOffer['mayRestart']) {
  const update = await appUpdates.check().catch(report('in-app-updated'));
  if (!update?.shouldUpdate || !isDue()) return;
  // True gives 'flexible', false 'immediate'; when undefined, kind is left out of the offer
  // altogether.
  const { isFlexibleAllowed } = update;
  await appUpdates
    .offer({
      title: 'Update available',
      message: `A new version of the ${appName} app is available. Would you like to update?`,
      upgradeText: 'Upgrade',
      cancelText: 'Not now',
      mayRestart,
      ...(isFlexibleAllowed !== undefined && { kind: isFlexibleAllowed ? 'flexible' : 'immediate' }),
    })
    .catch(report('in-app-updated/start-update'));
}
