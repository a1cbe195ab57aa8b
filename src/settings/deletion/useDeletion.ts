import { useTranslation } from 'react-i18next';
import { useStore } from 'react-redux';
import { useSendActionObj } from '@/common/useSendAction';
import { inTime } from '@/core/api/inTime';
import { captureError, Severity } from '@/core/errors/captureError';
import { showAlert } from '@/core/errors/showAlert';
import { deleteAccount } from '@/core/user/accountService';
import { selectAccount } from '@/core/user/viewer';
import { videoDownloadModule } from '@/platform/downloads';

export type DeletionRequest = Parameters<typeof deleteAccount>[0];

/** Ends the account, and with it all of its films on this device, those on their way too. */
export function useDeletion(onDone: () => void) {
  const { t } = useTranslation();
  const { getState } = useStore<Parameters<typeof selectAccount>[0]>();

  const deleteEverywhere = async (request: DeletionRequest) => {
    const account = selectAccount(getState());
    await inTime(deleteAccount(request));
    // By now somebody else may be signed in. The device finishes by itself.
    videoDownloadModule.deleteFilesOf(account).catch(() => {});
  };

  return useSendActionObj(deleteEverywhere, {
    onDone,
    onError(error) {
      captureError(error, 'deleteAccount', Severity.Error);
      showAlert({
        title: t('cancelMembership.form.error.heading'),
        message: t('cancelMembership.form.error.message'),
        buttons: [{ text: t('common.OK') }],
        cancelable: true,
      });
    },
  });
}
