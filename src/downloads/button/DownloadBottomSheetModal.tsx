/*
 * Shows the details of a downloaded title in a bottom sheet, with one action to play it and one to
 * delete it. The parent controls visibility and supplies the playing, while deleting is dispatched
 * from here. The record to delete is looked up by the asset's id, and both actions go through the
 * same helper, which closes the sheet afterwards.
 */
import { useTranslation } from 'react-i18next';
import { Pressable, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { type Asset, AssetType } from '@/common/asset';
import { toHoursMinutes } from '@/common/timeFormats';
import { Description } from '@/ui/common/Description';
import { ScrollViewRef } from '@/ui/common/ScrollViewRef';
import { Icon, type IconName } from '@/ui/icons/Icon';
import { BottomModal } from '@/ui/modals/BottomModal';
import type { AppTheme } from '@/ui/theme/AppTheme';
import { StyledText } from '@/ui/theme/StyledText';
import { createStyles, useThemedStyles } from '@/ui/theme/useTheme';
import { removeDownloadAsset } from '../actions';
import { useDownloadModule } from '../useDownloadModule';

interface DownloadBottomSheetModalProps {
  isOpen: boolean;
  onClose: () => void;
  /** A film or an episode. */
  asset: Asset;
  /** The episode's show. */
  root?: Asset;
  /**
   * Called just before onClose, in the same press.
   */
  onPlay: () => void;
}

/**
 * The theme may be undefined; the sheet then still gets a black background, while the other
 * colours are left unset.
 */
const styles = (theme: AppTheme | undefined) =>
  createStyles({
    sheet: { maxHeight: '80%', backgroundColor: theme?.colors.background ?? 'black' },
    content: { paddingHorizontal: 24, paddingBottom: 24 },
    title: { fontSize: 20, lineHeight: 26 },
    subtitle: { marginTop: 4, fontSize: 15, lineHeight: 20 },
    duration: { marginVertical: 6, fontSize: 13, lineHeight: 18, color: theme?.colors.white60 },
    actions: { marginTop: 12 },
    action: { flexDirection: 'row', alignItems: 'center', gap: 16, paddingVertical: 12 },
    label: { fontSize: 16, lineHeight: 22 },
  });

/** What can be done with a title that is on this device, also without a connection. */
export function DownloadBottomSheetModal({
  isOpen,
  onClose,
  asset,
  root,
  onPlay,
}: DownloadBottomSheetModalProps) {
  const { t } = useTranslation();
  const looks = useThemedStyles(styles);
  const dispatch = useDispatch();
  // Can be undefined when no download is held for this id; the delete action checks for that.
  const { downloadAssetData } = useDownloadModule({ assetId: asset.id });
  // A missing or zero duration drops its line. The double negation in the markup matters, since a
  // bare 0 would be rendered as text outside a text element, which React Native rejects.
  const { name, type, order, duration, description } = asset;
  // An episode has its show's name as heading and, for order 3, a line such as '3. Name' below it.
  // A film has its own name as heading and no second line.
  const isEpisode = type === AssetType.EPISODE;

  // Builds one row. The label is a translation key, used for both the visible text and the screen
  // reader, and testName 'Delete' gives the test ID 'DownloadDetailsModal__DeleteButton'.
  const action = (testName: string, icon: IconName, label: string, run: () => void) => (
    <Pressable
      testID={`DownloadDetailsModal__${testName}Button`}
      accessibilityRole="button"
      accessibilityLabel={t(label)}
      onPress={() => {
        // The action comes first and the sheet closes whatever it did, also when Delete found no
        // record and dispatched nothing.
        run();
        onClose();
      }}
      style={({ pressed }) => [looks.action, pressed && { opacity: 0.6 }]}
    >
      <Icon name={icon} width={30} />
      <StyledText weight="medium" style={looks.label}>
        {t(label)}
      </StyledText>
    </Pressable>
  );

  // Delete hands over the whole record instead of its id, so the request carries all that is known
  // about the download.
  return (
    <BottomModal isVisible={isOpen} onClose={onClose} label={name} sheetStyle={looks.sheet}>
      <ScrollViewRef contentContainerStyle={looks.content}>
        <StyledText accessibilityRole="header" weight="bold" style={looks.title}>
          {isEpisode ? root?.name : name}
        </StyledText>
        {isEpisode && (
          <StyledText weight="medium" style={looks.subtitle}>
            {`${order}. ${name}`}
          </StyledText>
        )}
        {!!duration && <StyledText style={looks.duration}>{toHoursMinutes(duration)}</StyledText>}
        <Description content={description} />
        <View style={looks.actions}>
          {action('Watch', 'Play', 'common.watch', onPlay)}
          {action(
            'Delete',
            'Trash',
            'asset.download.deleteDownload',
            () => downloadAssetData && dispatch(removeDownloadAsset.request(downloadAssetData)),
          )}
        </View>
      </ScrollViewRef>
    </BottomModal>
  );
}
