/*
 * Offers the download of one title and follows it until it can be played or deleted. An outer
 * component decides whether there is anything to offer; the inner one works out the state from the
 * download module and passes it to the round button. Presses open one of two sheets, which share a
 * single piece of state. Confirming a quality dispatches the start, reports it to the tracker and
 * closes the sheet.
 */
import { type ReactNode, useState } from 'react';
import { Pressable, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { TrackEvent } from '@/common/analytics';
import {
  type Asset,
  AssetType,
  ContentType,
  getAssetContentWithType,
  isAssetWatchable,
} from '@/common/asset';
import { useTracker } from '@/core/tracker/useTracker';
import { selectUserHasAdDrivenPlan, selectUserHasPlan, selectUserPlanQuality } from '@/core/user/selectors';
import { buildSettings } from '@/platform/buildSettings';
import { uuid } from '@/platform/random';
import { startDownloadAsset } from '../actions';
import { useDownloadModule } from '../useDownloadModule';
import { Buttons } from './Buttons';
import { DownloadBottomSheetModal } from './DownloadBottomSheetModal';
import { DownloadOptionsSheetModal } from './DownloadOptionsSheetModal';
import { type DownloadState, getDownloadState } from './getDownloadState';
import { getQualityOptions, getResolution } from './qualities';
import { useQualityChoice } from './useQualityChoice';

interface DownloadButtonProps {
  /** A film or an episode. */
  asset: Asset;
  /** The episode's show. */
  rootAsset?: Asset;
  /**
   * Called from the sheet of a finished download, not by the round button itself.
   */
  onAssetPlay: () => void;
  /**
   * Gets the same state as the button, and its result is drawn right below.
   */
  renderLabel?: (state: DownloadState) => ReactNode;
  prefixTestID: string;
  /**
   * 'episode' adds the title to the button's label and sets the margin for a row; it isn't taken
   * from the asset's type.
   */
  variant?: 'movie' | 'episode';
}

/**
 * A type missing here gets no button, so a show can't be downloaded as a whole.
 */
const DOWNLOADED_TYPES: readonly AssetType[] = [AssetType.MOVIE, AssetType.EPISODE];

/** Shows nothing where there is nothing to download, or nobody who may. */
export function DownloadButton(props: DownloadButtonProps) {
  const hasPlan = useSelector(selectUserHasPlan);
  const { asset } = props;
  // Each condition has to hold. A film with nothing but a trailer fails at the main content, and
  // one that needs a larger plan fails at the last check.
  const canDownload =
    hasPlan &&
    buildSettings.OFFLINE_ENABLED === 'true' &&
    DOWNLOADED_TYPES.includes(asset.type) &&
    getAssetContentWithType(asset, ContentType.MAIN) &&
    isAssetWatchable(asset.watchable);
  return canDownload ? <OfferedButton {...props} /> : null;
}

/**
 * Kept apart from the check above so that its hooks and subscriptions exist only where a button is
 * really shown.
 */
function OfferedButton({
  asset,
  rootAsset,
  onAssetPlay,
  renderLabel,
  prefixTestID,
  variant = 'movie',
}: DownloadButtonProps) {
  // Undefined until the first press. Closing keeps the name and turns isOpen off, so the sheet
  // stays mounted while it fades; clearing the value would make it vanish at once.
  const [sheet, setSheet] = useState<{ name: 'quality' | 'downloaded'; isOpen: boolean }>();
  const close = () => setSheet((held) => held && { ...held, isOpen: false });
  const { stopDownloading, downloadAssetData, isDownloadAssetStarted, startDownloadPendingActions } =
    useDownloadModule({ assetId: asset.id });
  // Becomes true with the first opening of either sheet and stays so, because the state never
  // returns to undefined.
  const choice = useQualityChoice(!!sheet);
  const options = getQualityOptions(useSelector(selectUserPlanQuality));
  const hasAds = useSelector(selectUserHasAdDrivenPlan);
  const dispatch = useDispatch();
  const { trackEvent } = useTracker();
  // Worked out on each render and not stored. A prepared start with no record yet, for example,
  // gives PROCESSING.
  const downloadState = getDownloadState(isDownloadAssetStarted, downloadAssetData);
  const isEpisode = variant === 'episode';

  // Without the check on isOpen, a quick double press would dispatch two starts with different
  // ids.
  const start = () => {
    // A second press comes while the sheet is still fading.
    if (!sheet?.isOpen) return;
    const { id, name, duration = 0 } = asset;
    // Made here because the request and the tracked event must carry the same id.
    const downloadId = uuid();
    // The choice is held as text, whereas the request takes the picture height as a number.
    const resolution = getResolution(choice.quality);
    dispatch(
      startDownloadAsset.request({
        asset,
        root: rootAsset,
        startDownloadPendingActions,
        downloadId,
        resolution,
      }),
    );
    const data = { download_id: downloadId, asset_id: id, asset_name: name, video_duration: duration };
    trackEvent({ event: TrackEvent.ITEM_DOWNLOAD_START, data });
    // Reached only when a download is started; cancelling the sheet just closes it, so a choice
    // tried out there isn't passed on for remembering.
    choice.remember();
    close();
  };

  // One name is held at a time, so the two sheets are never mounted together. The progress comes
  // from the held record and is undefined before there is one, in which case the button falls back
  // to 0.
  return (
    // Beside an episode the badge would stick out.
    <View style={[{ alignItems: 'center' }, isEpisode ? { marginRight: hasAds ? 4 : 0 } : { flex: 1 }]}>
      <Buttons
        downloadState={downloadState}
        progress={downloadAssetData?.progress}
        prefixTestID={prefixTestID}
        assetName={isEpisode ? asset.name : undefined}
        stopDownloading={stopDownloading}
        showDownloadedModal={() => setSheet({ name: 'downloaded', isOpen: true })}
        toggleDownloadOptionModal={() => setSheet({ name: 'quality', isOpen: true })}
      />
      {renderLabel?.(downloadState)}
      {/* Else a browser takes presses on a sheet for presses on the row that this button stands in. */}
      <Pressable testID="Download__SheetArea" accessible={false} tabIndex={-1}>
        {sheet?.name === 'quality' && (
          <DownloadOptionsSheetModal
            isOpen={sheet.isOpen}
            options={options}
            selectedValue={choice.quality}
            onSelect={choice.setQuality}
            isRememberSettings={choice.isRemembered}
            setRememberSettings={choice.setIsRemembered}
            onCancel={close}
            onDownload={start}
          />
        )}
        {sheet?.name === 'downloaded' && (
          <DownloadBottomSheetModal
            isOpen={sheet.isOpen}
            asset={asset}
            root={rootAsset}
            onPlay={onAssetPlay}
            onClose={close}
          />
        )}
      </Pressable>
    </View>
  );
}
