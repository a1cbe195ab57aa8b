/*
 * Turns a download state into one icon button, choosing its icon, test ID, label and press handler
 * together. It keeps no state: the parent passes the download state and the handlers, and the
 * store is read just for the plan. While a download is under way a press leads to stopping it; in
 * the other two states it opens a sheet.
 */
import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useSelector } from 'react-redux';
import { selectUserHasAdDrivenPlan } from '@/core/user/selectors';
import { IconButton } from '@/ui/buttons/IconButton';
import { Icon } from '@/ui/icons/Icon';
import { useTheme } from '@/ui/theme/useTheme';
import { CircleProgressIndicator } from './CircleProgressIndicator';
import { DownloadState } from './getDownloadState';
import { StopSign } from './StopSign';

interface ButtonsProps {
  downloadState: DownloadState;
  /** Per cent. */
  progress?: number;
  /**
   * Joined with the name of the state, so 'Movie' gives 'Movie__DownloadButton' or
   * 'Movie__ProcessingButton'.
   */
  prefixTestID: string;
  /** For a screen reader, where several titles stand on one page. */
  assetName?: string;
  stopDownloading: () => void;
  showDownloadedModal: () => void;
  toggleDownloadOptionModal: () => void;
}

/**
 * Sits 4 beyond the button's lower right corner; a radius of half the width makes it a circle. The
 * colour is added at the point of use, where the theme is known.
 */
const badge = {
  position: 'absolute',
  right: -4,
  bottom: -4,
  alignItems: 'center',
  justifyContent: 'center',
  width: 20,
  height: 20,
  borderRadius: 10,
} as const;

/** One round button, which shows where the download stands and does what is next. */
export function Buttons({
  downloadState,
  progress = 0,
  prefixTestID,
  assetName,
  stopDownloading,
  showDownloadedModal,
  toggleDownloadOptionModal,
}: ButtonsProps) {
  const { t } = useTranslation();
  const colors = useTheme()?.colors;
  const hasAds = useSelector(selectUserHasAdDrivenPlan);

  // The label is a translation key. An absent assetName is filtered out before joining, so no
  // stray colon is left behind the translated text.
  const button = (
    name: string,
    label: string,
    icon: ReactNode,
    onPress: () => void,
    badgeIcon?: ReactNode,
  ) => (
    <IconButton
      variant="bordered"
      testID={`${prefixTestID}__${name}Button`}
      accessibilityLabel={[t(label), assetName].filter(Boolean).join(': ')}
      icon={icon}
      badgeIcon={badgeIcon}
      onPress={onPress}
    />
  );

  // A state without a case would render nothing, so a new DownloadState needs its own branch here.
  switch (downloadState) {
    case DownloadState.CAN_DOWNLOAD: {
      // Without an ad-driven plan this is false, which draws no badge. The press does the same
      // with or without the crown.
      const crown = hasAds && (
        <View style={[badge, { backgroundColor: colors?.accent }]}>
          <Icon name="CrownFilled" width={12} />
        </View>
      );
      const icon = <Icon name="Download" width={20} />;
      return button('Download', 'asset.download.download', icon, toggleDownloadOptionModal, crown);
    }
    // There is no percentage to draw yet, so the stop sign gets a plain circle instead of the
    // ring. The label equals that of the next state; the test IDs tell the two apart.
    case DownloadState.PROCESSING:
      return button('Processing', 'asset.download.downloading', <StopSign circle={20} />, stopDownloading);
    case DownloadState.IN_PROGRESS: {
      const ring = (
        <StopSign>
          <CircleProgressIndicator percent={progress} radius={11} bgColor={colors?.background} />
        </StopSign>
      );
      return button('Progress', 'asset.download.downloading', ring, stopDownloading);
    }
    case DownloadState.DOWNLOADED: {
      const icon = <Icon name="Downloaded" width={20} />;
      return button('Downloaded', 'asset.download.downloaded', icon, showDownloadedModal);
    }
  }
}
