/*
 * Offers the genres as a list in which a single press is the whole choice, with no apply step.
 * Names already in the store show at once; otherwise opening the modal asks for them, and a loader
 * or, after a failure, a retry message takes their place.
 */
import { useTranslation } from 'react-i18next';
import { ListModal } from '@/catalogue/pickers/ListModal';
import { ModalLink } from '@/catalogue/pickers/ModalLink';
import { ScreenLoader } from '@/ui/common/ScreenLoader';
import { RetryMessage } from '@/ui/shell/RetryMessage';
import { useGenresActions } from './useGenresActions';

interface GenresModalProps {
  isOpen: boolean;
  /**
   * Gets the name as stored, not the translated text.
   */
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
  // The component stays mounted while closed, so `isOpen` keeps it from asking for names before
  // the picker is opened.
  const { genres, ask, isFetching, hasFailed } = useGenresActions(isOpen);

  return (
    <ListModal label={t('asset.details.genres')} isOpen={isOpen} onClose={onClose}>
      {genres ? (
        <>
          {shouldDisplayResetItem && (
            <ModalLink testID="Genres__AllItem" text="All genres" onPress={onReset} />
          )}
          {genres.map((genre) => (
            <ModalLink
              key={genre}
              testID="Genres__Item"
              text={t(`genre.${genre.toLowerCase()}`, genre)}
              onPress={() => onSelect(genre)}
            />
          ))}
        </>
      ) : hasFailed ? (
        <RetryMessage onRetry={ask} isRetrying={isFetching} />
      ) : (
        <ScreenLoader loaderSize="large" />
      )}
    </ListModal>
  );
}
