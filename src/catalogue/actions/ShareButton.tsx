/*
 * Shares a link to a title's details and, where the link was copied instead, says so on the button
 * for three seconds. A press builds title, message and address from the asset and hands them to
 * `share`; the result sets `isCopied`, which picks icon and label and starts the timer that clears
 * it.
 */
import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useSelector } from 'react-redux';
import { type Asset, AssetType } from '@/common/asset';
import { getAssetDetailsPath } from '@/common/assetPath';
import { selectAppName } from '@/core/settings/selectors';
import { buildSettings } from '@/platform/buildSettings';
import { share } from '@/platform/share';
import { ActionColumn } from './ActionColumn';

interface ShareButtonProps {
  asset: Asset;
  testID: string;
}

const SHARED_TYPES: readonly AssetType[] = [
  AssetType.SHOW,
  AssetType.MOVIE,
  AssetType.LIVE_EVENT,
  AssetType.LIVE_CHANNEL,
];
const COPIED_SHOWN_MS = 3000;

export function ShareButton({ asset, testID }: ShareButtonProps) {
  const { t } = useTranslation();
  const appName = useSelector(selectAppName);
  const [isCopied, setIsCopied] = useState(false);

  useEffect(() => {
    if (!isCopied) return;
    const timer = setTimeout(() => setIsCopied(false), COPIED_SHOWN_MS);
    // Also runs on unmount, so no timer outlives the button.
    return () => clearTimeout(timer);
  }, [isCopied]);

  const shareAsset = async () => {
    const { name, type, description = '' } = asset;
    // Without the web client's address, or for a type outside the list, a press ends here
    // silently.
    if (!buildSettings.WEB_CLIENT_URL || !SHARED_TYPES.includes(type)) return;
    const title = name ? `Watch ${name} ${appName ? `on ${appName}` : ''}!` : '';
    try {
      const result = await share({
        title,
        message: `${title} ${description}`,
        url: buildSettings.WEB_CLIENT_URL + getAssetDetailsPath(asset),
      });
      // A second copy within the three seconds leaves the state `true`, so the first timer runs
      // on.
      setIsCopied(result === 'copied');
    } catch {
      // There is nothing to share with, or the viewer thought better of it.
    }
  };

  return (
    <ActionColumn
      testID={testID}
      icon={isCopied ? 'Check' : 'Share'}
      label={isCopied ? t('common.linkCopied') : t('common.share')}
      onPress={shareAsset}
    />
  );
}
