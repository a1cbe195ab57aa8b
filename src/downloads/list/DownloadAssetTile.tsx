/*
 * Shows one download as a row with a button at its end, either for a film or episode itself or for
 * the show that an episode stands for. A show's row leads to its details; any other plays once it
 * is downloaded. The button follows the state: an arrow for a show, a sheet of options for what is
 * here, a stop sign for what is under way.
 */
import { useNavigation } from '@react-navigation/native';
import { memo, type ReactNode, useCallback, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { AssetFlatTile } from '@/catalogue/tiles/AssetFlatTile';
import { ContentType, getAssetContentWithType } from '@/common/asset';
import { DownloadScreenNames, MyStuffScreenNames } from '@/core/navigation/screenNames';
import { TouchArea } from '@/platform/touchArea';
import { Icon, type IconName } from '@/ui/icons/Icon';
import type { DownloadAssetData } from '../actions';
import { CircleProgressIndicator } from '../button/CircleProgressIndicator';
import { DownloadBottomSheetModal } from '../button/DownloadBottomSheetModal';
import { StopSign } from '../button/StopSign';
import { useStopDownloading } from '../useDownloadModule';

interface DownloadAssetTileProps {
  downloadAssetData: DownloadAssetData;
  /** The row stands for the episode's show. */
  isShow?: boolean;
  downloadedEpisodesCount?: number;
}

/**
 * The reducer keeps the objects of unchanged downloads, so when they are passed on as they are,
 * progress of one film doesn't render the other rows.
 */
export const DownloadAssetTile = memo(function DownloadAssetTile({
  downloadAssetData,
  isShow,
  downloadedEpisodesCount,
}: DownloadAssetTileProps) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  // Undefined means never opened, and no sheet is mounted then. After the first opening it
  // switches between true and false, and the sheet stays mounted.
  const [isSheetOpen, setIsSheetOpen] = useState<boolean>();
  const { id, asset, root, image, downloaded, processing, progress } = downloadAssetData;
  const stopDownloading = useStopDownloading(id);

  const openShow = useCallback(
    () => navigation.navigate(DownloadScreenNames.downloadDetails, { root }),
    [navigation, root],
  );
  const play = useCallback(() => {
    const content = getAssetContentWithType(asset, ContentType.MAIN);
    // Without main content there is nothing to play, and the press does nothing.
    if (!content) return;
    const sourceRoute = MyStuffScreenNames.myStuff;
    navigation.navigate(MyStuffScreenNames.player, { asset, content, sourceRoute });
  }, [navigation, asset]);

  const action = (testName: string, label: string | undefined, icon: ReactNode, onPress: () => void) => (
    <TouchArea
      testID={`Download__${testName}Button`}
      accessibilityRole="button"
      accessibilityLabel={label}
      // The whole row opens a show.
      aria-hidden={isShow}
      tabIndex={isShow ? -1 : 0}
      hitSlop={16}
      onPress={onPress}
      style={({ pressed }) => pressed && { opacity: 0.5 }}
    >
      {icon}
    </TouchArea>
  );
  const icon = (name: IconName) => <Icon name={name} />;

  const getAction = () => {
    // The show comes first, because the flags belong to the episode that stands for it and would
    // otherwise choose the button.
    if (isShow) return action('DownloadedShowArrow', root?.name, icon('ChevronRight'), openShow);
    if (downloaded) {
      const label = `${t('asset.download.downloaded')}: ${asset.name}`;
      return action('DownloadedPhone', label, icon('Downloaded'), () => setIsSheetOpen(true));
    }
    const label = `${t('asset.download.downloading')}: ${asset.name}`;
    // While processing, ring is false and there is no percentage to show, so only the dashed
    // circle and the square remain. The press stops the download in both cases.
    const ring = !processing && <CircleProgressIndicator percent={progress} radius={13} />;
    const name = processing ? 'DownloadProcessing' : 'DownloadProgress';
    return action(name, label, <StopSign circle={25}>{ring}</StopSign>, stopDownloading);
  };

  // A row that isn't a show is disabled until it is downloaded, so a press on it can't reach play
  // too early.
  return (
    <>
      <AssetFlatTile
        asset={isShow ? root : asset}
        onTilePress={isShow ? openShow : play}
        disabled={!isShow && !downloaded}
        shouldDisplayPlayIconOverImage={!isShow && downloaded}
        downloadedEpisodesCount={downloadedEpisodesCount}
        image={image}
        testID="Download__DownloadItem"
      >
        {getAction()}
      </AssetFlatTile>
      {isSheetOpen !== undefined && (
        <DownloadBottomSheetModal
          isOpen={isSheetOpen}
          asset={asset}
          root={root}
          onPlay={play}
          onClose={() => setIsSheetOpen(false)}
        />
      )}
    </>
  );
});
