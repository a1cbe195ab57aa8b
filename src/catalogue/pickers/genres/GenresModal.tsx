import { useTranslation } from 'react-i18next';
import { ModalLink } from '@/catalogue/pickers/ModalLink';
import { modalList } from '@/catalogue/pickers/modalList';
import { ScreenLoader } from '@/ui/common/ScreenLoader';
import { ScrollViewRef } from '@/ui/common/ScrollViewRef';
import { Modal } from '@/ui/modals/Modal';
import { RetryMessage } from '@/ui/shell/RetryMessage';
import { useGenresActions } from './useGenresActions';

interface GenresModalProps {
  isOpen: boolean;
  onSelect: (genre: string) => void;
  onReset: () => void;
  onClose: () => void;
  shouldDisplayResetItem: boolean;
}

export function GenresModal({
  isOpen,
  onSelect,
  onReset,
  onClose,
  shouldDisplayResetItem,
}: GenresModalProps) {
  const { t } = useTranslation();
  const { genres, ask, isFetching, hasFailed } = useGenresActions(isOpen);

  return (
    <Modal
      label={t('asset.details.genres')}
      transparent
      removePadding
      visible={isOpen}
      onClose={onClose}
      closeVariant="bottomCross"
    >
      {genres ? (
        <ScrollViewRef style={modalList.list} contentContainerStyle={modalList.content}>
          {shouldDisplayResetItem && <ModalLink text="All genres" onPress={onReset} />}
          {genres.map((genre) => (
            <ModalLink
              key={genre}
              text={t(`genre.${genre.toLowerCase()}`, genre)}
              onPress={() => onSelect(genre)}
            />
          ))}
        </ScrollViewRef>
      ) : hasFailed ? (
        <RetryMessage onRetry={ask} isRetrying={isFetching} />
      ) : (
        <ScreenLoader loaderSize="large" />
      )}
    </Modal>
  );
}
