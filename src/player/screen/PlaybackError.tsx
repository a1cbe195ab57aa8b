import { useTranslation } from 'react-i18next';
import { ErrorCode } from '@/core/errors/errorCodes';
import { VideoError } from '@/player/errors/VideoError';
import { getPlayerErrorMessage } from '@/player/sources/getPlayerErrorMessage';
import { Button } from '@/ui/buttons/Button';
import { IconButton } from '@/ui/buttons/IconButton';
import { Icon } from '@/ui/icons/Icon';

interface PlaybackErrorProps {
  code: string;
  onRefresh: () => void;
}

export function PlaybackError({ code, onRefresh }: PlaybackErrorProps) {
  return (
    <VideoError message={getPlayerErrorMessage(code)} errorCode={code}>
      <RefreshButton code={code} onRefresh={onRefresh} />
    </VideoError>
  );
}

function RefreshButton({ code, onRefresh }: PlaybackErrorProps) {
  const { t } = useTranslation();
  // Another try wouldn't give the viewer the right to watch.
  if (code === ErrorCode.P_ACCESS_FORBIDDEN) return null;
  if (code === ErrorCode.P_FORMAT_NOT_SUPPORTED) {
    return <Button onPress={() => onRefresh()}>{t('player.refresh')}</Button>;
  }
  return (
    <IconButton
      accessibilityLabel={t('player.refresh')}
      icon={<Icon name="Replay" width={32} style={{ transform: [{ scaleX: -1 }] }} />}
      onPress={() => onRefresh()}
      testID="VideoPlayer__RefreshErrorButton"
    />
  );
}
