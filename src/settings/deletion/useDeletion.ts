import { useTranslation } from 'react-i18next';
import { useStore } from 'react-redux';
import { useSendActionObj } from '@/common/useSendAction';
import { inTime } from '@/core/api/inTime';
import { captureError, Severity } from '@/core/errors/captureError';
import { showAlert } from '@/core/errors/showAlert';
import { deleteAccount } from '@/core/user/accountService';
import { removeDownloadAsset } from '@/downloads/actions';
import { selectDownloadList } from '@/downloads/selectors';

export type DeletionRequest = Parameters<typeof deleteAccount>[0];

/** Ends the account, and with it all of its films on this device, those on their way too. */
export function useDeletion(onDone: () => void) {
  const { t } = useTranslation();
  const { dispatch, getState } = useStore<Parameters<typeof selectDownloadList>[0]>();

  const deleteEverywhere = async (request: DeletionRequest) => {
    await inTime(deleteAccount(request));
    for (const item of selectDownloadList(getState()) ?? []) dispatch(removeDownloadAsset.request(item));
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
