import { i18n } from '@/core/translation/i18n';
import { dialog } from '@/platform/dialog';
import type { DialogOptions } from '@/platform/dialog/types';

let isOpen = false;

/** One alert at a time: while one is open, others are dropped. */
export function showAlert(alert: Pick<DialogOptions, 'title' | 'message' | 'buttons' | 'cancelable'>) {
  if (isOpen) return;
  isOpen = true;
  dialog.show({
    ...alert,
    onClose() {
      isOpen = false;
    },
  });
}

/** For a failure of which the viewer can't be told more. */
export const showFailure = () =>
  showAlert({ title: i18n.t('errors.somethingWentWrong'), buttons: [{ text: i18n.t('common.OK') }] });
