import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { captureError, Severity } from '@/core/errors/captureError';
import { RemoteConfigKey, selectRemoteConfigByKey } from '@/core/remoteConfig/selectors';
import { selectAppName } from '@/core/settings/selectors';
import { appUpdates } from '@/platform/appUpdates';
import { device } from '@/platform/device';
import { compareVersions, VersionComparison } from './compareVersions';

const selectMinVersion = selectRemoteConfigByKey(RemoteConfigKey.MIN_APP_VERSION);

/** Tells whether the app is too old to be used; if it isn't, the store may offer a newer one. */
export function useAppUpdate() {
  const minVersion = useSelector(selectMinVersion)?.asString();
  const appName = useSelector(selectAppName);
  const { appVersion } = device;
  const appForceUpdate =
    !!appVersion &&
    !!minVersion &&
    compareVersions(appVersion, minVersion) === VersionComparison.CURRENT_VERSION_LOWER;

  useEffect(() => {
    if (appForceUpdate || !appName) return;
    let isDue = true;
    offerUpdate(appName, () => isDue);
    return () => {
      isDue = false;
    };
  }, [appForceUpdate, appName]);

  return { appForceUpdate };
}

const report = (source: string) => (error: unknown) => captureError(error, source, Severity.Error);

async function offerUpdate(appName: string, isDue: () => boolean) {
  const update = await appUpdates.check().catch(report('in-app-updated'));
  if (!update?.shouldUpdate || !isDue()) return;
  const { isFlexibleAllowed } = update;
  await appUpdates
    .offer({
      title: 'Update available',
      message: `A new version of the ${appName} app is available. Would you like to update?`,
      upgradeText: 'Upgrade',
      cancelText: 'Not now',
      ...(isFlexibleAllowed !== undefined && { kind: isFlexibleAllowed ? 'flexible' : 'immediate' }),
    })
    .catch(report('in-app-updated/start-update'));
}
