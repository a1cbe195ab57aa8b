/*
 * Shows the message for an error code together with a way to try again, where trying again can
 * help. The code alone decides which button appears, if one does.
 */
import { useTranslation } from 'react-i18next';
import { ErrorCode } from '@/core/errors/errorCodes';
import { VideoError } from '@/player/errors/VideoError';
import { getPlayerErrorMessage } from '@/player/sources/getPlayerErrorMessage';
import { useVideoPlayerContext } from '@/player/state/VideoPlayerContext';
import { Button } from '@/ui/buttons/Button';
import { IconButton } from '@/ui/buttons/IconButton';
import { Icon } from '@/ui/icons/Icon';

export function PlaybackError({ code }: { code: string }) {
  return (
    <VideoError message={getPlayerErrorMessage(code)} errorCode={code}>
      <RefreshButton code={code} />
    </VideoError>
  );
}

function RefreshButton({ code }: { code: string }) {
  const { t } = useTranslation();
  const { setIsPaused, handleRefreshSource } = useVideoPlayerContext();
  const refresh = () => {
    // A film that was paused when it failed would otherwise come back paused, though the viewer
    // has just asked for it.
    setIsPaused(false);
    handleRefreshSource();
  };
  // Another try wouldn't give the viewer the right to watch.
  if (code === ErrorCode.P_ACCESS_FORBIDDEN) return null;
  // Here the button says in words what it does. Both variants run the same refresh and share a
  // testID, so tests can press either.
  if (code === ErrorCode.P_FORMAT_NOT_SUPPORTED) {
    return (
      <Button testID="VideoPlayer__RefreshErrorButton" onPress={refresh}>
        {t('player.refresh')}
      </Button>
    );
  }
  return (
    <IconButton
      accessibilityLabel={t('player.refresh')}
      icon={<Icon name="Replay" width={32} style={{ transform: [{ scaleX: -1 }] }} />}
      onPress={refresh}
      testID="VideoPlayer__RefreshErrorButton"
    />
  );
}
