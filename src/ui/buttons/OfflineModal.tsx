/*
 * Opens the connection notice through the platform's dialog once it becomes visible, and draws
 * nothing itself.
 */
import { useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { dialog } from '@/platform/dialog';

interface OfflineModalProps {
  isVisible: boolean;
  setIsVisible: (isVisible: boolean) => void;
}

export function OfflineModal({ isVisible, setIsVisible }: OfflineModalProps) {
  const { t } = useTranslation();

  useEffect(() => {
    if (!isVisible) return;
    dialog.show({
      title: 'Connection error',
      message: t('errors.serverConnection'),
      buttons: [{ text: 'OK' }],
      cancelable: true,
      // Resets the caller's flag; if it stayed true, another offline press would change nothing
      // and no notice would open.
      onClose: () => setIsVisible(false),
    });
  }, [isVisible, setIsVisible, t]);

  return null;
}
